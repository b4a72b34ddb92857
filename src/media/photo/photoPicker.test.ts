/*
 * Exercises both photo pickers against a simulated platform: the lock that allows one pick at a
 * time, the size limit, and the wait for a file to get content. A fresh rig for each test keeps
 * mocks and alerts apart, and `pass` moves the pending work and the time forward.
 */
import { files } from '@/platform/files';
import { pass, photo, type UploadRig, uploadRig } from '@/testing/uploadRig';
import { olderPhotoPicker, photoPicker } from './photoPicker';

let rig: UploadRig;
beforeEach(() => {
  rig = uploadRig();
});

test('one pick runs at a time, and every way of ending it frees the next', async () => {
  const onPicked = jest.fn();
  // Cancel, a pick from the library, dismissal and a camera error each leave `showImagePicker` by
  // a different path, and its `finally` has to release the lock on all of them.
  const endings = [
    () => rig.chooseInAlert('取消'),
    () => rig.chooseInAlert('图片库'),
    () => rig.lastAlert()?.onDismiss?.(),
    () => rig.camera.mockRejectedValueOnce(new Error('相机被占用')) && rig.chooseInAlert('拍照'),
  ];
  for (const end of endings) {
    rig.alert.mockClear();
    const pick = photoPicker.showImagePicker({}, onPicked);
    // This second call meets the lock and returns at once; without the lock it would wait here for
    // a choice that nobody makes.
    await photoPicker.showImagePicker({}, onPicked);
    await pass();
    expect(rig.alert).toHaveBeenCalledTimes(1);
    await end();
    await pick;
  }
  expect(rig.lastAlert()).toMatchObject({ title: '选择照片发生错误', message: '相机被占用' });
  expect(onPicked).not.toHaveBeenCalled();
});

test('a photo over the size limit drops the whole pick, but only itself in the older picker', async () => {
  const sized = (fileSize: number) => ({ ...photo(`p${fileSize}`), fileSize });
  // The limit of 130 KB is 133,120 bytes, so the first photo just fits and the second is one byte
  // over.
  rig.album.mockResolvedValue([sized(133_120), sized(133_121), sized(1), sized(2)]);
  const options = { singleFileMaxSize: 130, selectionLimit: 3, maxWidth: 640 };

  expect(await photoPicker.upLoadLibraryImage(options)).toBeUndefined();
  expect(rig.lastAlert()?.title).toBe('上传图片过大，请压缩后重新上传!');
  // The caller's width replaces the default of 1000, while the untouched height and quality keep
  // theirs.
  expect(rig.album.mock.lastCall?.[0]).toMatchObject({ quality: 0.7, maxWidth: 640, maxHeight: 1000 });
  // The selection limit cuts the list to three before sizes are checked, so the fourth photo does
  // not move up when the second is skipped.
  const requests = await olderPhotoPicker.upLoadLibraryImage(options);
  expect(requests?.map(({ file }) => file.name)).toEqual(['p133120.jpg', 'p1.jpg']);
});

test('a file that never gets content is handed over after two seconds', async () => {
  // The first size check fails and later ones report an empty file, so only the passing of time
  // can end the wait.
  jest.mocked(files.size).mockRejectedValueOnce(new Error('missing')).mockResolvedValue(0);
  const onPicked = jest.fn();
  void photoPicker.showImagePicker({ onlyCamera: true }, onPicked);
  await pass(1999);
  expect(onPicked).not.toHaveBeenCalled();
  await pass(1);
  expect(onPicked).toHaveBeenCalledWith([expect.anything()], 'camera');
});
