import { ALL, type Faults } from '../devserver/framework/Faults';
import type { Phone } from './support/Phone';
import { dismissAlerts, testEachRoute } from './support/sampleTest';
import { expect, test } from './support/test';

// Success comes last, so that what it loads cannot hide a failure's missing data.
const FAILURES: Record<string, (faults: Faults) => () => void> = {
  'calls answer without data': (faults) => faults.empty(ALL),
  'calls are refused': (faults) => faults.refuse(ALL),
  'calls answer HTTP 500': (faults) => faults.fail(ALL),
  'the connection is lost': (faults) => faults.drop(ALL),
};

/** Long enough, in a few rounds, for a query to use up its retries. */
const RETRY_DELAY = 5000;

async function expectUsable(phone: Phone) {
  const masks = phone.page.getByTestId('loading-mask').filter({ visible: true });
  await dismissAlerts(phone);
  for (let round = 0; round < 4 && (await masks.count()) > 0; round += 1) {
    await phone.jump(RETRY_DELAY);
    await phone.settle();
  }
  expect(phone.errors, 'errors in the app').toEqual([]);
  await expect(masks, 'a loading mask that stays').toHaveCount(0);
  const content = phone.page
    .locator('#root, [aria-modal]')
    .locator(':text-matches("\\\\S"), img, svg, canvas, video, iframe');
  await expect(content.filter({ visible: true }).first(), 'the screen draws something').toBeVisible();
}

testEachRoute(async ({ phone, backend, route, arrive }) => {
  for (const [condition, begin] of Object.entries(FAILURES)) {
    await test.step(condition, async () => {
      let end = () => {};
      await arrive(() => {
        end = begin(backend.faults);
      });
      await expectUsable(phone);
      end();
    });
  }

  await test.step('calls succeed', async () => {
    await arrive();
    expect(await phone.route()).toBe(route);
    await expectUsable(phone);
  });
});
