import { serverTimeOf } from '../http/serverClock';
import { isSameData } from '../isSameData';

interface Carrier {
  entries: unknown;
  /** Other entries have taken it to the server too. */
  isShared?: boolean;
}

/** The files that were uploaded since the app started, each with the entries that have taken it to the server first. */
const carriers = new Map<string, Carrier | undefined>();

export const noteUploaded = (fileId: string) => void carriers.set(fileId, undefined);

/** All that a value holds, at any depth, as texts. */
function textsIn(value: unknown): string[] {
  if (typeof value === 'object' && value !== null) return Object.values(value).flatMap(textsIn);
  return String(value ?? '').split(',');
}

/** Takes along the files in `body`. Gives those that no other entries have taken: wherever they show, these have arrived. */
export function takeFiles(body: unknown, entries: unknown) {
  return textsIn(body).filter((text) => {
    if (!carriers.has(text)) return false;
    const carrier = carriers.get(text) ?? { entries };
    carriers.set(text, carrier);
    carrier.isShared ||= !isSameData(carrier.entries, entries);
    return !carrier.isShared;
  });
}

const DATE_TIME = /^\d{4}-\d\d-\d\d \d\d:\d\d/;
const HOUR_MS = 3_600_000;

/** Forms fill in the time of now by themselves, or its minutes. */
const isSameEntry = (a: string, b = '') =>
  a === b || (DATE_TIME.test(a) && Math.abs(serverTimeOf(a) - serverTimeOf(b)) < HOUR_MS);

/** Whether it may be the same that he has filled in anew, with its photos taken anew. */
export function isSameAnew(a: unknown, b: unknown) {
  const typedIn = (entries: unknown) => textsIn(entries).filter((text) => text && !carriers.has(text));
  const [before, now] = [typedIn(a), typedIn(b)];
  return before.length === now.length && before.every((text, index) => isSameEntry(text, now[index]));
}

/** For a body that has arrived. Wherever its files show, they tell nothing of a later call. */
export function forgetFiles(body: unknown) {
  for (const text of textsIn(body)) carriers.delete(text);
}

/** Undefined once others have taken all these files too, such as an automatic save. */
export function holdsFileOf(record: unknown, fileIds: readonly string[]) {
  const own = fileIds.filter((id) => !carriers.get(id)?.isShared);
  const texts = new Set(textsIn(record));
  return own.length > 0 ? own.some((id) => texts.has(id)) : undefined;
}
