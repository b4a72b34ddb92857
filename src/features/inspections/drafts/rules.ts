import type { InspectionKind } from '../kinds';
import type { DraftRow, InspectionDraft, InspectionId, RecordRow } from '../types';

/** A batch takes all drafts, so an inspection of the user's that is no older than the last of them came from it. */
export const hasTaken = (drafts: readonly DraftRow[], own: readonly RecordRow[]) =>
  own.some(({ createTime: taken }) => taken && drafts.every(({ createTime }) => createTime && createTime <= taken));

/** Whether a draft of the same object has come in since only the known ones were there. */
export function isSaved(
  kind: InspectionKind,
  { contentRange }: InspectionDraft,
  known: readonly InspectionId[] | undefined,
  drafts: readonly DraftRow[],
) {
  const { title } = kind.describeDraft(contentRange[kind.dataType] ?? {});
  const isNew = ({ checkId }: DraftRow) => known !== undefined && !known.includes(checkId);
  return drafts.some((draft) => isNew(draft) && kind.describeDraft(draft).title === title);
}
