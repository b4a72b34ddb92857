/*
 * Holds the steps that the report, upkeep and send tests share. A ledger is built in a fixed
 * order: startLedger opens an empty form with its first item, fillItem fills that item, and
 * confirmItems stores it.
 */
import { choose, search } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';

export const REPORTS = '/api/maintainReport';

export const card = (phone: Phone, id: number) => phone.page.getByTestId(`report-${id}`);

export const cardButton = (phone: Phone, id: number, name: string) => card(phone, id).getByRole('button', { name });

/** Waits until a photo field holds a finished upload. */
export const uploaded = (phone: Phone, field: string) =>
  phone.page.getByTestId(`field-${field}`).getByRole('button', { name: '查看' }).waitFor();

/**
 * The site is chosen before the item is added, because the form refuses items without one.
 */
export async function startLedger(phone: Phone) {
  await phone.open('Maintenance');
  await phone.tap('新建');
  await search(phone, '车牌号', '沪DC3915');
  await phone.fill('公里数', '288100.5');
  await choose(phone, '维修站', '青浦维修站');
  await phone.tap('+添加维保项');
}

/**
 * Leaves the item unconfirmed, so a test can still add parts or photos.
 */
export async function fillItem(phone: Phone, content: string, nature: string, cost: string) {
  await phone.fill('服务内容', content);
  await choose(phone, '业务性质', nature);
  await phone.fill('费用', cost);
}

/** "确定" pauses before it stores the items. */
export async function confirmItems(phone: Phone) {
  await phone.tap('确定');
  await phone.settle();
  await phone.wait(1000);
}

/** Fills in the open proof screen of an upkeep task. */
export async function takeProof(phone: Phone) {
  // Each upload is awaited before the next tile is pressed, so "上传" finds all four finished.
  for (const tile of ['carAttach', 'sceneAttach1', 'sceneAttach2', 'settlementAttach']) {
    await phone.tap(phone.page.getByTestId(`field-${tile}`).getByRole('button'));
    await phone.pick('拍照');
    await uploaded(phone, tile);
  }
  await phone.tap('上传');
}
