/*
 * Fixes the binding rules on one order with tractor 沪A1 and trailer 沪B2挂: how a leg is built, when
 * a number mismatches, and what planBind decides. Each case changes a few fields of that order.
 * Plans are compared with toMatchObject, so fields not named in a case may hold anything.
 */
import type { Order } from '@/features/tasks/types';
import { bindLegOf, isMismatched, type Picks, planBind } from './rules';

/**
 * Name and value stay blank, so only the key can decide a case.
 */
const keyed = (key: number) => ({ key, name: '', value: '' });
const scanned = (data: string) => ({ success: true, data, type: 'MODIFY_QR_CODE' });
const tractor = scanned('沪A1');
const trailer = scanned('沪B2挂');
const order: Order = { id: 'A', carId: '沪A1', trailerNo: '沪B2挂', actualSchedule: '上海-苏州-南京' };
const tractorOnly = { carFeature: keyed(41701), orderType: keyed(41902) };
/**
 * With no trailer slots and no site given, the leg falls back on the order's own trailerNo and
 * schedule.
 */
const legOf = (fields: Order = {}) => bindLegOf({ ...order, ...fields }, undefined, {});

test('a leg counts its stops without repeats, and expects the trailer bound to its slot', () => {
  const appInBusinessOrderStopDetailVos: Order['appInBusinessOrderStopDetailVos'] = [
    { locationName: '上海' },
    { locationName: '上海' },
    { locationName: '苏州', trailerNoField: { field: 'ORDER_TRAILER_SECOND', value: '第二车挂号' } },
    { locationName: '南京' },
  ];
  // The repeated 上海 folds into one, so index 1 is 苏州 and the route starts there. That stop names
  // the second slot, which gives 苏C3挂 and not the order's 沪B2挂.
  expect(
    bindLegOf({ ...order, appInBusinessOrderStopDetailVos }, { trailerNoSecond: '苏C3挂' }, { siteIndex: 1 }),
  ).toMatchObject({ expectedTrailerNo: '苏C3挂', routeLine: '苏州→南京', intervalLine: '苏州-南京' });
  expect(legOf()).toMatchObject({ expectedTrailerNo: '沪B2挂', routeLine: '上海→苏州→南京' });
});

// 沪B9挂 differs from the expected 沪B2挂, yet passes when the plate photo is required or the order
// has no trailer to compare with.
test.each<[string, Order, boolean | undefined, boolean]>([
  ['沪A1', {}, undefined, false],
  ['沪A9', {}, undefined, true],
  ['沪B9挂', {}, false, true],
  ['沪B9挂', {}, true, false],
  ['沪B9挂', { trailerNo: null }, false, false],
])('%s on %j with plate photo %s mismatches: %s', (number, fields, required, expected) =>
  expect(isMismatched(number, legOf(fields), required)).toBe(expected),
);

/**
 * Arrays must agree in length and order, so an extra or swapped change fails the case.
 */
const sends = (...columns: string[]) => ({ kind: 'send', changes: columns.map((modifyColumn) => ({ modifyColumn })) });

// At 6.9 a tractor alone is refused for want of a trailer, while at 9.6 it may go alone. If a
// trailer was picked before the 9.6 truck, only ORDER_CARD is sent, and a question comes first. An
// order without carId has no tractor change to send, so with a 9.6 truck nothing is left and the
// plan is a refusal.
test.each<[string, Picks, number | undefined, Order, object]>([
  ['both vehicles', { tractor, trailer }, 6.9, {}, sends('ORDER_CARD', 'ORDER_TRAILER')],
  ['no trailer picked', { tractor }, 6.9, {}, { kind: 'refuse', message: '请先扫描或输入车挂号' }],
  ['a rigid truck', { tractor }, 9.6, {}, { ...sends('ORDER_CARD'), question: undefined }],
  [
    'a rigid truck after a trailer',
    { tractor, trailer },
    9.6,
    {},
    { ...sends('ORDER_CARD'), question: '“沪A1”为9.6米车型，将无法与“沪B2挂”绑定，确认启用？' },
  ],
  ['a run without trailer', { tractor }, 6.9, tractorOnly, sends('ORDER_CARD')],
  ['a trailer for such a run', { trailer }, undefined, tractorOnly, { kind: 'scanTractor' }],
  ['an order without plate', { tractor, trailer }, 6.9, { carId: undefined }, sends('ORDER_TRAILER')],
  ['nothing to send', { tractor }, 9.6, { carId: undefined }, { kind: 'refuse' }],
])('binding %s', (_, picks, length, fields, plan) =>
  expect(planBind(picks, length, legOf(fields))).toMatchObject(plan),
);
