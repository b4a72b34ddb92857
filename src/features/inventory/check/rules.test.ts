/*
 * Pins the rules of the inventory form: which numbers it accepts, which rows it shows, what the
 * submitted body holds, and which photos follow the form to another vehicle's task.
 */
import type { InventoryTask } from '../types';
import { photosAfterMove } from './heldPhotos';
import { buildCheckBody, type Submission, shownFields, validateKilometres, validateSpareTyres } from './rules';

const named = (name: string, key = 0) => ({ key, name, value: name });
const rigid: InventoryTask = { carKind: named('CAR_KIND1'), inventoryType: named('HANGING', 46302) };

/**
 * The given fields are spread last, so a case names only what it is about.
 */
const submission = (fields: Partial<Submission>): Submission => ({
  id: 1,
  queryInfo: {},
  uploadResult: {},
  inventoryImgRange: {},
  inventoryAddress: '青浦',
  ...fields,
});

// The limit itself is allowed. "2000000.5" gets the message about the limit, although it is not
// whole either, so the limit is tested first.
test.each([
  ['2000000', undefined],
  ['2000000.5', '请输入2000000以下正整数'],
  ['0', '请输入大于0正整数'],
  ['12.5', '请输入大于0正整数'],
  ['12km', '请输入大于0正整数'],
])('odometer %j', (text, message) => expect(validateKilometres(text)).toBe(message));

test('spare tyres are a whole number from 0 to 10', () => {
  // Keeps the texts that draw no message; "1.0" is refused for its notation, though its value is
  // whole.
  const accepted = ['0', '10', '11', '-1', '1.0', ' ', 'x'].filter((text) => !validateSpareTyres(text));
  expect(accepted).toEqual(['0', '10']);
});

test('only one spare-tyre row ever shows', () => {
  expect(shownFields(rigid, false)).toMatchObject({ spareTyreInput: true, spareTyreRadio: false, hubs: true });
});

// The submitted plate is "沪A1" in each case. A plate read from the photo decides, with
// carChangeAfter ahead of number. An empty record, from a failed reading, gives no even when the
// scanned plate matches. With null data the answer is yes only if nothing was scanned.
test.each([
  [{ number: '沪A1' }, '沪A1', 'WHETHER_YES'],
  [{ number: '沪B2' }, undefined, 'WHETHER_NO'],
  [{ carChangeAfter: '沪A1', number: '沪B2' }, undefined, 'WHETHER_YES'],
  [{}, '沪A1', 'WHETHER_NO'],
  [null, undefined, 'WHETHER_YES'],
  [null, '沪A1', 'WHETHER_NO'],
])('plate photo read as %j, scanned %s: %s', (data, scannedPlate, expected) => {
  const body = buildCheckBody({ carTrailerId: '沪A1' }, submission({ uploadResult: { data }, scannedPlate }));
  expect(body.isSameCar).toBe(expected);
});

test('a trailer plate sends no odometer, a rigid truck no hubs', () => {
  const values = { carTrailerId: '沪A1挂', meterKilometers: '9', hubNum: 1, headSpareKey: '' };
  // The round trip through JSON leaves what would be sent: undefined fields disappear, while null
  // stays.
  expect(JSON.parse(JSON.stringify(buildCheckBody(values, submission({ queryInfo: rigid }))))).toEqual({
    id: 1,
    carTrailerId: '沪A1挂',
    inventoryAddress: '青浦',
    inventoryImgRange: {},
    isSameCar: 'WHETHER_YES',
    whetherSimplify: null,
  });
});

test("another vehicle's task brings its own photos; only those just taken come along", () => {
  const previous = { inventoryImgRange: { spareTire: ['old1', 'old2'], carPlatePhoto: ['oldPlate'] } };
  const held = {
    photoList: [],
    uploadResult: { imgId: 'oldPlate' },
    inventoryImgRange: { spareTire: ['old1', 'taken'], carPlatePhoto: ['oldPlate'] },
  };
  // "taken" is the only id the previous task did not store. It takes the first place and pushes
  // out "next1", while "next2" keeps the second. "oldPlate" was stored before, so both the photo
  // and its reading stay behind.
  expect(photosAfterMove(held, previous, { inventoryImgRange: { spareTire: ['next1', 'next2'] } })).toEqual({
    inventoryImgRange: { spareTire: ['taken', 'next2'] },
    photoList: ['taken', 'next2'],
    uploadResult: {},
  });
});
