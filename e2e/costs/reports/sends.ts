/*
 * Describes the sends of the cost screens, each with the path it calls, the steps that fill its
 * form, the press that sends it and a count of what the backend has stored. Filling stops short of
 * the press, so the two can be run separately. The count is read from the backend's state and not
 * from the screen, which tells whether a send took effect even when the phone got no answer.
 */
import { costItems } from '../../../devserver/features/basicData/costItems';
import { fuelCode } from '../../../devserver/features/costs/refuellings';
import { isWaiting, type Report, reportState } from '../../../devserver/features/costs/reportState';
import { ORDER } from '../../../devserver/features/tasks/state';
import { drivers } from '../../../devserver/fleet/people';
import type { Backend } from '../../../devserver/framework/Backend';
import { yesNo } from '../../../devserver/framework/enums';
import { nextId } from '../../../devserver/framework/rows';
import { sign } from '../../capture/steps';
import { shownTime } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';
import { defineSends } from '../../support/sends';
import { fillRefuelling, fillToll, photograph, scanDriver } from './steps';

const reports = (backend: Backend) => backend.use(reportState);

/** Fills in a toll. An earlier one of the driver's and one of his co-driver's hold the same entries. */
async function enterToll(phone: Phone, backend: Backend, hasPhoto: boolean) {
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.tap('费用报销');
  await fillToll(phone, { hasPhoto });
  const happenTime = await shownTime(phone, 'happenTime');
  const { costs } = reports(backend);
  // The first two drivers stand for the driver and his co-driver.
  for (const { empId } of drivers.slice(0, 2)) {
    const alike = { happenTime, cost: 215, orderId: ORDER.internal, confirmerCode: empId, annex1Id: '' };
    // Copies an existing row and overwrites what matters for the comparison. The id is worked out
    // anew in each round, after the previous row went in, so the two do not share one.
    costs.unshift({ ...costs[0], ...alike, id: nextId(costs) } as Report);
  }
}

const toll = {
  path: '/api/App/insertDriverCarCostApply',
  // Each new cost adds a row, so the length is enough.
  stored: (backend: Backend) => reports(backend).costs.length,
  press: (phone: Phone) => phone.tap('费用上报'),
};

export const sends = defineSends({
  'a cost': {
    ...toll,
    fill: (phone, backend) => enterToll(phone, backend, true),
  },
  'a cost without a photo': {
    ...toll,
    // Makes every photo of every item optional, as the form would otherwise refuse a cost without
    // one.
    alike(backend) {
      for (const photo of backend.use(costItems).items.flatMap(({ annexConfigList }) => annexConfigList)) {
        photo.needUpload = yesNo(false).key;
      }
    },
    fill: (phone, backend) => enterToll(phone, backend, false),
  },
  'a refuelling': {
    as: 'service',
    path: '/api/App/insertServiceProviderCarCostApply',
    stored: (backend) => reports(backend).refuellings.length,
    async fill(phone, backend) {
      await phone.tap('上报加油费');
      await phone.tap('新增');
      await scanDriver(phone, fuelCode(backend.clock.time()));
      await fillRefuelling(phone, '100');
    },
    // The question about an equal amount appears only sometimes, so the press settles first and
    // then answers it if it is there.
    async press(phone) {
      await phone.tap('上报');
      await phone.settle();
      // His own last report can have this amount.
      if ((await phone.alert.getByText('相同金额').count()) > 0) await phone.answerAlert('相同金额');
    },
  },
  "a refuelling's new photos": {
    as: 'service',
    path: '/api/App/updatePicture',
    // New photos add no row. What changes is the flag, so this counts the refuellings that no
    // longer need pictures.
    stored: (backend) => reports(backend).refuellings.filter(({ needsNewPictures }) => !needsNewPictures).length,
    async fill(phone) {
      await phone.tap('上报加油费');
      await phone.tap(phone.page.getByRole('tab', { name: '需修改图片' }));
      await phone.tap('修改图片');
      await phone.settle();
      await photograph(phone, 'annex2Id');
    },
    press: (phone) => phone.tap('保存'),
  },
  "a refuelling's confirmation": {
    path: '/api/App/updateDriverConfirm',
    // A confirmation changes a row as well, so the count is of those that have stopped waiting.
    stored: (backend) => reports(backend).refuellings.filter((report) => !isWaiting(report)).length,
    async fill(phone) {
      await phone.open('ManageCofirm');
      await phone.tap('去确认');
      await phone.tap('去确认');
      await phone.tap('确认');
    },
    async press(phone) {
      // The pad takes a second press only after a while.
      await phone.wait(5000);
      await sign(phone);
    },
  },
});
