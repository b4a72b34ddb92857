import { copyText } from '@/platform/clipboard';
import { dial } from '@/platform/links';

const MOBILE = /^1(3\d|4[014-9]|5[0-35-9]|6[25-7]|7[0-8]|8\d|9[0-35-9])\d{8}$/;
/** An optional country part, the area code, the local number and an optional extension. */
const LANDLINE = /^([0+]\d{2,3}-)?0\d{2,3}-\d{7,8}(-\d{3,})?$/;

export const isMobliePhone = (value: unknown): boolean => MOBILE.test(String(value));

export const isHomeTelephone = (value: unknown): boolean => LANDLINE.test(String(value));

export function copy(text: string | null | undefined) {
  if (text) copyText(text).catch((error) => console.warn('Copying failed:', error));
}

/** Opens the dialer with the number filled in. On a device without one, nothing happens. */
export function phone(number: string | number): Promise<void> {
  return dial(String(number)).catch(() => undefined);
}
