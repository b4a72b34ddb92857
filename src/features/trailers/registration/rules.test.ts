/*
 * Checks which source wins when a side is built for sending: this visit, the saved record, or the
 * bare number.
 */
import { QR_CODE } from '@/core/enums';
import { buildRecord, toFormValues } from './rules';
import type { MoveTrailerRecord, SideVisit } from './types';

const SAVED = { afterIdentifyMode: QR_CODE, afterDate: '2026-06-14 08:00:00', afterPlace: '青浦' };
const photoReport = { time: '2026-06-15 10:00:00', address: '嘉定' };

// The expected values are the identify mode, date and place of the side after the move.
test.each<[string, string, SideVisit, MoveTrailerRecord, unknown[]]>([
  ['nothing', '', {}, {}, [undefined, undefined, undefined]],
  ['a number of unknown origin', '沪K8216挂', {}, {}, ['MANUAL_WRITE', undefined, undefined]],
  ['what was saved', '沪K8216挂', {}, SAVED, ['QR_CODE', SAVED.afterDate, '青浦']],
  [
    'this visit over what was saved',
    '沪K8216挂',
    { kind: 'OCR', photoReport },
    SAVED,
    ['OCR', photoReport.time, '嘉定'],
  ],
])('a side sends %s', (_, trailerIdTwo, after, saved, expected) => {
  const record = buildRecord(
    { ...toFormValues({}), trailerIdTwo, afterImage: ['a', '', 'b'] },
    { before: {}, after },
    saved,
  );
  expect([record.afterIdentifyMode, record.afterDate, record.afterPlace]).toEqual(expected);
  // The empty id between 'a' and 'b' is dropped, and the untouched side sends no mode.
  expect(record).toMatchObject({ afterImage: 'a,b', beforeImage: '', beforeIdentifyMode: undefined });
});
