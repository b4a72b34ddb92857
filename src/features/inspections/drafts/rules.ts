import type { InspectionKind } from '../kinds';
import type { DraftRow, InspectionDraft, InspectionId, RecordRow } from '../types';

/** A batch takes all drafts, so an inspection of the user's that is no older than the last of them came from it. */
export const hasTaken = (drafts: readonly DraftRow[], own: readonly RecordRow[]) =>
  own.some(({ createTime: taken }) => taken && drafts.every(({ createTime }) => createTime && createTime <= taken));

/** Whether a draft of the same object has come in since only the known ones were there. Undefined if those are not known. */
export function isSaved(
  kind: InspectionKind,
  { contentRange }: InspectionDraft,
  known: readonly InspectionId[] | undefined,
  drafts: readonly DraftRow[],
) {
  const { title } = kind.describeDraft(contentRange[kind.dataType] ?? {});
  const same = drafts.filter((draft) => kind.describeDraft(draft).title === title);
  return same.length > 0 && known && same.some(({ checkId }) => !known.includes(checkId));
}
