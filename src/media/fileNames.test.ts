/*
 * Tables of examples for the helpers that name, classify and describe media files, from local
 * addresses to the ids that are submitted. The photo and draft cases go through `toPhotoRequest`
 * and `createDraftItem`, so they check how the helpers work together.
 */
import { formatVideoDuration } from './fileKinds';
import { getUploadFilename, normalizeLocalFileUri } from './fileNames';
import { finishedFileIds } from './finishedFileIds';
import { createDraftItem } from './items/mediaItem';
import { toPhotoRequest } from './photo/photoRequest';

// Freezes the clock, so names built from the current time contain 1000.
jest.useFakeTimers({ now: 1000 });

test.each([
  ['', ''],
  ['/data/x.jpg', 'file:///data/x.jpg'],
  ['file:/data/x.jpg', 'file:///data/x.jpg'],
  ['file:///data/x.jpg', 'file:///data/x.jpg'],
  ['content://media/1', 'content://media/1'],
  ['blob:http://127.0.0.1/1', 'blob:http://127.0.0.1/1'],
])('the local address of "%s"', (path, uri) => expect(normalizeLocalFileUri(path)).toBe(uri));

// A query is cut off and a missing extension becomes `.jpg`. A trailing slash leaves no name at
// all, so prefix and time are used.
test.each([
  ['file:///a/b.png?x=1', 'b.png'],
  ['file:///a/b', 'b.jpg'],
  ['file:///a/', 'camera_modal_1000.jpg'],
])('the upload name of %s', (uri, name) => expect(getUploadFilename(uri, 'camera_modal')).toBe(name));

// Only the listed fields are compared. In the last case, the 2 in the name is the second argument
// of `toPhotoRequest`.
test.each([
  [{ uri: '/temp_1.jpg', fileName: 'IMG_1.jpeg' }, { name: 'IMG_1.jpeg.jpg' }],
  [{ uri: '/temp_1.jpg', fileName: 'IMG_1.jpg' }, { name: 'IMG_1.jpg' }],
  [{ uri: '/rn_image_picker_lib_temp_42.png' }, { name: 'temp_42.png', type: 'image/png' }],
  [{ uri: 'content://com.android.media/42' }, { name: 'image_1000_2.jpg' }],
])('a picked photo %j is sent as %j', (asset, file) => expect(toPhotoRequest(asset, 2).file).toMatchObject(file));

// The last two cases are the delicate ones: a length alone makes a video, named `.mp4` for want of
// anything better, and `.png` supplies an extension but no name to go before it.
test.each([
  [{ uri: '/a/x.MOV' }, { kind: 'video', name: 'x.mov', mimeType: 'video/quicktime' }],
  [
    { uri: 'content://m/7', type: 'video/3gpp' },
    { kind: 'video', name: '7.3gp' },
  ],
  [
    { uri: 'content://m/7', duration: 3 },
    { kind: 'video', name: '7.mp4', mimeType: 'video/mp4' },
  ],
  [
    { uri: 'content://m/7', fileName: '.png' },
    { kind: 'image', name: 'image_1000.png', mimeType: 'image/png' },
  ],
])('a picked file %j becomes %j', (asset, item) => expect(createDraftItem(asset)).toMatchObject(item));

test('video lengths are rounded and minutes are not capped', () => {
  expect([59.6, -3, undefined, 6075].map(formatVideoDuration)).toEqual(['01:00', '00:00', '00:00', '101:15']);
});

// A single id and a list give the same kind of result, and gaps vanish without disturbing the
// order.
test('unfinished uploads give no id', () => {
  expect([['a', '', null, 'b'], 'a', '', undefined].map(finishedFileIds)).toEqual([['a', 'b'], ['a'], [], []]);
});
