import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

const TRAVEL = 260;

/** Waits for a fresh puzzle and drags its slider to a position from 0 to 1. */
export async function slide(phone: Phone, position: number) {
  const { page } = phone;
  await phone.settle();
  await expect(phone.text('加载中，请稍后...')).toBeHidden();
  const thumb = page.getByRole('slider').filter({ visible: true });
  await thumb.hover({ position: { x: 20, y: 20 } });
  const { x = 0, y = 0 } = { ...(await thumb.boundingBox()) };
  await page.mouse.down();
  await page.mouse.move(x + 20 + position * TRAVEL, y + 20, { steps: 4 });
  await page.mouse.up();
}
