/*
 * Holds back a single server call and checks that exactly one visible loading mask covers the wait
 * and goes when the answer comes. The first group walks the sample screens whose fields are filled
 * by a record, the second presses buttons that ask the server before they open a screen. In both,
 * the call is held before the step that triggers it and let go only after the mask was seen.
 */
import { ORDER } from '../../devserver/features/tasks/state';
import { openRecords } from '../costs/expenses/steps';
import { firstButton } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { loadSamples } from '../support/samples';
import { expect, test } from '../support/test';

/** For each screen, the call whose answer replaces its fields, and with them whatever was entered before it came. */
const FILLED_BY: Record<string, string> = {
  AnnualDetail: '/api/car/annualInspectionCost/selectDetail',
  CheckCarTrailerInventory: '/api/carTrailerInventory/selectOne',
  InventoryPhotos: '/api/basicDataPub/example/selectAnnexByGroupName',
};

for (const { route, role, path } of loadSamples()) {
  const call = FILLED_BY[route];
  // Samples without an entry in the table get no test.
  if (!call) continue;

  test(`${route} takes no entry until its record has come`, async ({ signIn, backend }) => {
    const phone = await signIn(role ?? undefined);
    const answer = backend.faults.hang(call);
    for (const step of path(backend)) {
      await phone.control('navigate', step.route, step.params);
      await phone.settle();
    }
    const mask = phone.page.getByTestId('loading-mask').filter({ visible: true });
    await expect(mask).toHaveCount(1);
    answer();
    await expect(mask).toHaveCount(0);
  });
}

/**
 * The third member brings the phone to the screen that has the button.
 */
const ASKS_FIRST: [button: string, path: string, open: (phone: Phone) => Promise<unknown>][] = [
  ['尿素加注', '/api/basicDataPub/isOwnCar', (phone) => phone.open('TaskDetail', { id: ORDER.internal })],
  ['出车检查', '/api/carCheck/selectByOrderAndCheckType', (phone) => phone.open('NewFinishTask')],
  ['查看上报信息', '/api/dailyCostApply/selectDailyCostApplyById', openRecords],
];

for (const [button, path, open] of ASKS_FIRST) {
  test(`${button} shows that the server is asked before its screen opens`, async ({ signIn, backend }) => {
    const phone = await signIn('driver');
    await open(phone);
    await phone.settle();
    // Held only after the screen has settled, so that its own loading isn't caught by the hold.
    const answer = backend.faults.hang(path);
    await phone.tap(firstButton(phone, button));
    const mask = phone.page.getByTestId('loading-mask').filter({ visible: true });
    await expect(mask).toHaveCount(1);
    answer();
    await expect(mask).toHaveCount(0);
  });
}
