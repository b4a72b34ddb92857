/*
 * Tests the two steps of a scan: deciphering a code, then checking its age and site. The codes are
 * enciphered with Node's own AES, so the reader is held against a separate implementation.
 */
import { createCipheriv } from 'node:crypto';
import { checkSiteCode, readSiteCode } from './siteCode';

const KEY = 'sixteen-letters!';

/**
 * The key doubles as the initialisation vector, as it does in the reader. Padding turns even an
 * empty text into one block of 32 hex digits, so that case really gets deciphered.
 */
function encipher(plain: string | Uint8Array, key = KEY) {
  const cipher = createCipheriv('aes-128-cbc', key, key);
  return Buffer.concat([cipher.update(plain), cipher.final()]).toString('hex');
}

test.each([
  ['a site code', encipher('{"siteName":"上海"}').toUpperCase(), { payload: { siteName: '上海' } }],
  ['some other code', 'https://example.com', { refusal: '非分拨场所码，请重试' }],
  ['an empty text', encipher(''), { refusal: '非分拨场所码，请重试' }],
  ['another key', encipher('{}', 'some-other-key!!'), { refusal: '非分拨场所码解析失败，请重试' }],
  ['bytes that are no text', encipher(Uint8Array.of(0xff, 0xfe)), { refusal: '非分拨场所码解析失败，请重试' }],
  ['a text that is no JSON', encipher('上海'), { refusal: '扫码失败，请重试' }],
])('reads %s', (_, code, result) => {
  expect(readSiteCode(code, KEY)).toEqual(result);
});

const NOW = '2026-06-15 10:00:07';
/**
 * Built from local parts, as written times are read in the local zone; month 5 is June.
 */
const now = new Date(2026, 5, 15, 10, 0, 7).getTime();

// The first code is exactly 7000 ms old and still passes, while 7001 ms is too old. The third
// shows that 13 digits in a text are read as milliseconds.
test.each([
  ['上海', '2026-06-15 10:00:00', now, { scannedAt: NOW }],
  ['上海', now - 7001, NOW, { refusal: '二维码已过期' }],
  ['上海', String(now + 60_000), String(now), { scannedAt: NOW }],
  ['苏州', now, now, { refusal: '打卡站点不匹配' }],
  ['上海', undefined, now, { refusal: '扫码失败，请重试' }],
  ['上海', 'soon', now, { refusal: '扫码失败，请重试' }],
  ['上海', now, 'later', { refusal: '扫码失败，请重试' }],
])('a code of %s made at %s, checked at %s', (siteName, createTime, serverTime, result) => {
  expect(checkSiteCode({ siteName, createTime }, serverTime, '上海')).toEqual(result);
});
