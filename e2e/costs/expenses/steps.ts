/*
 * Drives the expense claim screens through the simulated phone. A claim is opened, given its item,
 * its one block, a remark and a photo, in that order; pressing submit is left to the caller. The
 * pickers of cities and days share one press that also waits for the screen to settle.
 */
import type { Locator } from '@playwright/test';
import { choose, firstButton } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';
import { expect } from '../../support/test';

/** Presses a control that acts after a pause. */
export async function press(phone: Phone, target: string | Locator) {
  await phone.tap(target);
  await phone.settle();
}

/** Fills the last block: cities as [pinyin, name], and the hours of today. */
export async function fillBlock(phone: Phone, from: [string, string], to: [string, string], cost: string) {
  // Object.entries keeps the order written here, so the origin is chosen before the destination.
  for (const [slot, [pinyin, city]] of Object.entries({ 请选择出发地: from, 请选择目的地: to })) {
    await press(phone, firstButton(phone, slot));
    await phone.fill('查询内容', pinyin);
    await press(phone, city);
  }
  for (const [slot, day] of Object.entries({ 选择开始时间: '13日', 选择结束时间: '14日' })) {
    await press(phone, firstButton(phone, slot));
    // An exact name is needed, as a looser match would also take a radio whose label only contains
    // the day.
    await phone.tap(phone.page.getByRole('radio', { name: day, exact: true }));
    await phone.tap('确认');
  }
  await phone.fill('金额', cost);
}

export async function openRecords(phone: Phone) {
  await phone.open('DailyReportAdd');
  await phone.settle();
  await press(phone, '报销记录');
}

/** A new claim of one block. */
export async function fillClaim(phone: Phone, cost: string) {
  await phone.open('DailyReportAdd');
  await choose(phone, '费用项', '交通费');
  await fillBlock(phone, ['shanghai', '上海'], ['nanj', '南京'], cost);
  await phone.fill('备注', '接车');
  await phone.tap('添加照片');
  await phone.pick('拍照');
  // Returns only once the photo can be viewed, so a caller cannot go on before the tile has it.
  await expect(phone.button('查看')).toBeVisible();
}
