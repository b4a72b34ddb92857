import type { Phone } from '../support/Phone';

/** Fills in the open transfer drawer and confirms it. */
export async function transferTo(phone: Phone, fleet: string, driver: string) {
  await phone.tap('转办车队');
  await phone.tap(fleet);
  await phone.tap('转办人');
  await phone.tap(driver);
  await phone.tap('确认转办');
}
