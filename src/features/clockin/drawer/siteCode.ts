import { cbc } from '@noble/ciphers/aes.js';
import { hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import dayjs from 'dayjs';
import { formatTime } from '@/core/helpers/time';
import { isObject, parseJson } from '@/core/json';

const MAX_AGE_MS = 7000;
const BLOCK_BYTES = 16;

export const SCAN_FAILED = '扫码失败，请重试';

export interface SiteQrPayload {
  siteName?: unknown;
  createTime?: unknown;
}

type Refusal = { refusal: string };

/** The plain text of a site's code; empty when the code holds no cipher text. Throws when the result is not text. */
export function dencrypt(code: string, secret: string) {
  const hex = code.trim();
  if (!/^[\da-f]+$/i.test(hex) || hex.length % (2 * BLOCK_BYTES) !== 0) return '';
  const key = utf8ToBytes(secret);
  const bytes = cbc(key, key).decrypt(hexToBytes(hex));
  // Unlike a TextDecoder, this refuses broken UTF-8 on every engine.
  return decodeURIComponent(Array.from(bytes, (byte) => `%${byte.toString(16).padStart(2, '0')}`).join(''));
}

export function readSiteCode(code: string, secret: string): { payload: SiteQrPayload } | Refusal {
  let text: string;
  try {
    text = dencrypt(code, secret);
  } catch {
    return { refusal: '非分拨场所码解析失败，请重试' };
  }
  if (!text) return { refusal: '非分拨场所码，请重试' };
  const payload = parseJson(text);
  return isObject(payload) ? { payload } : { refusal: SCAN_FAILED };
}

/** Milliseconds since 1970, as a number or a text, or a written date and time. NaN for anything else. */
function instantOf(time: unknown) {
  if (typeof time === 'number') return time;
  if (typeof time !== 'string') return Number.NaN;
  return /^\d{13}$/.test(time) ? Number(time) : dayjs(time).valueOf();
}

/** Accepts a fresh code of the right site, and gives the server's time as the time of the punch. */
export function checkSiteCode(
  { siteName, createTime }: SiteQrPayload,
  serverTime: unknown,
  expectedSite: string | undefined,
): { scannedAt: string } | Refusal {
  const now = instantOf(serverTime);
  const age = now - instantOf(createTime);
  const scannedAt = formatTime(now);
  if (Number.isNaN(age) || !scannedAt) return { refusal: SCAN_FAILED };
  if (age > MAX_AGE_MS) return { refusal: '二维码已过期' };
  return expectedSite && siteName === expectedSite ? { scannedAt } : { refusal: '打卡站点不匹配' };
}
