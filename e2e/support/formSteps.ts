import type { Locator } from '@playwright/test';
import type { Phone } from './Phone';
import { expect } from './test';

/** What a body holds for a field with one stored photo. */
export const onePhoto = [expect.any(String)];

/** A form's field by its name; of several, the topmost. */
export const field = (phone: Phone, name: string) =>
  phone.page.getByTestId(`field-${name}`).filter({ visible: true }).last();

/** The first of the buttons with this name, where `phone.button` gives the last. */
export const firstButton = (phone: Phone, name: string) =>
  phone.page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();

/** The last button with this name, where `phone.button` also takes a label or a text. */
export const lastButton = (phone: Phone, name: string) => phone.page.getByRole('button', { name, exact: true }).last();

/** Opens a picker and confirms one of its rows. */
export async function choose(phone: Phone, opener: string | Locator, option: string) {
  await phone.tap(opener);
  const sheet = phone.page.getByTestId('picker-sheet');
  await phone.tap(sheet.getByRole('radio', { name: option, exact: true }));
  await phone.tap(sheet.getByRole('button', { name: /^确[定认]$/ }));
}

/** `choose` for the picker of the field with this name. */
export const chooseIn = (phone: Phone, name: string, option: string) =>
  choose(phone, field(phone, name).getByRole('button').first(), option);

/** Opens a search layer and takes one of the options that it starts with. */
export async function search(phone: Phone, opener: string, option: string) {
  await phone.tap(lastButton(phone, opener));
  await phone.settle();
  await phone.tap(option);
  await phone.settle();
}

/** Takes one more photo for the field and waits until it is stored. */
export async function addPhoto(phone: Phone, name: string, { cameraOnly = false } = {}) {
  const stored = field(phone, name).getByLabel('查看');
  const before = await stored.count();
  const tile = field(phone, name).getByLabel('添加照片');
  if (!cameraOnly) await phone.tap(tile);
  await phone.pick(cameraOnly ? tile : '拍照');
  await expect(stored).toHaveCount(before + 1);
}

/** The time that a field shows, as it travels. */
export async function shownTime(phone: Phone, name: string) {
  const [minute] = /\d{4}-\d\d-\d\d \d\d:\d\d/.exec(await field(phone, name).innerText()) ?? [];
  return `${minute}:00`;
}
