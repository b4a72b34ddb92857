/*
 * Checks when the app deletes its cached copies of picked files, by recording the names passed to
 * `files.remove` instead of deleting anything. Each test drives a real upload control through the
 * rig, which supplies the picked files and answers the sends by their position.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { files } from '@/platform/files';
import { LOST_CONNECTION, pass, photo, press, show, stored, type UploadRig, uploadRig } from '@/testing/uploadRig';
import { MediaMultiUpload } from '../items/MediaMultiUpload';
import { MultiUpload } from '../photo/MultiUpload';

// The fixed cover address lets the video test expect `cover.jpg` among the deleted files.
jest.mock('@/platform/videoThumbnail', () => ({ createVideoThumbnail: async () => 'file:///cover.jpg' }));

let rig: UploadRig;
let deleted: string[];
beforeEach(() => {
  rig = uploadRig();
  deleted = [];
  jest.spyOn(files, 'remove').mockImplementation(async (uri) => void deleted.push(uri.slice('file:///'.length)));
});

async function pickPhotos(...names: string[]) {
  rig.album.mockResolvedValue(names.map(photo));
  await press('添加照片');
  await rig.chooseInAlert('图片库');
}

test('a photo’s copy goes once it is stored or removed, or its form is left, and never before a retry', async () => {
  show(<MultiUpload maximum={4} />);
  await pickPhotos('a', 'b', 'c', 'd', 'tooMany');
  // Four places are free, so the fifth photo was picked in vain and its copy goes at once.
  expect(deleted).toEqual(['tooMany.jpg']);
  await rig.answer(0, stored('A'));
  // `splice(0)` empties the record as it reads it, so the next check sees only later deletions.
  expect(deleted.splice(0)).toEqual(['tooMany.jpg', 'a.jpg']);
  for (const position of [1, 2]) await rig.answer(position, { code: 500 });
  expect(deleted).toEqual([]);
  await press('重传');
  // The first four sends have positions 0 to 3, so the retry of `b` is number 4.
  await rig.answer(4, stored('B'));
  await press('删除', 2);
  expect(deleted.splice(0)).toEqual(['b.jpg', 'c.jpg']);
  // `d` has had no answer yet, so leaving the form is what ends the need for its copy.
  screen.unmount();
  await pass();
  expect(deleted).toEqual(['d.jpg']);
});

test('a photo that arrives only after its form was left is deleted', async () => {
  let arrive = (_: ReturnType<typeof photo>[]) => {};
  // The promise stays open until `arrive` is called, which puts the photo's arrival after the
  // unmount.
  rig.camera.mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  show(<MultiUpload onlyCamera />);
  await press('添加照片');
  screen.unmount();
  arrive([photo('late')]);
  await pass();
  expect(deleted).toEqual(['late.jpg']);
});

test('a video’s copy and cover stay for the preview until the video is removed', async () => {
  rig.album.mockResolvedValue([{ uri: 'file:///v.mp4', fileSize: 9, duration: 3 }]);
  show(<MediaMultiUpload mediaType="video" allowCamera={false} />);
  await press('添加');
  await pass(20);
  await rig.answer(0, LOST_CONNECTION);
  await pass(600);
  // No retry is pressed: the second send follows the lost connection by itself, and needs the same
  // copy again.
  await rig.answer(1, stored('V'));
  expect(deleted).toEqual([]);
  await press('删除');
  // Sorted, because the order in which the two files go does not matter.
  expect(deleted.sort()).toEqual(['cover.jpg', 'v.mp4']);
});

test('a photo that is stored while it is in the preview keeps its copy until that is closed', async () => {
  rig.album.mockResolvedValue(['a', 'b'].map(photo));
  show(<MediaMultiUpload mediaType="image" allowCamera={false} />);
  await press('添加');
  await pass(20);
  await rig.answer(0, stored('A'));
  await press('查看');
  await rig.answer(1, stored('B'));
  // `a` was stored before the preview opened, so its copy may go; `b` was stored during it and has
  // to wait.
  expect(deleted).toEqual(['a.jpg']);
  // `requestClose` is what the Android back button triggers on a modal.
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  await pass();
  expect(deleted).toEqual(['a.jpg', 'b.jpg']);
});
