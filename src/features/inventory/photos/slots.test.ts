/*
 * Checks which slots a task gets, how many photos they demand and which messages a shortfall
 * brings. Most cases validate an empty photo set and read the last message, because the total is
 * pushed after those of the single slots.
 */
import { WHETHER_YES } from '@/core/enums';
import type { InventoryTask } from '../types';
import { formatInventoryImgRange, slotsFor, validateInventoryData } from './slots';

const named = (name: string) => ({ key: 0, name, value: name });
const examples = { examplePic: {}, exampleUploadCount: { wheelEndCapLube1: 3 }, exampleCarTrailerId: '沪A1' };

// The first row is a full tractor set: two pairs and five single slots need 9 photos, and the
// wheel ends add 3, which makes 12. The hub slot is among the trailer's ten slots but adds nothing
// to its 13 photos.
test.each<[InventoryTask, number, number]>([
  [{}, 8, 12],
  [{ whetherSimplify: 'WHETHER_YES' }, 2, 2],
  [{ carKind: named('CAR_KIND3'), whetherSimplify: 'WHETHER_NO' }, 10, 13],
  [{ inventoryType: named('HANGING'), whetherSimplify: { ...WHETHER_YES, name: '' } }, 3, 3],
])('%j has %i slots and needs %i photos', (task, slotCount, photoCount) => {
  const slots = slotsFor(task, '沪A1', examples);
  expect(slots).toHaveLength(slotCount);
  expect(validateInventoryData(slots, {}).at(-1)).toBe(`照片总数不足，需要${photoCount}张，当前已上传0张`);
});

test.each([
  ['2', 11],
  ['0', 9],
])('a wheel-end count that comes as the text "%s" makes %i photos', (wheelEndCapLube1, photoCount) => {
  const slots = slotsFor({}, '沪A1', { ...examples, exampleUploadCount: { wheelEndCapLube1 } });
  expect(validateInventoryData(slots, {}).at(-1)).toBe(`照片总数不足，需要${photoCount}张，当前已上传0张`);
});

test("one vehicle's wheel-end count is not asked of another", () => {
  // The examples belong to another plate, so the count stays undefined and the slot is optional.
  expect(slotsFor({}, '沪B2', examples).at(-1)).toMatchObject({ count: undefined, required: false });
});

test('blank places count as missing, and optional photos make up for none', () => {
  const slots = slotsFor({ carKind: named('CAR_KIND3'), whetherSimplify: WHETHER_YES }, '沪A1', examples);
  // The two hub photos are kept but not counted, so only one of the three needed is held.
  const photos = formatInventoryImgRange({ spareTire: ['', 'a'], carPlatePhoto: [' '], wheelHubPhoto: ['b', 'c'] });
  expect(photos).toEqual({ spareTire: ['a'], wheelHubPhoto: ['b', 'c'] });
  expect(validateInventoryData(slots, photos)).toEqual([
    '备胎照片照片数量不足，需要2张，当前1张',
    '缺少必拍照片：车牌照片',
    '照片总数不足，需要3张，当前已上传1张',
  ]);
});
