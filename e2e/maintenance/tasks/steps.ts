import type { Locator } from '@playwright/test';
import type { Phone } from '../../support/Phone';

/** Opens a picker and confirms one of its rows. */
export async function choose(phone: Phone, picker: string | Locator, row: string) {
  await phone.tap(picker);
  await phone.tap(phone.page.getByRole('radio', { name: row, exact: true }));
  await phone.tap(phone.page.getByTestId('picker-sheet').getByRole('button', { name: '确定' }));
}

export const inDrawer = (phone: Phone, button: string) =>
  phone.page.getByTestId('drawer').getByRole('button', { name: button, exact: true });

export const tab = (phone: Phone, name: string) => phone.page.getByRole('tab', { name });

export const firstCard = (phone: Phone) => phone.page.getByRole('button', { name: '查看详情' }).first();
