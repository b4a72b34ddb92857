/*
 * Pins down the display rules with small made-up fines: whose share a card shows, which statuses
 * allow an appeal, how a kind is found and which detail rows appear. The rules are pure functions,
 * so nothing is mocked.
 */
import { appealItems, awaitsAppeal, conductCard, conductRows, kindOf, timelinessCard, timelinessRows } from './rules';
import type { Fine } from './types';

/**
 * Builds a server enum; the value repeats the name unless given.
 */
const named = (name: string, value = name) => ({ key: 1, name, value });

// The third and fourth columns are the prices of the two kinds. They part only at the number 0,
// which is blank for timeliness and "-0" for conduct; the string "0.00" is truthy and is shown by
// both.
test.each([
  ['main', 120, '-120', '-120'],
  ['second', 120, '-80', '-80'],
  ['stranger', 120, '', ''],
  [undefined, 120, '', ''],
  ['main', 0, '', '-0'],
  ['main', '0.00', '-0.00', '-0.00'],
  ['main', '', '', ''],
  ['main', null, '', ''],
])('the share of %s, the main driver owing %p', (user, share, timeliness, conduct) => {
  expect(
    timelinessCard(
      { driverEmpId: 'main', driverSecondEmpId: 'second', driverFineCost: share, driverSecondFineCost: 80 },
      user,
    ).price,
  ).toBe(timeliness);
  // The second driver owes 80 in both fines, which is why only the "second" row expects "-80".
  expect(
    conductCard({ fineDriverCode1: 'main', fineDriverCode2: 'second', penalty1: share, penalty2: 80 }, user).price,
  ).toBe(conduct);
});

// The last case has its status in `handleStatus`. That feeds the displayed text but not
// `statusName`, so no appeal is offered.
test.each<[Fine, boolean]>([
  [{ syncStatus: named('RECONSIDER') }, true],
  [{ syncStatus: named('HEADQUARTERS_CHECK') }, true],
  [{ syncStatus: named('APPEAL'), appealedTime: '2026-06-01' }, false],
  [{ syncStatus: named('CONFIRMED') }, false],
  [{ handleStatus: named('APPEAL') }, false],
])('%j awaits an appeal: %s', (fine, expected) => {
  expect(awaitsAppeal(timelinessCard(fine))).toBe(expected);
});

// "时效" is not the exact title "时效考核", so without a named kind it falls to "behaviorFine".
test('the title decides the kind only when none is named', () => {
  expect([kindOf('hourlyFine', '时效'), kindOf(undefined, '时效考核'), kindOf(undefined, '时效')]).toEqual([
    'hourlyFine',
    'hourlyFine',
    'behaviorFine',
  ]);
});

// The empty second section has no reason yet keeps its number, which gives "2. " at the end.
test('detail rows follow the seat and show only the contacts that exist', () => {
  const fine: Fine = {
    driverSecondEmpId: 'me',
    driverSecondFineCost: 80,
    appealWeChat: 'wx',
    shipmentMonitorList: [{ fineReason: named('A') }, {}],
  };
  const rows = Object.fromEntries(timelinessRows(fine, 'me'));
  expect(rows).toMatchObject({ 主副驾: '副驾', 最终罚款金额: 80, 罚款原因: '1. A；2. ', 申诉微信号: 'wx' });
  expect(rows).not.toHaveProperty('申诉电话');
  expect(Object.fromEntries(conductRows(fine))).not.toHaveProperty('申诉微信号');
});

// Either time field will do, but a time without a text, or a text without a time, gives no rows.
test('an appeal shows only with both its time and its text', () => {
  expect(appealItems({ appealTime: 't', appealContent: 'c' })).toEqual([
    ['申诉时间', 't'],
    ['申诉内容', 'c'],
  ]);
  expect([...appealItems({ appealedTime: 't' }), ...appealItems({ appealContent: 'c' })]).toEqual([]);
});
