/*
 * Pins down the rules behind the detail screen: when leg buttons are grey or hidden, which trailer
 * a leg shows, when a departure counts as off schedule, and which menu tiles appear. The cases are
 * tables of input and expected result, with many rows placed right at a limit. Times are passed in
 * as fixed values, so results do not depend on the day the tests run.
 */
import dayjs from 'dayjs';
import type { TaskStep } from '@/core/enums';
import { withBoundTrailers, withoutImpossibleTrailers } from '../rules';
import type { Order } from '../types';
import { getTrailerId, hiddenCellBtn, menuTiles, offScheduleText } from './rules';

const internal = { key: 41903, name: 'IN_BUSINESS', value: '内部业务' };
const branch = { key: 41907, name: 'BRANCH_BUSINESS', value: '网点业务' };

/** "+" is finished, "-" open. */
const states = (marks: string) =>
  [...marks].map((mark): TaskStep => (mark === '+' ? 'ALREADY_FINISHED' : 'NOT_STARTED'));
/**
 * Three legs, so position 0 is the start, 1 lies on the way and 2 is the end. Without marks the
 * step lists are empty, which does not count as done.
 */
const legs = (marks = '') =>
  [1, 2, 3].map((sectionNum) => ({
    sectionNum,
    orderSectionId: `${sectionNum}`,
    leaveStepStatus: states(marks),
    arriveStepStatus: states(marks),
  }));

describe('leg buttons', () => {
  // At the ends all steps must be finished. On the way, departing needs two or three finished and
  // at least one open: "+--+" has 2 and 2 and is grey, while "++++" has none open and is not.
  test.each([
    ['depart', 0, '++++', true],
    ['depart', 0, '+--+', false],
    ['depart', 0, '', false],
    ['depart', 1, '+--+', true],
    ['depart', 1, '+---', false],
    ['depart', 1, '++++', false],
    ['arrive', 0, '+-', true],
    ['arrive', 0, '--', false],
    ['arrive', 2, '+-', false],
    ['arrive', 2, '++', true],
  ] as const)('%s of leg %i with steps "%s" is grey: %s', (button, position, marks, grey) => {
    expect(hiddenCellBtn({ orderType: internal, sectionPojoList: legs(marks) }, position, false)[button].grey).toBe(
      grey,
    );
  });

  test('only an internal order has buttons at the stops on its way', () => {
    // View only, so the buttons are grey although no step exists.
    const middle = (orderType: Order['orderType']) => hiddenCellBtn({ orderType, sectionPojoList: legs() }, 1, true);
    const shown = { hidden: false, grey: true, intermediateSiteFlag: true };
    expect(middle(internal)).toEqual({ depart: shown, arrive: shown });
    expect(middle(branch)).toMatchObject({ depart: { hidden: true }, arrive: { hidden: true } });
  });
});

test.each<[string, Order, string[]]>([
  ['one for each leg of an internal order', { orderType: internal }, ['A', 'B', '']],
  ['the first for any other', { orderType: branch }, ['A', 'A', 'A']],
  [
    'none for a 9.6 m truck',
    { carTypeLength: 9.6, sectionPojoList: legs().map((leg) => ({ ...leg, trailerId: 'C' })) },
    ['', '', ''],
  ],
])('trailers shown: %s', (_, fields, shown) => {
  // `fields` is spread last, so the truck's row replaces the legs with ones that carry their own
  // trailer "C". The expected "A" shows that the order's own number wins over the bound "X", while
  // "B" fills the empty second place.
  const bound = withBoundTrailers({ trailerNo: 'A', sectionPojoList: legs(), ...fields }, [
    { trailerNoFirst: 'X', trailerNoSecond: 'B' },
  ]);
  const order = withoutImpossibleTrailers(bound);
  expect(order.sectionPojoList?.map((leg) => getTrailerId(order, leg))).toEqual(shown);
});

// Whole hours count, cut toward zero: 06:31 is 1 h 59 min early, which gives 1 and stays silent.
// 05:10 the day before is 27 h 20 min early, so 27 hours, shown as 1 day and 3 hours.
test.each([
  ['2024-03-05 06:31', 'IN_BUSINESS', ''],
  ['2024-03-05 10:40', 'IN_BUSINESS', '超出计划时间（03-05 08:30）\n 0天2时'],
  ['2024-03-04 05:10', 'EMPTY_BUSINESS', '早于计划时间（03-05 08:30）\n 1天3时'],
  ['2024-03-04 05:10', 'MAINTAIN_BUSINESS', ''],
])('leaving at %s on a %s order planned for 03-05 08:30', (now, name, text) => {
  expect(offScheduleText({ orderType: { ...branch, name } }, '2024-03-05 08:30:00', dayjs(now))).toBe(text);
});

const ALWAYS = '集中加油 费用报销 事件上报 载重录入 尿素加注';
// The limits include their last second: on 03-20 a finish at 03-17 00:00:00 is exactly 3 days old
// and keeps the full list, one second earlier does not. The same holds for 15 days at 03-05.
test.each<[Order, boolean, string]>([
  [{}, false, ALWAYS],
  [{ orderType: internal, isShowCheckBtn: true }, false, `${ALWAYS} 车辆盘点 在途检查`],
  [{ orderType: branch }, false, `${ALWAYS} 回单上传`],
  [{ orderType: internal, transportFinishTime: '2024-03-17 00:00:00' }, true, `${ALWAYS} 里程调整`],
  [{ orderType: internal, transportFinishTime: '2024-03-16 23:59:59' }, true, '费用报销 载重录入 里程调整'],
  [{ orderType: branch, transportFinishTime: '2024-03-05 00:00:00' }, true, '费用报销 载重录入'],
  [{ orderType: internal, transportFinishTime: '2024-03-04 23:59:59' }, true, ''],
  [{ orderType: internal }, true, ''],
])('tiles on 03-20 of %j, view only %s', (order, isView, tiles) => {
  expect(menuTiles(order, isView, dayjs('2024-03-20')).join(' ')).toBe(tiles);
});
