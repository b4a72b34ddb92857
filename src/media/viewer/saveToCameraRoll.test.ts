/*
 * Checks saving a photo from `savePhoto` down to the native gallery call, with downloads, access
 * and the clock replaced by mocks. The cases cover how extension and type follow from the address,
 * which message the user gets, and that a downloaded copy is removed afterwards. The call counts
 * rely on mock calls being cleared between tests while the default results set here stay.
 */
import { Alert, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { files } from '@/platform/files';
import { gallery } from '@/platform/gallery';
import { savePhoto } from './saveToCameraRoll';

// The frozen clock makes the generated names predictable: `qel-image-1000` and the extension.
jest.useFakeTimers({ now: 1000 });
const alert = jest.spyOn(Alert, 'alert');
const copy = jest.mocked(BlobUtil.MediaCollection.copyToMediaStore);
const version = jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33);
const download = jest.spyOn(files, 'download').mockResolvedValue('file:///cache/copy');
/**
 * Removal fails throughout, which shows that a failed clean-up does not turn a finished save into
 * an error.
 */
const remove = jest.spyOn(files, 'remove').mockRejectedValue(new Error('busy'));
const access = jest.spyOn(gallery, 'requestWriteAccess').mockResolvedValue(true);

test.each([
  ['https://files.example/view/7?viewType=2', 'jpg', 'image/jpeg', '/cache/copy', 1],
  ['HTTP://files.example/a.PNG?v=1', 'png', 'image/png', '/cache/copy', 1],
  ['/data/a.webp', 'webp', 'image/webp', '/data/a.webp', 0],
])('%s is saved as %s', async (uri, extension, mimeType, path, downloads) => {
  await savePhoto({ uri });
  expect(copy).toHaveBeenCalledWith(
    { name: `qel-image-1000.${extension}`, mimeType, parentFolder: 'QEL' },
    'Image',
    path,
  );
  expect(download).toHaveBeenCalledTimes(downloads);
  expect(remove).toHaveBeenCalledTimes(downloads);
  expect(alert.mock.lastCall?.[0]).toBe('已保存到系统相册');
});

test('each failure is told, and leaves no download behind', async () => {
  const uri = 'https://files.example/7';
  access.mockResolvedValueOnce(false);
  await savePhoto({ uri });
  await savePhoto({ uri: '' });
  copy.mockRejectedValueOnce(new Error('disk full'));
  await savePhoto({ uri });
  // The text may arrive as title or as body of the alert, so whichever holds it is taken.
  expect(alert.mock.calls.map(([title, body]) => body || title)).toEqual([
    '未授予存储权限，无法保存到相册',
    '保存失败！\n图片地址无效',
    '保存失败！\ndisk full',
  ]);
  // The refused and the empty attempt end before downloading, so the one removal belongs to the
  // copy that the gallery rejected.
  expect(remove).toHaveBeenCalledTimes(1);
});

test('before Android 10 the folder is named as a path, and the gallery is told of the new file', async () => {
  version.mockReturnValue(28);
  copy.mockResolvedValueOnce('file:///sdcard/Pictures/QEL/a.png');
  await savePhoto({ uri: '/data/a.png' });
  expect(copy).toHaveBeenCalledWith(expect.objectContaining({ parentFolder: '/QEL' }), 'Image', '/data/a.png');
  expect(BlobUtil.fs.scanFile).toHaveBeenCalledWith([{ path: '/sdcard/Pictures/QEL/a.png', mime: 'image/png' }]);
});
