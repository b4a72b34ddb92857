import { search } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';
import { expect } from '../../support/test';

/** Puts a photo into a tile, in place of the one that it has. */
export async function photograph(phone: Phone, key: string, { onlyCamera = false } = {}) {
  const tile = phone.page.getByTestId(`field-${key}`).last();
  const remove = tile.getByLabel('删除');
  if (await remove.isVisible()) await phone.tap(remove);
  const add = tile.getByLabel('添加照片');
  if (!onlyCamera) await phone.tap(add);
  await phone.pick(onlyCamera ? add : '拍照');
  await phone.settle();
  await expect(remove).toBeVisible();
}

export async function fillTimeAndCost(phone: Phone, cost: string) {
  await phone.tap('发生时间');
  await phone.tap('确认');
  await phone.fill('金额', cost);
}

export async function fillToll(phone: Phone, { hasPhoto = true } = {}) {
  await search(phone, '费用项', '路桥费');
  await fillTimeAndCost(phone, '215');
  if (hasPhoto) await photograph(phone, 'annex1Id');
}

/** Holds the driver's fuel code before the scanner of the station's form. */
export async function scanDriver(phone: Phone, code: string) {
  await phone.tap('扫码');
  await phone.control('showQrCode', code);
  await phone.expectRoute('AddOil');
  await phone.control('showNothing');
}

/** What the station's form needs beside the driver's code; the tank is not full. */
export async function fillRefuelling(phone: Phone, litres: string) {
  await phone.fill('数量', litres);
  await phone.tap(phone.page.getByRole('radio', { name: '否', exact: true }));
  for (const key of ['annex1Id', 'annex2Id']) await photograph(phone, key, { onlyCamera: true });
}
