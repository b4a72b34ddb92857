import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

export const field = (phone: Phone, id: string) =>
  phone.page.getByTestId(`field-${id}`).filter({ visible: true }).last();

export const tapRadio = (phone: Phone, name: string) =>
  phone.tap(phone.page.getByRole('radio', { name, exact: true }).last());

export async function choose(phone: Phone, label: string, option: string) {
  await phone.tap(label);
  await tapRadio(phone, option);
  await phone.tap(phone.page.getByTestId('picker-sheet').getByRole('button', { name: '确定' }));
}

export async function search(phone: Phone, label: string, option: string | RegExp) {
  await phone.tap(label);
  await phone.tap(phone.page.getByRole('dialog').getByText(option).last());
}

/** Takes a photo for the field and waits until it is stored. */
export async function addPhoto(phone: Phone, id: string, { cameraOnly = false } = {}) {
  const tile = field(phone, id).getByLabel('添加照片');
  if (!cameraOnly) await phone.tap(tile);
  await phone.pick(cameraOnly ? tile : '拍照');
  await expect(field(phone, id).getByLabel('查看').last()).toBeVisible();
}

export const onePhoto = [expect.any(String)];
