/*
 * Handles two separate matters of an order's mileage: a request to correct the settled figure, and
 * the true mileage of an empty run. Both are stored on the order itself. A correction stays
 * pending here, while a true mileage passes by itself once its waiting time is over.
 */
import type { EmptyTrueMileageForm } from '@/features/inspections/vehicleCheck/types';
import type { MileageApplication } from '@/features/tasks/types';
import { bare } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { mileageAudit, trueMileageAudit } from './enums';
import { orderById, taskState } from './state';

/** The dispatcher passes a true mileage this long after it came in. */
const AUDIT_SECONDS = 20;

export const mileageEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const find = (id: unknown) => orderById(use(taskState).orders, id);
  // The due time is kept outside the record so that it isn't served with it. It is tied to the
  // object, so a new submission brings its own due time and the old entry can be collected.
  const auditDue = new WeakMap<object, string>();

  form('/api/orderMileage/selectApplyInfo', ({ orderId }) => {
    const { actualSchedule, plannedMileage, statementMileage, mileageApplication } = find(orderId);
    // Without an application the spread adds nothing, and the answer has just the order's own
    // figures.
    return { orderId, actualSchedule, plannedMileage, statementMileage, ...mileageApplication };
  });
  json<MileageApplication>('/api/orderMileage/insertModify', ({ orderId, applyMileagePhotos, remark, ...body }) => {
    const order = find(orderId);
    // Converted first, because the strict comparison below would never match a string. With a
    // settled mileage of 203, a request for "203" is turned down. An order not yet settled has
    // null there, which equals no number.
    const applyModifyMileage = Number(body.applyModifyMileage);
    if (applyModifyMileage === order.statementMileage)
      return bare({ code: -1, messge: '实际里程与结算里程相同，无需调整' });
    order.mileageApplication = {
      applyModifyMileage,
      applyMileagePhotos,
      remark,
      modifyMileageAuditStatus: mileageAudit.STATUS_WAIT,
    };
    return bare({ code: 1, messge: '申请已提交' });
  });

  // No timer runs. The audit is settled by the first read at or after the due time, so until
  // someone asks, the record stays pending. Without a submission the answer is undefined.
  form('/api/App/selectEmptyTrueMileage', ({ orderId }) => {
    const record = find(orderId).trueMileage;
    const due = record && auditDue.get(record);
    if (due && due <= clock.time() && record.auditStatusEnum === trueMileageAudit.ORDER_WAIT) {
      record.auditStatusEnum = trueMileageAudit.ORDER_PASS;
    }
    return record;
  });
  json<EmptyTrueMileageForm>('/api/App/addEmptyTrueMileage', ({ orderId, emptyMileagePictureId, emptyTrueMileage }) => {
    const record = {
      ...emptyMileagePictureId,
      emptyTrueMileage: Number(emptyTrueMileage),
      auditStatusEnum: trueMileageAudit.ORDER_WAIT,
    };
    // Replaces any earlier submission, which puts an already passed one back to waiting.
    find(orderId).trueMileage = record;
    auditDue.set(record, clock.time(AUDIT_SECONDS, 'second'));
  });
});
