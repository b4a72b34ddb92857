/*
 * Checks the zoom and paging arithmetic with plain numbers, without a gesture system.
 */
import { followFingers, NO_ZOOM, pageAfterSwipe } from './zoom';

/**
 * In the pinch the spread grows from 100 to 200 around a centre of 100, so scale is 2 and x is 100
 * - 100 * 2 = -100. The drag would reach 300 but stops at 400 * (2 - 1) / 2 = 200.
 */
const FRAME = { width: 400, height: 800 };
const at = (...xs: number[]) => xs.map((x) => ({ x, y: 0 }));

test.each([
  ['a pinch enlarges around the fingers', NO_ZOOM, at(50, 150), at(0, 200), { scale: 2, x: -100 }],
  ['a drag stops at the edge', { scale: 2, x: 0, y: 0 }, at(-150), at(150), { scale: 2, x: 200 }],
  ['a photo never gets smaller than the frame', { scale: 2, x: 90, y: 0 }, at(0, 200), at(95, 105), { scale: 1, x: 0 }],
])('%s', (_, zoom, from, to, expected) => expect(followFingers(zoom, from, to, FRAME)).toMatchObject(expected));

test('a swipe turns the page only when it is long enough and there is one', () => {
  // -20 is too short to turn, and 100 would lead before the first page.
  expect([-100, -20, 100].map((dx) => pageAfterSwipe(0, 2, dx))).toEqual([1, 0, 0]);
});
