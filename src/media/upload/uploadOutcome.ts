import { isTransportFailure, type ResponseEnvelope, SUCCESS } from '@/core/http/envelope';

export type UploadAnswer = ResponseEnvelope<{ id?: string | number | null; name?: string | null }>;

export type UploadFailure =
  /** Code 1, but without a usable file id. */
  | { kind: 'notStored'; answer: UploadAnswer; message: string }
  /** Any other code, or a failure in transport. */
  | { kind: 'refused'; answer: UploadAnswer; message: string }
  | { kind: 'unanswered'; answer?: undefined; message: '' }
  | { kind: 'crashed'; answer?: undefined; message: string };

export type UploadResult = { kind: 'uploaded'; answer: UploadAnswer; id: string; name: string } | UploadFailure;

export type UploadOutcome = UploadResult | { kind: 'stopped' };

/** The one success rule of all uploads. The file service reports some failures as code 1 with "error" in the id. */
export function readUploadAnswer(answer: UploadAnswer | null | undefined): UploadResult {
  if (!answer) return { kind: 'unanswered', message: '' };
  const message = answer.message ?? '';
  if (answer.code !== SUCCESS) return { kind: 'refused', answer, message };
  const id = String(answer.data?.id ?? '');
  if (!id || id.includes('error')) return { kind: 'notStored', answer, message };
  return { kind: 'uploaded', answer, id, name: answer.data?.name ?? '' };
}

export const isNetworkUploadFailure = ({ answer }: UploadFailure) => isTransportFailure(answer);
