import type { Phone } from '../../support/Phone';

export const REPORTS = '/api/maintainReport';

export const card = (phone: Phone, id: number) => phone.page.getByTestId(`report-${id}`);

export const cardButton = (phone: Phone, id: number, name: string) => card(phone, id).getByRole('button', { name });

/** Waits until a photo field holds a finished upload. */
export const uploaded = (phone: Phone, field: string) =>
  phone.page.getByTestId(`field-${field}`).getByRole('button', { name: '查看' }).waitFor();
