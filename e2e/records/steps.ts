import type { Phone } from '../support/Phone';

export async function choose(phone: Phone, field: string, option: string) {
  await phone.tap(phone.page.getByTestId(`field-${field}`).getByRole('button').first());
  const sheet = phone.page.getByTestId('picker-sheet');
  await phone.tap(sheet.getByRole('radio', { name: option, exact: true }));
  await phone.tap(sheet.getByRole('button', { name: /^确[定认]$/ }));
}

/** The first of the buttons with this name, where `phone.button` gives the last. */
export const firstButton = (phone: Phone, name: string) =>
  phone.page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
