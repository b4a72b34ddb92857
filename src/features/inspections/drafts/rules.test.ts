import { kindOf } from '../kinds';
import { hasTaken, isSaved } from './rules';

const at = (createTime: string, checkId = 1) => ({ checkId, createTime: `2026-06-15 ${createTime}` });

test.each([
  ['08:30', false],
  ['09:30', false],
  ['10:00', true],
])('drafts of 09:00 and 10:00, and an own inspection of %s: taken is %s', (time, taken) => {
  const drafts = [at('09:00'), at('10:00')];
  expect(hasTaken(drafts, [at('07:00'), at(time)])).toBe(taken);
});

test.each([
  [[1], '2室', true],
  [[1, 2], '2室', false],
  [[1], '3室', false],
  [undefined, '2室', undefined],
  [undefined, '3室', false],
])('with the drafts %j known before, room %s has been saved: %s', (known, roomNumber, saved) => {
  const drafts = [1, 2].map((checkId) => ({ checkId, roomNumber: '2室' }));
  const draft = { contentRange: { DORMITORY_INSPECTION_CHECK: { roomNumber, checkOptionPojoList: [] } } };
  expect(isSaved(kindOf('DormForm'), draft, known, drafts)).toBe(saved);
});
