/*
 * Checks the file helpers and the document picker that relies on them for a missing size. Only the
 * picker's dialog is replaced as a module; the tests write real entries through `expo-file-system`
 * and look at what is left of them.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';
import { pickDocument } from './documentPicker';
import { files } from './files';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

test('a download lands in the cache, also over an earlier copy, and is removed again', async () => {
  // The spy only records, so the download still runs and leaves a file to measure and remove.
  const download = jest.spyOn(File, 'downloadFileAsync');
  const headers = { 'x-auth': 'token' };
  const uri = await files.download('https://files.example/view/7', 'copy.jpg', headers);
  expect(uri).toBe(new File(Paths.cache, 'copy.jpg').uri);
  expect(download.mock.lastCall?.[2]).toMatchObject({ headers, idempotent: true });
  expect(await files.size(uri)).toBeGreaterThan(0);
  await files.remove(uri);
  expect(new File(uri).exists).toBe(false);
});

test('the user’s own file is never deleted, and what a former run has left goes at the start', async () => {
  // It lies outside the cache directory, so `remove` must leave it alone.
  const own = new File(Paths.document, 'own.jpg');
  own.write('1');
  await files.remove(own.uri);
  // One of the folder names that `removeLeftCopies` clears.
  const left = new Directory(Paths.cache, 'ImagePicker');
  left.create();
  files.removeLeftCopies();
  expect([own.exists, left.exists]).toEqual([true, false]);
});

test('a missing file has the size 0, where Android answers null', async () => {
  // The `size` getter sits one prototype above `File`, and a spy can only replace it on the object
  // that owns it.
  const size = jest.spyOn(Object.getPrototypeOf(File.prototype), 'size', 'get').mockReturnValue(null);
  expect(await files.size('file:///gone.jpg')).toBe(0);
  size.mockRestore();
});

test('a document gets the size and type that its provider withholds; a cancel gives nothing', async () => {
  const copy = new File(Paths.cache, 'picked.amr');
  copy.write('12345');
  // The first answer names neither size nor type, so the size 5 must come from the five characters
  // written above.
  jest
    .mocked(getDocumentAsync)
    .mockResolvedValueOnce({ canceled: false, assets: [{ uri: copy.uri, name: '录音.amr', lastModified: 0 }] })
    .mockResolvedValueOnce({ canceled: true, assets: null });

  expect(await pickDocument(['image', 'audio'])).toEqual({
    uri: copy.uri,
    name: '录音.amr',
    type: 'application/octet-stream',
    size: 5,
  });
  expect(getDocumentAsync).toHaveBeenCalledWith({ type: ['image/*', 'audio/*'] });
  expect(await pickDocument(['image'])).toBeUndefined();
});
