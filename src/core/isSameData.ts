import { isValidElement } from 'react';
import { isObject } from './json';

/** A record literal: not a list, a date, a pattern or an element. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  isObject(value) && !(value instanceof RegExp) && !isValidElement(value);

/** Lists, records and dates by content; functions and elements by identity. */
export function isSameData(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (a instanceof Date && b instanceof Date) return a.getTime() === b.getTime();
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => isSameData(item, b[index]));
  }
  if (!isRecord(a) || !isRecord(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => key in b && isSameData(a[key], b[key]));
}
