import { centres } from '../../devserver/fleet/sites';
import { expect, test } from '../support/test';

test('the demo page shows the app and works its controls', async ({ signIn }) => {
  const { page } = await signIn();
  await page.setViewportSize({ width: 1100, height: 900 });
  await page.goto('/demo');
  await expect(page.getByText('driver01')).toBeVisible();
  await page.waitForFunction(() => window.frames[0]?.phone?.currentRoute?.());

  await page.getByLabel('Position').selectOption(centres.nanjing.name);
  expect(await page.evaluate(() => sessionStorage.getItem('phone.position'))).toContain(centres.nanjing.address);

  await page.getByLabel('Known codes').selectOption('沪DA1286');
  await expect(page.getByLabel('Text of the QR code')).toHaveValue('沪DA1286');
  for (const name of ['Take away', 'Happens', 'To background', 'To foreground']) {
    await page.getByRole('button', { name, exact: true }).click();
  }

  await page.getByLabel('Push message').selectOption('Notice');
  await page.getByRole('button', { name: 'Arrives' }).click();
  await expect(page.frameLocator('iframe').getByText('沪宁高速有大雾')).toBeVisible();
});
