/*
 * Defines the coded values that orders and mileage requests carry: order type, vehicle
 * combination, transport progress, driver confirmation and two kinds of audit. Other modules
 * assign these member objects directly and compare them by identity or by key, so a value should
 * be taken from here and not rebuilt.
 */
import { defineEnum } from '../../framework/enums';

/**
 * IN_BUSINESS matters beyond its label: it gives an order steps and detailed records at the stops
 * on its way.
 */
export const orderTypes = defineEnum(41900, {
  OUT_BUSINESS: [41901, '外部业务'],
  EMPTY_BUSINESS: [41902, '放空业务'],
  IN_BUSINESS: [41903, '内部业务'],
  REVIEW_BUSINESS: [41904, '审车业务'],
  MAINTAIN_BUSINESS: [41905, '保养业务'],
  REPAIR_BUSINESS: [41906, '维修业务'],
  BRANCH_BUSINESS: [41907, '网点业务'],
  MOVE_BUSINESS: [41908, '挪车业务'],
});

export const carFeatures = defineEnum(41700, {
  SINGLE_CAR: [41701, '单车'],
  HEAD_HANGING: '车头+车挂',
  HEAD_HANGING_CARRIAGE: '车头+车挂+车厢',
});

export const transportStatus = defineEnum(42100, {
  SHIPMENT_TRANSPORT_WAIT: '待发车',
  SHIPMENT_TRANSPORT_ING: '运输中',
  SHIPMENT_TRANSPORT_FINISH: '运输完成',
  SHIPMENT_TRANSPORT_REC_FINISH: '回单完成',
  SHIPMENT_TRANSPORT_MANUL_FINISH: '手动完成',
  SHIPMENT_TRANSPORT_CANCEL: '已取消',
});

/**
 * Go by the labels here: AUDIT_RESULT_PASS is the state that still awaits confirmation.
 */
export const confirmStatus = defineEnum(42200, { AUDIT_RESULT_PASS: '待确认', DRIVER_CONFIRMED: '已确认' });

export const mileageAudit = defineEnum(42300, {
  STATUS_WAIT: '待审核',
  STATUS_PASS: '通过',
  STATUS_NOPASS: '驳回',
  STATUS_ADJUST: '调整通过',
});

/**
 * Kept apart from mileageAudit, which belongs to requests to correct the settled mileage.
 */
export const trueMileageAudit = defineEnum(42400, {
  ORDER_WAIT: '待审核',
  ORDER_PASS: '审核通过',
  ORDER_NOT_PASS: '审核不通过',
});
