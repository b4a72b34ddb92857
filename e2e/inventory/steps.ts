import { expect } from '@playwright/test';
import type { Phone } from '../support/Phone';

/** Fills in the open transfer drawer. */
export async function chooseDriver(phone: Phone, fleet: string, driver: string) {
  await phone.tap('转办车队');
  await phone.tap(fleet);
  await phone.tap('转办人');
  await phone.tap(driver);
}

/** Fills in the open transfer drawer and confirms it. */
export async function transferTo(phone: Phone, fleet: string, driver: string) {
  await chooseDriver(phone, fleet, driver);
  await phone.tap('确认转办');
}

/** Takes photos for the slots of the open photo screen. */
export async function photograph(phone: Phone, counts: Record<string, number>) {
  for (const [key, count] of Object.entries(counts)) {
    const slot = phone.page.getByTestId(`slot-${key}`);
    for (let photo = 0; photo < count; photo++) {
      const held = await slot.getByLabel('删除').count();
      await phone.pick(slot.getByLabel('添加照片').first());
      await expect(slot.getByLabel('删除')).toHaveCount(held + 1);
    }
  }
}
