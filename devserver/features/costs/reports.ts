/*
 * Answers the driver's requests about his costs and about refuellings that others reported for
 * him. Both lists come from the shared report state, and each request first narrows them to the
 * current user, then looks up, filters or changes what is left. A report can be edited or
 * confirmed only while its audit status is waiting. A new cost is also written to the order it
 * belongs to, which lives in the task state.
 */
import type { CostReportBody, DriverConfirmation } from '@/features/costs/report/types';
import { tractors } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { byId, nextId, paged } from '../../framework/rows';
import type { User } from '../../framework/User';
import { orderById, taskState } from '../tasks/state';
import { asStored, auditStatus, grouped, isWaiting, payStatus, type Report, reportState } from './reportState';

/**
 * A missing or empty choice lets everything through. The value is turned into text because the
 * choice is a comma-separated string: '2,6' matches the numeric id 2.
 */
const isAmong = (chosen: string | undefined, value: unknown) => !chosen || chosen.split(',').includes(String(value));

/** The driver's side: his own costs, and the refuellings that he confirms. */
export const costReportEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { costs, refuellings } = use(reportState);
  // The array is new but the reports in it are the stored ones, so an `Object.assign` on a report
  // found here changes the state.
  const his = (reports: Report[], user: User) => reports.filter((report) => report.confirmerCode === user.loginName);
  const toConfirm = (user: User) => his(refuellings, user).filter((each) => each.whetherSupplement === 'WHETHER_NO');
  json<CostReportBody>('/api/App/insertDriverCarCostApply', (body, { user }) => {
    // The order is looked up first because the car comes from it. `carId` stands after the spread
    // below, so it wins over a car sent in the body.
    const order = orderById(use(taskState).orders, body.orderId);
    const fields = asStored(body);
    costs.unshift({
      ...fields,
      id: nextId(costs),
      carId: order.carId,
      confirmerCode: user.loginName,
      auditStatus: auditStatus.AUDITSTATUS_WAIT,
      payStatus: payStatus.PAY_WAIT,
    });
    const { carCostApplyConfigName, cost } = fields;
    // The order keeps its own short line for the cost, newest first. `??` replaces only a missing
    // amount, so a real 0 is kept as it is.
    order.carCostApplyDetailVos.unshift({
      carCostApplyConfigName: carCostApplyConfigName ?? undefined,
      cost: cost ?? 0,
      createTime: clock.time(),
    });
    return success({ message: '上报成功' });
  });
  json<CostReportBody>('/api/App/updateDriverCarCostApply', (body, { user }) => {
    const report = byId(his(costs, user), body.id);
    // Nothing returns after this check, so it relies on `refuse` not coming back.
    if (!isWaiting(report)) refuse('该费用已审核，不能修改');
    // `asStored` sets its three enum fields even when the body lacks them, so the earlier values
    // of those three do not survive an update.
    Object.assign(report, asStored(body));
    return success({ message: '修改成功' });
  });
  form('/api/App/selectCarCostApplyAppDriverDetail', ({ id }, { user }) => byId(his(costs, user), id));
  form('/api/App/selectDriverCarCostApplyAppList', (query, { user }) => {
    // `sign` '2' asks for refuellings to confirm, where pending means not yet audited. For his own
    // costs, below, pending means unpaid, so a rejected toll is also grouped at the front. The
    // sort is stable and keeps the stored order within each group.
    if (query.sign === '2') return paged(grouped(toConfirm(user), isWaiting), query);
    const chosen = his(costs, user).filter(
      (report) =>
        isAmong(query.costItemList, report.carCostApplyConfigId) &&
        isAmong(query.payStatusList, report.payStatus?.name) &&
        isAmong(query.auditStatusList, report.auditStatus.name),
    );
    return paged(
      grouped(chosen, (report) => report.payStatus === payStatus.PAY_WAIT),
      query,
    );
  });
  form('/api/App/getTrafficViolationInfoByImageId', () => ({
    illegalDocumentNo: '3101181900537204',
    illegalTime: clock.time(-1, 'day'),
    illegalCarId: tractors[0].id,
  }));

  // Counts from the same selection as the list to confirm, so the two agree.
  none('/api/App/selectDriverConfirmCount', (_, { user }) => toConfirm(user).filter(isWaiting).length);
  form('/api/App/selectCarCostApplyAppDriverConfirmDetail', ({ id }, { user }) => byId(toConfirm(user), id));
  json<DriverConfirmation>('/api/App/updateDriverConfirm', ({ id, driverAlterCarId }, { user }) => {
    const report = byId(toConfirm(user), id);
    if (!isWaiting(report)) refuse('该加油记录已确认');
    // Confirming is what moves the status on from waiting, so a second confirmation of the same
    // report is refused above.
    Object.assign(report, { driverAlterCarId, auditStatus: auditStatus.AUDITSTATUS_ALREADY, auditTime: clock.time() });
    return success({ message: '确认成功' });
  });
});
