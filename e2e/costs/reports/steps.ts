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
