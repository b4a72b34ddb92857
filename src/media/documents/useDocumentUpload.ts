/*
 * Joins picking, the size check and a single upload into one hook. A chosen file goes from
 * `choose` through `usePick` to the size check, and from there either to `start` or to a toast and
 * `discardPicked`. The state and actions of both inner hooks are handed to the caller together.
 */
import { LayoutAnimation } from 'react-native';
import { pickDocument } from '@/platform/documentPicker';
import type { DocumentKind, PickedDocument } from '@/platform/pickers.types';
import { toast } from '@/platform/toast';
import { BYTES_PER_MB } from '../fileKinds';
import { announceFailure } from '../upload/announceFailure';
import { discardPicked, useLocalCopies } from '../upload/localCopies';
import { uploadAttempt } from '../upload/uploadAttempt';
import { usePick } from '../upload/usePick';
import { useSingleUpload } from '../upload/useSingleUpload';

interface Options {
  kinds: readonly DocumentKind[];
  /** A file of exactly this size is refused too. */
  limitMb: number;
  tooLargeText: string;
  onStored: (file: { id: string; name: string }) => void;
}

/**
 * Null stands for a failure that the user has already been told about.
 */
async function uploadDocument(file: PickedDocument, signal: AbortSignal) {
  // Animates the next layout change only, which is why it is called again once the upload has
  // ended.
  LayoutAnimation.easeInEaseOut();
  const outcome = await uploadAttempt(
    { file },
    { signal, onResult: ({ answer }) => console.info('Document upload answer:', answer) },
  );
  LayoutAnimation.easeInEaseOut();
  if (outcome.kind === 'uploaded') return { id: outcome.id, name: outcome.name };
  announceFailure(outcome, '上传失败，请稍后重试');
  return null;
}

/** Lets the user choose one file and uploads it unchanged. */
export function useDocumentUpload({ kinds, limitMb, tooLargeText, onStored }: Options) {
  const { start, ...upload } = useSingleUpload(uploadDocument, onStored);
  // Follows the file of the unfinished upload; without one the list holds a single undefined.
  useLocalCopies([upload.unfinished?.input.uri]);
  const { pick, ...picking } = usePick((file: PickedDocument) => {
    if (file.size < limitMb * BYTES_PER_MB) return start(file);
    toast.error(tooLargeText);
    discardPicked([file]);
  });

  // A picker failure is logged and becomes undefined, so it ends like a cancelled choice: nothing
  // is handed on.
  async function choose(handOn: (file: PickedDocument) => unknown) {
    const file = await pickDocument(kinds).catch((error) => console.warn('The document picker failed:', error));
    if (file) handOn(file);
  }

  // The wrapper takes no argument, so a press event can't reach the inner `pick` in place of
  // `choose`.
  return { ...upload, ...picking, pick: () => pick(choose) };
}
