import { vehicleCode } from '../../devserver/features/basicData/vehicleCodes';
import { drawSignature } from '../support/drawSignature';
import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

/** Holds the vehicle's QR code before the open scan page until that has accepted it and closed. */
export async function scanVehicle(phone: Phone, plate: string) {
  await phone.expectRoute('ScanPage');
  await phone.control('showQrCode', vehicleCode(plate));
  await expect.poll(() => phone.route()).not.toBe('ScanPage');
  await phone.control('showNothing');
}

/** Chooses the vehicle from the search of the open scanner's manual panel, and confirms it. */
export async function pickVehicle(phone: Phone, plate: string) {
  await phone.tap(phone.page.getByRole('tab', { name: '手动输入' }));
  await phone.tap(phone.page.getByRole('button', { name: /^输入(实际)?车[牌挂]号$/ }));
  await phone.tap(plate);
  await phone.tap('确定');
}

export async function sign(phone: Phone) {
  await phone.expectRoute('WriteName');
  await drawSignature(phone);
  await phone.tap('确定');
}

/** Takes a photo with the open recognition camera and has it read; the result is left to confirm. */
export async function recognisePlate(phone: Phone) {
  await expect(phone.page.getByTestId('camera-preview').last()).not.toHaveJSProperty('videoWidth', 0);
  await phone.tap('拍 照');
  await phone.tap('上传');
}

/** Keeps what is picked from the app, as while a cheap phone copies it, until the returned function is called. */
export async function holdPicked({ page }: Phone) {
  await page.evaluate(() => {
    const inputs: EventTarget[] = [];
    function hold(event: Event) {
      if (!(event.target instanceof HTMLInputElement) || event.target.type !== 'file') return;
      event.stopImmediatePropagation();
      inputs.push(event.target);
    }
    function handOver() {
      window.removeEventListener('change', hold, true);
      for (const input of inputs) input.dispatchEvent(new Event('change'));
    }
    window.addEventListener('change', hold, true);
    window.addEventListener('copied', handOver, { once: true });
  });
  return () => page.evaluate(() => window.dispatchEvent(new Event('copied')));
}
