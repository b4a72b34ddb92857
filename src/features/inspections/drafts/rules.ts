import type { InspectionKind } from '../kinds';
import type { DraftRow, InspectionDraft, RecordRow } from '../types';

/** A batch takes all drafts, so an inspection of the user's that is no older than the last of them came from it. */
export const hasTaken = (drafts: readonly DraftRow[], own: readonly RecordRow[]) =>
  own.some(({ createTime: taken }) => taken && drafts.every(({ createTime }) => createTime && createTime <= taken));

export const isOfSameObject = (kind: InspectionKind, row: DraftRow, { contentRange }: InspectionDraft) =>
  kind.describeDraft(row).title === kind.describeDraft(contentRange[kind.dataType] ?? {}).title;
