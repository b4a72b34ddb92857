/*
 * Runs the picker against fakes: the system's camera and album answer with prepared assets, and
 * the image manipulator only tracks sizes, saves and releases. The first test follows one photo
 * through the gallery, the scaling and the deletion of its source. The second sends a video and
 * then a cancel through the album.
 */
import * as system from 'expo-image-picker';
import { files } from './files';
import { gallery } from './gallery';
import { imagePicker } from './imagePicker';

/**
 * Jest lifts the mock factories above the imports and lets them name outer variables only if these
 * begin with `mock`.
 */
const mockSave = jest.fn();
const mockRelease = jest.fn();
// The real enums have to stay, since the picker reads camera and quality values from them; only
// the two launchers are replaced.
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('expo-image-manipulator', () => {
  function manipulate() {
    // Follows `resize`, so the first render reports the full size and a render after it the scaled
    // one.
    let size: object = { width: 3000, height: 4000 };
    return {
      release: mockRelease,
      resize(to: object) {
        size = to;
      },
      renderAsync: async () => ({
        ...size,
        release: mockRelease,
        saveAsync: async (how: object) => mockSave(size, how),
      }),
    };
  }
  return { SaveFormat: { JPEG: 'jpeg' }, ImageManipulator: { manipulate } };
});

const size = { width: 3000, height: 4000 };

test('a camera photo is scaled and compressed, and its full-size copy deleted, even when the gallery refuses its copy', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(files, 'size').mockResolvedValue(900);
  jest.spyOn(gallery, 'requestWriteAccess').mockResolvedValue(true);
  const remove = jest.spyOn(files, 'remove').mockResolvedValue();
  const addImage = jest.spyOn(gallery, 'addImage').mockRejectedValue(new Error('disk full'));
  mockSave.mockReturnValue({ uri: 'file:///small.jpg' });
  jest.mocked(system.launchCameraAsync).mockResolvedValue({
    canceled: false,
    assets: [{ ...size, uri: 'file:///big.jpeg', type: 'image', fileName: 'big.jpeg', fileSize: 5e6 }],
  });

  const assets = await imagePicker.openCamera({ quality: 0.7, maxWidth: 1000, maxHeight: 1000, saveToPhotos: true });
  // The height is the tighter bound: 1000 / 4000 = 0.25, and 0.25 * 3000 gives the width of 750.
  expect(mockSave).toHaveBeenCalledWith({ width: 750, height: 1000 }, { format: 'jpeg', compress: 0.7 });
  // Once each for the context, the full-size bitmap and the scaled bitmap.
  expect(mockRelease).toHaveBeenCalledTimes(3);
  expect(addImage).toHaveBeenCalledWith('file:///big.jpeg', expect.anything());
  expect(remove.mock.calls).toEqual([['file:///big.jpeg']]);
  expect(assets).toEqual([{ uri: 'file:///small.jpg', fileName: 'big.jpg', type: 'image/jpeg', fileSize: 900 }]);
});

test('a video is left as it is, with its length in whole seconds; a cancel gives nothing', async () => {
  jest
    .mocked(system.launchImageLibraryAsync)
    .mockResolvedValueOnce({
      canceled: false,
      assets: [{ ...size, uri: 'file:///v.mp4', mimeType: 'video/mp4', duration: 60_120 }],
    })
    .mockResolvedValueOnce({ canceled: true, assets: null });

  // 60,120 ms are 60.12 s, rounded down to 60. The uri stays the same although a quality is asked
  // for.
  expect(await imagePicker.openAlbum({ mediaType: 'mixed', quality: 0.7 })).toMatchObject([
    { uri: 'file:///v.mp4', duration: 60 },
  ]);
  expect(await imagePicker.openAlbum({})).toEqual([]);
});
