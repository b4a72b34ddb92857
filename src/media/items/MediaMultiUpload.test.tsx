/*
 * Drives the upload grid with presses, passing time and rigged answers, and checks what it sends,
 * reports and draws. Most tests show a grid, add files through the picker and answer the sends by
 * their index, counted from 0. Each test gets a new rig, and items reads the latest report of the
 * grid. The last test calls the record matching directly, without drawing.
 */
import { screen } from '@testing-library/react-native';
import { useState } from 'react';
import { LOST_CONNECTION, pass, photo, press, show, stored, type UploadRig, uploadRig } from '@/testing/uploadRig';
import { fileRecordsById, getRemoteItemPatch } from './fileMetadata';
import { MediaMultiUpload, type MediaMultiUploadProps } from './MediaMultiUpload';
import type { MediaItem } from './mediaItem';

jest.mock('@/platform/video/Video', () => ({ Video: () => null }));
jest.mock('@/platform/videoThumbnail', () => ({ createVideoThumbnail: async () => '/thumb.jpg' }));

let rig: UploadRig;
beforeEach(() => {
  rig = uploadRig();
});

const onChange = jest.fn();
const onItemsChange = jest.fn<void, [readonly MediaItem[]]>();
const items = () => onItemsChange.mock.lastCall?.[0];
/**
 * Gives 0 for a missing button instead of throwing, so absence can be checked too.
 */
const count = (name: string) => screen.queryAllByRole('button', { name }).length;
const grid = (props: MediaMultiUploadProps) => (
  <MediaMultiUpload mediaType="image" cameraOnly onChange={onChange} onItemsChange={onItemsChange} {...props} />
);

/**
 * Feeds the reported ids back as the value, as a real form would, which puts the echo check of
 * MediaList to work.
 */
function Holder() {
  const [value, setValue] = useState(['A']);
  return grid({ value, onChange: setValue });
}

async function add() {
  await press('添加');
  // Leaves time for the animation frame after which the uploads start.
  await pass(20);
}

test('a lost connection is tried twice, 600 ms apart, and shows 600 ms later', async () => {
  show(grid({}));
  await add();
  await rig.answer(0, LOST_CONNECTION);
  await pass(600);
  await rig.answer(1, LOST_CONNECTION);
  // One millisecond short of the pause after the last try, so the failure must not show yet.
  await pass(599);
  expect(count('重传')).toBe(0);
  await pass(1);
  expect(items()).toMatchObject([{ status: 'error', errorMessage: LOST_CONNECTION.message }]);

  await press('重传');
  await rig.answer(2, stored('error-7'));
  // An answer with this id counts as a failure: the item keeps an empty id and gets the default
  // text.
  expect(items()).toMatchObject([{ id: '', errorMessage: '上传失败' }]);
  // The list of ids stayed empty throughout, so there was nothing to report.
  expect(onChange).not.toHaveBeenCalled();
  expect(rig.alert).not.toHaveBeenCalled();
});

test('a stop during the watermark look-up ends the item at once, and nothing is sent', async () => {
  const findPlace = rig.holdLocation();
  rig.locate.mockResolvedValueOnce(undefined);
  show(grid({ enableWatermark: true }));
  await add();
  await press('点击停止');
  expect(items()).toMatchObject([{ status: 'error', errorMessage: '上传已停止，可重传' }]);
  // The look-up finishes only after the stop, to show that its late result starts no send.
  await findPlace();
  expect(rig.sends).toEqual([]);
});

test('the album fills only the room left, unmarked, and a file too large is not sent', async () => {
  // One byte over the limit; exactly 50 MB would pass.
  const video = { uri: 'file:///v.mp4', fileSize: 50 * 1024 * 1024 + 1 };
  rig.album.mockResolvedValue([video, photo('a'), photo('b')]);
  // A takes one of three places, which leaves room for the video and photo a; photo b is dropped.
  // Album photos go the plain way even with the watermark on.
  show(grid({ value: ['A'], maxCount: 3, cameraOnly: false, allowCamera: false, enableWatermark: true }));
  await add();
  expect(rig.sends).toMatchObject([{ path: 'plain', fields: [['file', 'a.jpg']] }]);
  expect(rig.lastAlert()).toMatchObject({
    title: '视频上传失败',
    message: '上传文件不能超过50MB\n最大支持上传50MB视频',
  });
});

test('removing the only uploaded item keeps the one that is uploading', async () => {
  show(<Holder />);
  await add();
  // Removing A reports an empty list, which Holder hands back. Were it not known as an echo, it
  // would drop the running upload, as the next test shows for an emptied value.
  await press('删除');
  await rig.answer(0, stored('B'));
  expect(items()).toMatchObject([{ id: 'B' }]);
});

test('a value that takes an id away keeps a running upload; an emptied one drops it', async () => {
  show(grid({ value: ['A', 'B'] }));
  await add();
  screen.rerender(grid({ value: ['A'] }));
  expect([count('查看'), count('点击停止')]).toEqual([1, 1]);

  screen.rerender(grid({ value: [] }));
  await rig.answer(0, stored('C'));
  expect([count('查看'), count('点击停止')]).toEqual([0, 0]);
  expect(onChange).not.toHaveBeenCalled();
});

test('stored ids are looked up in one request, and a missing record takes no other file’s', async () => {
  rig.lookUp.mockResolvedValue({ code: 1, data: [{ id: 'B', contentType: 'video/mp4', videoDuration: 75 }] });
  show(grid({ value: ['A', 'B'], mediaType: 'mixed', disabled: true }));
  await pass();
  expect(rig.lookUp.mock.calls).toEqual([[['A', 'B']]]);
  // The only record stands first but names B, so A gets no data and is merely marked as looked up.
  expect(items()).toMatchObject([{ kind: 'image', remoteMetaResolved: true }, { kind: 'video' }]);
  expect(screen.getByText('01:15')).toBeOnTheScreen();
});

test('a record that names no asked id goes by its position', () => {
  // The second record names no id, so position 1 gives it to B. Its name has no extension, so the
  // suffix decides the type.
  const record = fileRecordsById([{ id: 'A' }, { originName: 'clip', suffix: '.MOV' }], ['A', 'B']).get('B');
  expect(record && getRemoteItemPatch(record, 'B')).toMatchObject({ kind: 'video', mimeType: 'video/quicktime' });
});
