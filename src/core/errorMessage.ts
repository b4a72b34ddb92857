import { TIMED_OUT } from '@/platform/timeLimit';

export const NETWORK_FAILURE = '网络请求失败，请检查网络后重试';
export const NO_ANSWER = '服务异常，请检查网络或稍后重试';
export const CANCELLED = '操作已取消';

const TRANSLATIONS: readonly [pattern: RegExp, text: string][] = [
  // Android words a dropped connection "Software caused connection abort".
  [/network request failed|connection abort/i, NETWORK_FAILURE],
  [/timeout|timed out/i, TIMED_OUT],
  [/abort/i, CANCELLED],
  // How the browser words a lost connection, and Android every failure, the two above included.
  [/failed to fetch|fetch failed/i, NETWORK_FAILURE],
  [/permission/i, '权限不足，请检查系统授权后重试'],
  [/upload/i, '上传失败，请稍后重试'],
];

/** Chinese messages pass through, known English failures are translated, and all else gives the fallback. */
export function formatUserErrorMessage(message: unknown, fallback = '操作失败，请稍后重试'): string {
  const text = message ? String(message).trim() : '';
  if (/[\u4e00-\u9fff]/.test(text)) return text;
  return TRANSLATIONS.find(([pattern]) => pattern.test(text))?.[1] ?? fallback;
}

/** The message of whatever was thrown. */
export function messageOf(error: unknown): string {
  if (typeof error === 'object' && error !== null && 'message' in error && error.message) return String(error.message);
  return String(error);
}
