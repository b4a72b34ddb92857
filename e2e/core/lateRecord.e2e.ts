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
