/** What an upload control holds: one file id or a list of them, with an empty text for each unfinished upload. */
export type UploadValue = string | null | undefined | readonly (string | null | undefined)[];

/** The ids that may be sent to the server, in display order. Every screen that submits uploads goes through this. */
export function finishedFileIds(value: UploadValue): string[] {
  return [value].flat().filter((id): id is string => Boolean(id));
}

export function isSameIdList(a: readonly unknown[], b: readonly unknown[]): boolean {
  return a.length === b.length && a.every((id, index) => String(id ?? '') === String(b[index] ?? ''));
}
