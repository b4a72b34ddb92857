/*
 * Pins down the limits of the form's rules and the shape of the body that reportBody sends. The
 * dates are compared with a fixed moment, so results do not depend on the day of the run.
 */
import dayjs from 'dayjs';
import { textOption } from '@/core/helpers/options';
import { futureTimeError, offeredItems, parkingError, reportBody, unitPriceError, violationOf } from './rules';

/**
 * The 30 seconds matter: they leave room to test both a later second of the same minute and a
 * deadline missed by one second.
 */
const now = dayjs('2026-06-16 10:00:30');

// 900.49 for 100 litres is 9.0049, which rounds to 9 and meets the upper bound, while 900.5 gives
// 9.005, which rounds above it. Zero litres give an infinite price and are refused; an empty field
// skips the check, and an empty band refuses nothing.
test.each([
  ['700', '100', { min: 6.5, max: 9 }, false],
  ['700', '100', { min: 7.5, max: 9 }, true],
  ['900.49', '100', { min: 6.5, max: 9 }, false],
  ['900.5', '100', { min: 6.5, max: 9 }, true],
  ['700', '0', { min: 6.5, max: 9 }, true],
  ['700', '', { min: 6.5, max: 9 }, false],
  ['700', '1', {}, false],
])('%s yuan for "%s" litres in %j is refused: %s', (cost, number, band, refused) => {
  expect(Boolean(unitPriceError({ cost, number }, band))).toBe(refused);
});

// Fifteen days are 1,296,000 seconds. The order finished at 10:00:30 is exactly that old and keeps
// parking; one second more drops it, and no finish time keeps it. An empty cost gives no parking
// error, but the text "0" does.
test('parking needs 50 yuan, and is offered for 15 days after the order', () => {
  expect(['0', '49.99', '50', ''].map((cost) => Boolean(parkingError(cost)))).toEqual([true, true, false, false]);
  const items = [{ label: '停车费', value: 3 }];
  const offered = (finished?: string) => offeredItems(items, finished, now).length;
  expect([undefined, '2026-06-01 10:00:30', '2026-06-01 10:00:29'].map(offered)).toEqual([1, 1, 0]);
});

test('the present minute is not the future', () => {
  expect(futureTimeError('2026-06-16 10:00:59', now)).toBeUndefined();
  expect(futureTimeError('2026-06-16 10:01:00', now)).toBeDefined();
});

// The empty record stands for a touched notice from which nothing was read: it is not null, so the
// stored number gives way to an empty text. The litres become null because the item is not fuel.
test("a fine's eighth photo travels apart, and a removed notice takes the stored data along", () => {
  const config = { id: 5, costItemName: '三超罚款', annexConfigList: Array(8).fill({ annexName: '照片' }) };
  const body = reportBody(
    {
      carCostApplyConfigName: { key: 5, label: '三超罚款' },
      _happenPlace: ['江苏省', '苏州市'].map(textOption),
      pointDeductDriverConfig: { key: '张建国|driver01|1001', label: '张建国|driver01' },
      punishReason: ['车辆三超'],
      number: '20',
      annex7Id: 'F7',
      annex8Id: 'F8',
    },
    { stored: {}, config, violation: violationOf({ illegalDocumentNo: 'old' }, {}) },
  );
  expect(body).toMatchObject({
    happenPlace: '江苏省-苏州市',
    pointDeductDriverName: '张建国',
    pointDeductDriverEmpId: 'driver01',
    pointDeductDriver: '1001',
    punishReason: '车辆三超',
    illegalDocumentNo: '',
    number: null,
    cost: null,
    annex7Id: 'F7',
    annexFieldRange: [{ annexName: 'annex8Id', image: 'F8' }],
  });
  // The eighth photo has no field of its own and may appear in annexFieldRange alone.
  expect(body).not.toHaveProperty('annex8Id');
});

test('stored photos are sent back only while no configuration gives them rows', () => {
  const annexFieldRange = [{ annexName: 'annex8Id', image: 'F8' }];
  const stored = { id: 3, annex1Id: 'F1', annex7Id: 'F7', annex8Id: 'F8', annexFieldRange };
  // Without a configuration the seven own photo fields and annexFieldRange are copied from the
  // stored report, and the stray annex8Id is left out.
  const unseen = reportBody({}, { stored, config: undefined, violation: {} });
  expect(unseen).toMatchObject({ id: 3, annex1Id: 'F1', annex7Id: 'F7', annexFieldRange });
  expect(unseen).not.toHaveProperty('annex8Id');

  // With a configuration the form's values count: the emptied first photo replaces F1, and one
  // configured photo leaves nothing for annexFieldRange.
  const config = { id: 2, costItemName: '路桥费', annexConfigList: [{ annexName: '发票' }] };
  const removed = reportBody({ annex1Id: '' }, { stored, config, violation: {} });
  expect(removed).toMatchObject({ annex1Id: '', annexFieldRange: [] });
});
