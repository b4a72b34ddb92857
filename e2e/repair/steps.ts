/*
 * Gives the repair tests two steps; both take the last match, which belongs to the topmost screen.
 */
import type { Phone } from '../support/Phone';

export const tapRadio = (phone: Phone, name: string) =>
  phone.tap(phone.page.getByRole('radio', { name, exact: true }).last());

export async function search(phone: Phone, label: string, option: string | RegExp) {
  await phone.tap(label);
  await phone.tap(phone.page.getByRole('dialog').getByText(option).last());
}
