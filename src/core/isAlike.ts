import { isRecord } from './isSameData';

const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/**
 * Whether the server's copy has the content of what was sent. It may send a number as a text or the reverse, and leave
 * empty values out.
 */
export function isAlike(a: unknown, b: unknown): boolean {
  if (isEmpty(a) || isEmpty(b)) return isEmpty(a) && isEmpty(b);
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => isAlike(item, b[index]));
  }
  if (isRecord(a) && isRecord(b)) return holds(a, b) && holds(b, a);
  return typeof a === 'number' || typeof b === 'number' ? Number(a) === Number(b) : String(a) === String(b);
}

/** Whether a record has all the entries, whatever else it has. */
export const holds = (record: object | null | undefined, entries: object) =>
  Object.entries(entries).every(([name, value]) => isAlike((record as Record<string, unknown> | null)?.[name], value));
