/*
 * Checks the multipart body that a phone would send, built by `toFormData` and encoded by Expo's
 * own code. Each case names the same picture by another kind of address, and all must give
 * identical bytes.
 */
import { File, Paths } from 'expo-file-system';
import { toFormData } from '@/media/upload/uploadRequest';

// Jest has Node's FormData. A phone has React Native's, which Expo patches and then encodes in its own `fetch`.
const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
const { normalizeBodyInitAsync } = jest.requireActual('expo/src/winter/fetch/RequestUtils');
// Has to be in place before a test calls `toFormData`, which would otherwise fill Node's class.
globalThis.FormData = installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default);

/**
 * These bytes are not valid UTF-8, so passing them through a string would change them.
 */
const JPEG = Buffer.from([0xff, 0xd8, 0x00, 0x0d, 0x0a, 0x80]);
const photo = new File(Paths.cache, 'photo.jpg');
beforeAll(() => photo.write(JPEG));

test.each([
  ['a file address', photo.uri],
  ['a bare path', photo.uri.replace('file://', '')],
  ['a data address', `data:image/jpeg;base64,${JPEG.toString('base64')}`],
])('%s is sent byte for byte, with its name, type and watermark', async (_, uri) => {
  const form = await toFormData({ file: { uri, name: 'photo.jpg', type: 'image/jpeg' }, markText: '沪DA1286 青浦' });
  const { body, overriddenHeaders } = await normalizeBodyInitAsync(form);

  // The boundary is known only once the body is encoded, so it is read from the header.
  const boundary = /^multipart\/form-data; boundary=(.+)$/.exec(
    new Map<string, string>(overriddenHeaders).get('Content-Type') ?? '',
  )?.[1];
  const heading = (name: string) => `--${boundary}\r\ncontent-disposition: form-data; name="${name}"`;
  const sent = Buffer.from(body);
  const filePart = `${heading('file')}; filename="photo.jpg"\r\ncontent-type: image/jpeg\r\n\r\n`;
  // Compared as bytes; the heading's length in characters serves as its length in bytes because it
  // is plain ASCII.
  expect(sent.subarray(0, filePart.length + JPEG.length)).toEqual(Buffer.concat([Buffer.from(filePart), JPEG]));
  expect(sent.toString()).toContain(`${heading('text')}\r\n\r\n沪DA1286 青浦\r\n--${boundary}--\r\n`);
});
