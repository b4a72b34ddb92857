/*
 * Checks when the jam entry is refused, and which ids the expense entry passes on.
 */
import { buildNaviMoreMenuItems, type MoreMenuContext } from './buildNaviMoreMenuItems';

/**
 * A fixed clock, passed in as the second argument, keeps the limits exact.
 */
const now = 1_000_000;
const leg = { orderId: 'YS1', carId: '沪DA1286' };

// The last two rows fix the precedence: an incapable vehicle is named before the wait, and a
// missing order or vehicle before both.
test.each<[MoreMenuContext, string | undefined]>([
  [leg, undefined],
  [{ ...leg, obtainEvidenceTime: now - 90_001 }, undefined],
  [{ ...leg, obtainEvidenceTime: now - 90_000 }, '请1分钟30秒后再操作'],
  [{ ...leg, obtainEvidenceTime: now, obtainEvidenceEnable: false }, '您的车辆硬件设备暂不支持自动拍照'],
  [{ orderId: 'YS1', obtainEvidenceEnable: false }, '缺少订单或车辆信息'],
])('jam evidence for %j is refused with %s', (context, reason) => {
  // The jam entry is found by position, so inserting an entry before it breaks this test.
  const item = buildNaviMoreMenuItems(context, now)[3];
  expect([item?.enabled, item?.disabledReason]).toEqual([reason === undefined, reason]);
});

// Zero is falsy like the empty string, so a plain truth check on the stop would lose it.
test('stop 0 is passed on, an empty leg id is not', () => {
  const [, expense] = buildNaviMoreMenuItems({ ...leg, orderSectionId: '', stopSeq: 0 });
  expect(expense?.targetParams).toStrictEqual({
    from: 'naviPage',
    overlaySource: 'native_navi_more',
    orderId: 'YS1',
    stopSeq: 0,
  });
});
