/*
 * Checks how stored photos are matched to parts, when a change is worth an autosave, and what a
 * draft contains. The cases share two parts and build form values through `partFieldName`, so they
 * follow the field names that the form itself uses.
 */
import type { PartPhotoEntry } from '../types';
import { type LoadedTask, needsAutosave, partFieldName, type ReportValues, saveBody, storedEntries } from './rules';

/**
 * The dot would be read as a path, so the field is called "机油 1_5L-7". The hyphen in the next name
 * stays: "油-水分离器-8".
 */
const oil = { maintainDetailId: 7, partName: '机油 1.5L' };
const filter = { maintainDetailId: 8, partName: '油-水分离器' };

const taskWith = (afterAttach?: PartPhotoEntry[]): LoadedTask => ({
  carMaintainId: 1,
  maintainDetailList: [oil, filter],
  attachInfo: { afterAttach },
});

const entered = (oilPhotos: string[] | '', filterPhotos: string[] | ''): ReportValues => ({
  [partFieldName(oil)]: oilPhotos,
  [partFieldName(filter)]: filterPhotos,
  timerAttach: ['odometer'],
});

/**
 * The order is the reverse of the parts', and the ids are texts where the parts have numbers.
 * Matching by position would give each part the other's photos.
 */
const reordered = [
  { id: '8', pic: ['f'] },
  { id: '7', pic: ['o'] },
];

test.each<[string, PartPhotoEntry[], unknown[]]>([
  ['by id', reordered, [['o'], ['f']]],
  ['by id, when only one matches', [{ id: '8', pic: ['f'] }], [undefined, ['f']]],
  ['by position, when none matches', [{ id: '1', pic: ['a'] }, { pic: ['b'] }], [['a'], ['b']]],
])('stored photos find their parts %s', (_, stored, photos) => {
  expect(storedEntries(taskWith(stored)).map((entry) => entry?.pic)).toEqual(photos);
});

// With nothing stored there is no entry to compare, hence false. An empty text in a list is an
// unfinished upload and is dropped, so `['o', '']` equals the stored `['o']`; a field emptied to
// `''` differs from it.
test.each<[string, PartPhotoEntry[] | undefined, ReportValues, boolean]>([
  ['first photos', undefined, entered(['o'], ''), false],
  ['odometer photos alone', reordered, entered(['o'], ['f']), false],
  ['an upload that is still running', reordered, entered(['o', ''], ['f']), false],
  ['a further photo', reordered, entered(['o', 'new'], ['f']), true],
  ['the removal of the last photo', reordered, entered('', ['f']), true],
])('autosave after %s', (_, stored, values, expected) => {
  expect(needsAutosave(taskWith(stored), values)).toBe(expected);
});

test('a draft keeps the names of its parts, and has neither unfinished photos nor a site', () => {
  expect(saveBody(taskWith(), entered(['o', ''], ['']))).toMatchObject({
    servicerZoneId: null,
    attachInfo: {
      afterAttach: [
        { name: '机油 1.5L', id: '7', pic: ['o'] },
        { name: '油-水分离器', id: '8', pic: '' },
      ],
    },
  });
});
