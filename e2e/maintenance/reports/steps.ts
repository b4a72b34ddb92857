import type { Phone } from '../../support/Phone';

export const REPORTS = '/api/maintainReport';

export const card = (phone: Phone, id: number) => phone.page.getByTestId(`report-${id}`);

export const cardButton = (phone: Phone, id: number, name: string) => card(phone, id).getByRole('button', { name });

/** Opens a search layer and takes one of the options that it starts with. */
export async function search(phone: Phone, opener: string, option: string) {
  await phone.tap(phone.page.getByRole('button', { name: opener, exact: true }).last());
  await phone.settle();
  await phone.tap(option);
}

/** Waits until a photo field holds a finished upload. */
export const uploaded = (phone: Phone, field: string) =>
  phone.page.getByTestId(`field-${field}`).getByRole('button', { name: '查看' }).waitFor();
