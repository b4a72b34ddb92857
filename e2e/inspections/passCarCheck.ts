/*
 * Steps that fill in the vehicle check with good answers and submit it, for tests that need a
 * passed check. The question helper finds a field by its test id, and the others act inside it.
 */
import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

export const question = (phone: Phone, name: string) => phone.page.getByTestId(`field-${name}`);

export const answer = (phone: Phone, name: string, choice: string) =>
  question(phone, name).getByRole('radio', { name: choice, exact: true }).click();

/**
 * Counts from the photos already held: with 2 there and 3 to take, it waits for 3, 4 and 5 in
 * turn. Waiting after each one keeps the next pick from overtaking an upload.
 */
export async function takePhotos(phone: Phone, name: string, count: number) {
  const photos = question(phone, name).getByRole('button', { name: '查看' });
  const held = await photos.count();
  for (let taken = 1; taken <= count; taken++) {
    await phone.pick(question(phone, name).getByRole('button', { name: '添加照片' }));
    await expect(photos).toHaveCount(held + taken);
  }
}

export const tick = (phone: Phone, name: string) => phone.page.getByRole('checkbox', { name, exact: true }).click();

/** Answers the open check without a problem, whichever sections it has. */
export async function fillCarCheck(phone: Phone) {
  await phone.expectRoute('CarCheck');
  // Neither isVisible nor all waits for the page, so the questions must be there first, or the
  // optional section and the answers would be passed over.
  await expect(question(phone, 'item0')).toBeVisible();
  await phone.settle();
  if (await question(phone, 'safeCheckPhoto').isVisible()) await takePhotos(phone, 'safeCheckPhoto', 7);
  // The anchors accept only whole labels, so 0 does not match a choice such as 10.
  for (const good of await phone.page.getByRole('radio', { name: /^(没有问题|没有缺失|正常|0)$/ }).all())
    await good.click();
  await tick(phone, '无异常');
}

export async function passCarCheck(phone: Phone) {
  await fillCarCheck(phone);
  await phone.tap('提交');
  await phone.expectToast('提交成功!');
}
