import { FAILURES, NEVER_ANSWERED } from './support/failures';
import { controlsHardToPress } from './support/fingers';
import type { Phone } from './support/Phone';
import { dismissAlerts, testEachRoute } from './support/sampleTest';
import { expect, test } from './support/test';

/** The app gives a call up after this long. */
const CALL_LIMIT_MS = 30_000;

/** Long enough, in a few rounds, for a query to use up its retries. */
const RETRY_DELAY = 5000;

/** The screens beneath the top one stay in the page. */
const NOT_COVERED = ':not([aria-hidden="true"] *)';

/** A drawer or dialog that the screen opened with may take a press before the screen itself does. */
const BACK_PRESSES = 3;

/** A drawer slides out before its screen goes. */
const SLIDE_MS = 500;

const masksOf = (phone: Phone) => phone.page.getByTestId('loading-mask').filter({ visible: true });

/** One time-out is all that a user waits: no screen stays masked for a further call. */
async function outlastCalls(phone: Phone) {
  await phone.jump(CALL_LIMIT_MS);
  await phone.settle();
  await expect(masksOf(phone), 'a mask that outlasts a time-out').toHaveCount(0);
}

async function expectUsable(phone: Phone) {
  const masks = masksOf(phone);
  await dismissAlerts(phone);
  for (let round = 0; round < 4 && (await masks.count()) > 0; round += 1) {
    await phone.jump(RETRY_DELAY);
    await phone.settle();
  }
  expect(phone.errors, 'errors in the app').toEqual([]);
  await expect(masks, 'a loading mask that stays').toHaveCount(0);
  const content = phone.page
    .locator('#root, [aria-modal]')
    .locator(':text-matches("\\\\S"), img, svg, canvas, video, iframe')
    .and(phone.page.locator(NOT_COVERED));
  await expect(content.filter({ visible: true }).first(), 'the screen draws something').toBeVisible();
}

async function expectWayBack(phone: Phone, route: string, leftBy?: string) {
  for (let press = 0; press < BACK_PRESSES && (await phone.route()) === route; press += 1) {
    await (leftBy ? phone.tap(leftBy) : phone.back());
    await phone.wait(SLIDE_MS);
    if ((await phone.route()) !== route) break;
    await phone.settle();
    // A screen may ask before it lets the user go.
    if ((await phone.alert.count()) > 0) await phone.alert.getByRole('button').last().click();
  }
  expect(await phone.route(), 'the way back leaves the screen').not.toBe(route);
  expect(phone.errors, 'errors on the way back').toEqual([]);
}

testEachRoute(async ({ phone, backend, route, leftBy, arrive }) => {
  for (const [condition, begin] of Object.entries(FAILURES)) {
    await test.step(condition, async () => {
      let end = () => {};
      await arrive(() => {
        end = begin(backend.faults);
      });
      if (condition === NEVER_ANSWERED) await outlastCalls(phone);
      await expectUsable(phone);
      await expectWayBack(phone, route, leftBy);
      end();
    });
  }

  // Success comes last, so that what it loads cannot hide a failure's missing data.
  await test.step('calls succeed', async () => {
    await arrive();
    expect(await phone.route()).toBe(route);
    await expectUsable(phone);
    expect(await controlsHardToPress(phone.page), 'controls that a finger misses').toEqual([]);
    await phone.settle();
    await expectWayBack(phone, route, leftBy);
  });
});
