/*
 * Holds the enum keys of a handover and the small tests and merges built on them. The helpers
 * accept an absent record or content list, so callers need no check of their own.
 */
import type { EnumRecord } from '@/core/enums';
import type { HandoverBody, HandoverRecord } from './types';

export const CONTENT_ENUM_CODE = '66000';
export const CONTENT_KEY = { HEAD: 66001, HEAD_HANGING: 66003 } as const;
export const TYPE_KEY = { PICK_CAR: 66401, QUIT: 66402 } as const;
const STATUS_KEY = { filling: 66102, submitted: 66103, locked: 66104, finished: 66105 } as const;

type Held = HandoverRecord | null | undefined;

/**
 * An absent record or status gives false for every name, so a negated call is true for it.
 */
export const hasStatus = (record: Held, status: keyof typeof STATUS_KEY) =>
  record?.handoverStatus?.key === STATUS_KEY[status];

/**
 * Both ids are compared as text, so a numeric 7 matches "7".
 */
export const hasId = (record: Held, carHandoverId: string) =>
  record != null && String(record.carHandoverId) === String(carHandoverId);

/** The record as it stands after a save. `contents` turns the saved content's name back into its enum record. */
export function withSavedEntries(
  record: HandoverRecord,
  { handoverType, handoverPromise, handoverIsNormal, handoverContent, ...entries }: HandoverBody,
  contents: readonly EnumRecord[] = [],
): HandoverRecord {
  // The enum fields are taken out of the entries because the body carries names where the record
  // holds enum records. An unmatched content name keeps the record's old content.
  const content = contents.find(({ name }) => name === handoverContent);
  return { ...record, ...entries, handoverContent: content ?? record.handoverContent };
}
