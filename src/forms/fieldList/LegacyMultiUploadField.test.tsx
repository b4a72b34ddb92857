/*
 * Checks what a multi-photo section submits through a whole `QuickForm`. `Screen` plays the part
 * of a model: ids reported by the section go into its state and come back as the descriptor's
 * stored values. The tests skip the picking of photos and call the upload control's callbacks
 * directly, then read the submitted values or the message on screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef, type Ref, useState } from 'react';
import { NewMultiUpload } from '@/media/photo/NewMultiUpload';
import type { PhotoSectionField } from '../FormFieldItem';
import { QuickForm, type QuickFormHandle } from '../QuickForm';
import { getUploadedAmount, getUploadedIdxArray, setUploadDoneState, type UploadedIdx } from '../uploadedIdx';

jest.mock('@/media/StoredImage');

/** A screen that keeps the section's ids in a slot map, as the real ones do in their models. */
function Screen({
  form,
  section,
  stored,
}: {
  form: Ref<QuickFormHandle>;
  section: Partial<PhotoSectionField>;
  stored: UploadedIdx;
}) {
  const [slots, setSlots] = useState(stored);
  // `section` is spread last, so that a case can replace any of these defaults, such as `limit`.
  const annex: PhotoSectionField = {
    name: 'annex',
    type: 'upload',
    mode: 'multi',
    limit: 3,
    rules: { required: '照片不能为空' },
    uploadedValues: getUploadedIdxArray(slots),
    uploadedAmount: getUploadedAmount(slots),
    onSourceUrlIdx: setUploadDoneState(({ key, value }) => setSlots((held) => ({ ...held, [key]: value }))),
    ...section,
  };
  return <QuickForm ref={form} data={[annex]} />;
}

/**
 * The empty `act` lets the work begun by mounting settle before a test goes on. The function
 * returned submits the form; it yields the values, or null when a rule refuses them.
 */
async function show(section: Partial<PhotoSectionField>, stored: UploadedIdx = {}) {
  const form = createRef<QuickFormHandle>();
  render(<Screen form={form} section={section} stored={stored} />);
  await act(async () => {});
  return () => act(async () => form.current?.getValues());
}

/**
 * Looked up anew at each call, because every render hands the control fresh props and callbacks.
 */
const control = () => screen.UNSAFE_getByType(NewMultiUpload).props;

/**
 * Reports as the control does, first the whole list and then each tile with its index. An empty
 * string is a tile whose upload has not finished.
 */
const reportTiles = (tiles: string[]) =>
  act(async () => {
    const { onChange, onSourceUrlIdx } = control();
    onChange(tiles);
    tiles.forEach(onSourceUrlIdx);
  });

// Each row holds the section's settings, the stored ids and the expected result. One id under a
// limit of 3 yields `annex0` and one empty slot after it; three ids fill the limit and leave no
// empty slot. One photo under a `minLimit` of 2 is refused. A limit of 0 submits no slots, as the
// list does not draw such a section.
test.each<[Partial<PhotoSectionField>, string[], object | null]>([
  [{}, [], null],
  [{}, ['a'], { annex0: 'a', annex1: '' }],
  [{}, ['a', 'b', 'c'], { annex0: 'a', annex1: 'b', annex2: 'c' }],
  [{ minLimit: 2 }, ['a'], null],
  [{ minLimit: 3 }, ['a', 'b', 'c'], { annex0: 'a', annex1: 'b', annex2: 'c' }],
  [{ limit: 0 }, [], {}],
])('%j with the stored photos %j submits %j', async (section, ids, values) => {
  // Spreading the array makes a slot map of it: `['a']` becomes `{ 0: 'a' }`.
  const submit = await show(section, { ...ids });
  expect(screen.queryByRole('alert')).toBeNull();
  expect(await submit()).toEqual(values);
});

// Only finished tiles fill the slots, so 'b' from the second tile first lands in `annex0`. Once
// 'a' is finished, 'b' moves on to `annex1`.
test('photos that finish out of order are neither lost nor doubled', async () => {
  const submit = await show({});
  await reportTiles(['', 'b', '']);
  expect(await submit()).toEqual({ annex0: 'b', annex1: '' });
  await reportTiles(['', 'b']);
  expect(control().value).toEqual(['b']);
  await reportTiles(['a', 'b']);
  expect(await submit()).toEqual({ annex0: 'a', annex1: 'b', annex2: '' });
});

test('deleting the last photo makes the section required again', async () => {
  const submit = await show({}, { 0: 'a' });
  await reportTiles([]);
  expect(control().value).toEqual([]);
  expect(await submit()).toBeNull();
  expect(screen.getByRole('alert')).toHaveTextContent('照片不能为空');
});

// No rule runs while the first upload is under way, but its slot stays empty, so submitting still
// fails on `required`.
test('a running first upload calls up no message, yet does not pass for a photo', async () => {
  const submit = await show({});
  await reportTiles(['']);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(await submit()).toBeNull();
});

// Both the heading and the upload control can print the tips; the section must hand them to just
// one.
test('a tip is printed once', async () => {
  await show({ title: '照片', tips: '需包含车牌' });
  expect(screen.getAllByText(/需包含车牌/)).toHaveLength(1);
});
