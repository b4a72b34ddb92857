import { isTransportFailure } from '@/core/http/envelope';
import { pickDocument } from '@/platform/documentPicker';
import type { DocumentKind, PickedDocument } from '@/platform/pickers.types';
import { toast } from '@/platform/toast';
import { BYTES_PER_MB } from '../fileKinds';
import { uploadAttempt } from '../upload/uploadAttempt';

interface Options {
  kinds: readonly DocumentKind[];
  /** A file of exactly this size is refused too. */
  limitMb: number;
  tooLargeText: string;
  /** A file was accepted and its upload starts. */
  onStart?: (document: PickedDocument) => void;
}

export type DocumentOutcome =
  | { kind: 'uploaded'; id: string; name: string }
  /** `wasExplained`: the request wrapper has shown the server's message. */
  | { kind: 'failed'; wasExplained: boolean }
  /** Cancelled, too large, or the picker failed: `onStart` was not called. */
  | { kind: 'notStarted' };

/** Lets the user choose one file and uploads it unchanged. It never rejects. */
export async function pickAndUploadDocument(options: Options): Promise<DocumentOutcome> {
  const file = await pickDocument(options.kinds).catch((error) => console.warn('The document picker failed:', error));
  if (!file) return { kind: 'notStarted' };
  if (file.size >= options.limitMb * BYTES_PER_MB) {
    toast.error(options.tooLargeText);
    return { kind: 'notStarted' };
  }

  options.onStart?.(file);
  const outcome = await uploadAttempt(
    { file },
    { onResult: ({ answer }) => console.info('Document upload answer:', answer) },
  );
  if (outcome.kind === 'uploaded') return { kind: 'uploaded', id: outcome.id, name: outcome.name };
  const isServerRefusal = outcome.kind === 'refused' && !isTransportFailure(outcome.answer);
  return { kind: 'failed', wasExplained: isServerRefusal && outcome.message !== '' };
}
