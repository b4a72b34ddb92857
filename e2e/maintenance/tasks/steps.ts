/*
 * Finds task controls by role; inDrawer keeps to the drawer, because the page behind it can carry
 * the same label.
 */
import type { Phone } from '../../support/Phone';

export const inDrawer = (phone: Phone, button: string) =>
  phone.page.getByTestId('drawer').getByRole('button', { name: button, exact: true });

export const tab = (phone: Phone, name: string) => phone.page.getByRole('tab', { name });

export const firstCard = (phone: Phone) => phone.page.getByRole('button', { name: '查看详情' }).first();
