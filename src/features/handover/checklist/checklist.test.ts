/*
 * Tests the check list on its way from a stored record to form rows and back to a request body.
 * The real tables HEAD and HANGING are used, so a change to a key, a prefix or a photo rule shows
 * up here.
 */
import { type CheckRowInputs, checkRows } from './checkRows';
import { HANGING, HEAD } from './checks';
import { type HandoverValues, processValuesFunc } from './processValuesFunc';

const NO = 'WHETHER_NO';
const YES = 'WHETHER_YES';
const record = { carHandoverId: '7' };

/**
 * Puts the rows of both vehicles in one list. The inputs are spread last, so a test can replace
 * the record or the reader.
 */
const rowsFor = (inputs: Partial<CheckRowInputs>) =>
  [HEAD, HANGING].flatMap((part) => checkRows(part, { record, reader: 'editor', ...inputs }));

const bodyOf = (values: HandoverValues) =>
  processValuesFunc(values, record, { handoverType: 'CHANGE', isPickUp: false });

// Each case gives a check, its answer, the rows expected after it in order, and the required rule
// of the last one, which is the photo row. A tank answered yes still demands a picture, while a
// cab answered yes does not.
test.each([
  ['cab', NO, ['cabExplain', 'cabPhotos'], '照片不能为空'],
  ['cab', YES, ['cabPhotos'], false],
  ['carKey', NO, ['carKeyExplain', 'carKeyNumber', 'carKeyPhotos'], false],
  ['invoice', NO, ['invoiceExplain', 'invoicePhotos'], false],
  ['tank', NO, ['tankExplain', 'tankPhotos'], '照片不能为空'],
  ['tank', YES, ['tankPhotos'], '请拍照'],
  ['toolboxKey', NO, ['toolboxKeyExplain', 'toolboxKeyPhotos'], false],
  ['hanging_tyre', NO, ['hanging_tyreExplain', 'hanging_tyrePhotos'], '照片不能为空'],
])('%s answered %s is followed by %j', (name, answer, followers, photosRequired) => {
  // Filtering by prefix works only while no other check has a name that begins with the tested
  // one.
  const rows = rowsFor({ choices: { [name]: answer }, isPickUp: true }).filter((row) => row.name.startsWith(name));
  expect(rows.map((row) => row.name)).toEqual([name, ...followers]);
  expect(rows.at(-1)?.rules?.required).toBe(photosRequired);
});

test('checks that both vehicles have pass through the form apart', () => {
  const stored = {
    carHandoverDetail: { spareTire: { whether: NO, annexList: ['a'], explain: '漏气' } },
    trailerHandoverDetail: { spareTire: { whether: YES, annexList: [], number: '0' } },
  };
  const rows = rowsFor({ record: { ...record, ...stored } });
  // Stands for a form that nobody has touched: each field holds its initial value, or an empty
  // string if it has none.
  const values = Object.fromEntries(rows.map(({ name, initValue }) => [name, initValue ?? ''])) as HandoverValues;
  const body = bodyOf({ ...values, handoverContent: ['HEAD_HANGING'] });
  expect(body).toMatchObject({ ...stored, handoverIsNormal: NO });
  // The 27 tractor checks and 9 trailer checks are counted without pick-up checks, as bodyOf
  // passes isPickUp false.
  expect(Object.keys(body.carHandoverDetail ?? {})).toHaveLength(27);
  expect(Object.keys(body.trailerHandoverDetail ?? {})).toHaveLength(9);
});

test('unfinished uploads are left out, and the choice of recent vehicles is no fault', () => {
  // allCars holds a no but is not a check, so it must not make the handover abnormal.
  const values = { handoverContent: ['HEAD'], allCars: NO, cabPhotos: ['', 'a'], enginePhotos: '', tankPhotos: null };
  const body = bodyOf(values);
  expect(body).toMatchObject({
    handoverIsNormal: YES,
    carHandoverDetail: { cab: { annexList: ['a'] }, engine: { annexList: '' }, tank: { annexList: '' } },
  });
  expect(body).not.toHaveProperty('trailerHandoverDetail');
});
