import { TASK } from '../../devserver/features/inventory/state';
import { scanVehicle } from '../capture/steps';
import { field } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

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

export const TRAILER = '苏E4468挂';

/** Scans the trailer, fills in its inventory, and opens the photo screen. */
export async function fillTrailerForm(phone: Phone) {
  await phone.open('CheckCarTrailerInventory', { idFromRoute: TASK.trailer });
  await phone.tap('扫码');
  await scanVehicle(phone, TRAILER);
  for (const name of ['hubNum', 'spareTireNum']) await phone.tap(field(phone, name).getByText('0个'));
  await phone.tap('盘点照片');
  await phone.expectText('（最多上传6张）');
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
