/*
 * Lets service staff report refuellings, correct them, replace pictures and list them. Reports sit
 * in reportState with the newest first, and a new one also adds a cost to its order in taskState,
 * so both states must stay in step. Inserting and updating share kept, which sends the report back
 * to waiting for audit.
 */
import type { CostReportBody, PictureChange } from '@/features/costs/report/types';
import { demoCodes } from '../../demo/demoCodes';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { success } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { byId, nextId, paged } from '../../framework/rows';
import { ORDER, taskState } from '../tasks/state';
import { asStored, auditStatus, FUEL_FIELDS, grades, grouped, isWaiting, reportState } from './reportState';

const price = (grade: keyof typeof grades, unitPrice: number) => ({ dieselOilType: grades[grade], unitPrice });

/** Today's prices by site. Wuhan has none. */
const PRICES = {
  [centres.shanghai.name]: [price('ZERO', 7.25)],
  [centres.suzhou.name]: [price('ZERO', 7.18), price('MINUS_TEN', 7.61), price('LNG', 4.6)],
  [centres.nanjing.name]: [price('ZERO', 7.2), price('MINUS_TEN', 7.63)],
  [centres.hangzhou.name]: [price('ZERO', 7.22)],
  [centres.hefei.name]: [price('ZERO', 7.3)],
};

/**
 * Names the first driver, the first tractor and the internal order, so a report made from the code
 * can be tied to all three. The demo list calls this anew each time, which keeps the time current.
 */
export const fuelCode = (time: string) =>
  JSON.stringify({ confirmerCode: drivers[0].empId, carId: tractors[0].id, orderId: ORDER.internal, time });

/** The service staff's side of centralised refuelling. */
export const refuellingEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { refuellings } = use(reportState);
  // Later spreads win: the fuel defaults give way to what the body stores, and the status is set
  // last, whatever the body says. The location is lifted out of otherFields to the top level.
  const kept = (body: CostReportBody) => ({
    ...FUEL_FIELDS,
    ...asStored(body),
    locationName: body.otherFields?.fuelLocation,
    auditStatus: auditStatus.AUDITSTATUS_WAIT,
  });
  use(demoCodes).push(() => [{ label: "A driver's fuel code", text: fuelCode(clock.time()) }]);

  none('/api/App/selectServiceOilPriceMessage', () => {
    const { code, name } = centres.shanghai;
    // The id is null because this is a blank form for a new report, filled with the prices at
    // Shanghai.
    return { ...FUEL_FIELDS, id: null, locationCode: code, locationName: name, oilPriceVos: PRICES[name] };
  });
  // A site without prices, such as Wuhan, answers an empty list.
  form('/api/App/selectUnitPrice', ({ name = '' }) => PRICES[name] ?? []);
  // The first entry is the newest report; with no reports there is no cost to repeat.
  none('/api/App/selectServiceRepeatCost', () => refuellings[0]?.cost);
  form('/api/App/delete', () => null);

  json<CostReportBody>('/api/App/insertServiceProviderCarCostApply', (body) => {
    // A plain find, so a report without a matching order is still stored: its schedule stays
    // undefined and no order gains a cost.
    const order = use(taskState).orders.find(({ id }) => id === body.orderId);
    refuellings.unshift({
      ...kept(body),
      id: nextId(refuellings),
      confirmerCode: body.confirmerCode ?? '',
      actualSchedule: order?.actualSchedule,
    });
    // The cost is copied into the order's own table here; a missing cost is entered as 0.
    order?.fuleTableData.unshift({ carCostApplyConfigName: '加油费', cost: body.cost ?? 0, createTime: clock.time() });
    return success({ message: '上报成功' });
  });
  json<CostReportBody>('/api/App/updateServiceProviderCarCostApply', (body) => {
    Object.assign(byId(refuellings, body.id), kept(body));
    return success({ message: '修改成功' });
  });
  json<PictureChange>('/api/App/updatePicture', (body) => {
    // The flag comes after the body and so always ends up false, which takes the report off the
    // list of those whose pictures may be changed.
    Object.assign(byId(refuellings, body.id), body, { needsNewPictures: false });
    return success({ message: '修改成功' });
  });
  form('/api/App/selectCarCostApplyAppServiceDetail', ({ id }) => byId(refuellings, id));
  form('/api/App/selectServiceCarCostApplyAppList', (query) => {
    // whetherSupplement must match in every case; allowModifyPicture narrows the list further to
    // reports that need new pictures. Grouping comes before paging, so the page is cut from the
    // grouped result.
    const chosen = refuellings.filter(
      (report) =>
        report.whetherSupplement === query.whetherSupplement && (!query.allowModifyPicture || report.needsNewPictures),
    );
    return paged(grouped(chosen, isWaiting), query);
  });
});
