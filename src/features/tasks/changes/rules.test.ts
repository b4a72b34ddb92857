/*
 * Runs each combination of readings through `dispatchChanges` and checks which list gets the
 * record, that the record holds the number shown, and whether picking by hand is unlocked.
 */
import type { Order } from '../types';
import { dispatchChanges, isUnlocked, type Readings, trailerSlotsOf } from './rules';

const order: Order = { id: 'YS1', driverFirstId: '1001', trailerNo: '旧挂' };
const scanned = { success: true, carChangeAfter: '码挂', type: 'QR_CODE_SCAN' } as const;
const photographed = { carChangeAfter: '图挂', carImgId: 'f1' };

// The columns after the name are the readings, the number shown, `isUnlocked` and the lists
// expected to be filled. A scan given up sends nothing while the old number still shows, since
// before and after are equal.
test.each<[string, Readings, string, boolean, string[]]>([
  ['nothing', {}, '旧挂', false, []],
  ['a code after a photo', { qr: scanned, ocr: photographed }, '码挂', false, ['byQr']],
  ['a photo', { ocr: photographed }, '图挂', false, ['byOcr']],
  ['a photo given up', { ocr: { isManyFailures: true } }, '手挂', true, ['byHand']],
  ['a scan given up', { qr: { success: false } }, '旧挂', true, []],
  ['a pick after a photo and a scan given up', { qr: { success: false }, ocr: photographed }, '手挂', true, ['byHand']],
])('with %s, the number that shows is the one sent', (_, readings, shown, unlocked, ways) => {
  const trailers = trailerSlotsOf(order).map((slot) => ({ slot, readings, shown }));
  // The numeric 1001 equals the order's '1001' and '' equals a missing second driver, so neither
  // adds a record to `byHand`.
  const changes = dispatchChanges(order, { driverFirstId: 1001, driverSecondId: '', trailers });
  const sent = Object.entries(changes).filter(([, records]) => records.length > 0);
  expect(sent.map(([way]) => way)).toEqual(ways);
  for (const [, [record]] of sent) expect(Object.values(record)).toEqual(expect.arrayContaining([shown, '旧挂']));
  expect(isUnlocked(readings)).toBe(unlocked);
});

test('a 9.6 m truck has no trailer to change', () => {
  expect(trailerSlotsOf({ ...order, carTypeLength: 9.6 })).toEqual([]);
});
