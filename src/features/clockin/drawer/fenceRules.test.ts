/*
 * Pins how the period of the range check is derived and how a later fence answer is laid over the
 * one held.
 */
import { WHETHER_YES } from '@/core/enums';
import { mergeFenceInfo, rangeCheckPeriod } from './fenceRules';

test('the range is checked at most every five seconds', () => {
  // Missing, zero and unreadable values count as 0 and are raised to 5 seconds, as 3 is.
  const periods = [undefined, 0, 'often', 3, 12, '12'].map((switchFrequency) => rangeCheckPeriod({ switchFrequency }));
  expect(periods).toEqual([5000, 5000, 5000, 5000, 12_000, 12_000]);
});

test('a later answer keeps the fences that it leaves out, and broken circles are dropped', () => {
  const circle = { centerLongitude: 121, centerLatitude: 31, radius: 500 };
  const kept = {
    clockCircleVoList: [circle],
    switchFrequency: 8,
    whetherConfigureLocation: WHETHER_YES,
    message: '远',
  };
  // Null counts as left out for these three fields, while the message is replaced.
  const fresh = { clockCircleVoList: null, switchFrequency: null, whetherConfigureLocation: null, message: '近' };
  expect(mergeFenceInfo(kept, fresh)).toEqual({ ...kept, message: '近' });

  // Each circle fails for another reason; with none left, the result is undefined and not an empty
  // list.
  const broken = [null, { ...circle, radius: '' }, { ...circle, centerLatitude: undefined }];
  expect(mergeFenceInfo(kept, { clockCircleVoList: broken }).clockCircleVoList).toBeUndefined();
});
