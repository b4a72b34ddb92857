import type { Phone } from './Phone';

/** Draws a zigzag on the topmost signature canvas. */
export async function drawSignature({ page }: Phone) {
  const canvas = page.getByTestId('signature-canvas').filter({ visible: true }).last();
  // Hovering waits for a drawer to come to rest.
  await canvas.hover({ position: { x: 80, y: 40 } });
  await page.mouse.down();
  for (const position of [
    { x: 130, y: 120 },
    { x: 180, y: 40 },
    { x: 230, y: 120 },
  ])
    await canvas.hover({ position });
  await page.mouse.up();
}
