import { isTransportFailure } from '@/core/http/envelope';
import { toast } from '@/platform/toast';
import type { UploadOutcome } from './uploadOutcome';

/** Says that an upload has failed, unless the user stopped it or the request layer has shown the server's reason. */
export function announceFailure(outcome: Exclude<UploadOutcome, { kind: 'uploaded' }>, text: string) {
  const isExplained = outcome.kind === 'refused' && !isTransportFailure(outcome.answer) && outcome.message !== '';
  if (outcome.kind !== 'stopped' && !isExplained) toast.error(text);
}
