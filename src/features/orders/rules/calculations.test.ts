/*
 * Pins the order calculations to worked numbers: band limits, toll rates, cutting and rounding,
 * and the thirty-day month.
 */
import dayjs from 'dayjs';
import * as calc from './calculations';

// 700 and 1500 km both still cost 1600 while 699 costs 950; a car of unknown length costs 0.
test.each([
  [17.5, [0, 699, 700, 1500, 1501], [0, 950, 1600, 1600, 2600]],
  [9.6, [299, 300, 650, 651], [300, 340, 340, 590]],
  [13.7, [299, 300, 650, 651], [340, 470, 470, 840]],
  [undefined, [500], [0]],
])('the fixed cost of a car of %s m', (length, kilometres, costs) => {
  expect(kilometres.map((distance) => calc.calcFixedCost(distance, length))).toEqual(costs);
});

// A missing feature takes the low rates, just as key 41004 does.
test.each([
  [{ key: 41001 }, [3.15, 2.55, 2.1]],
  [{ key: 41004 }, [2.1, 1.7, 1.38]],
  [null, [2.1, 1.7, 1.38]],
])('the toll rates on a route of feature %j', (feature, rates) => {
  expect([17.5, 13.7, 9.6].map((length) => calc.calcRoadCost(feature, length))).toEqual(rates);
});

test('totals are cut to hundredths without binary error', () => {
  expect(calc.calcRoadBridgeCostTotal(100_000, 2.55)).toBe('255');
  // 523.456 km × 3.15 = 1648.8864, cut and not rounded.
  expect(calc.calcRoadBridgeCostTotal(523_456, 3.15)).toBe('1648.88');
  expect(calc.calcRoadBridgeCostTotal(0, 3.15)).toBeNull();
  expect(calc.calcConsumptionTotal(32, 523_456)).toBe(167.5);
  // In plain floating point 0.29 × 100 falls just short of 29, and cutting would leave 28.99.
  expect(calc.calcConsumptionTotal(29, 100_000)).toBe(29);
});

test('money is written with two decimals', () => {
  expect(['1000', '1050'].map(calc.calcActualReceivableFreight)).toEqual(['942.86', '990.00']);
  expect([Number.NaN, -1.234, 0, 1.005].map(calc.toRoundNub)).toEqual([null, '-1.23', '0.00', '1.01']);
});

test('months have thirty days', () => {
  // A fixed `now` keeps the result independent of the clock.
  const now = dayjs('2026-06-15');
  expect([null, now.subtract(59, 'day'), now.subtract(60, 'day')].map((date) => calc.getMon(date, now))).toEqual([
    0, 1, 2,
  ]);
});
