import { uploadSingle, uploadTextSingle } from '@/core/api/files';
import { sleep } from '@/core/async/sleep';
import { messageOf } from '@/core/errorMessage';
import { noteUploaded } from '@/core/send/uploadedFiles';
import type { WatermarkInfo } from '../watermark/watermarkCache';
import { whileUsing } from './localCopies';
import { waitForLocalFileReady } from './localFile';
import { readUploadAnswer, type UploadFailure, type UploadOutcome, type UploadResult } from './uploadOutcome';
import { toFormData, type UploadRequest } from './uploadRequest';

/** When a failed send is followed by a second and last one. */
export interface ResendPolicy {
  when(failure: UploadFailure): boolean;
  pauseMs: number;
  /** The pause also follows a second failure of the same kind, before it is reported. */
  pauseAfterLast?: boolean;
}

export interface AttemptOptions {
  /** Sends to the watermark upload, with or without a text. */
  watermarked?: boolean;
  /** Looks the text up unless the request has one, and keeps it in the request for a later retry. */
  getWatermark?: () => Promise<WatermarkInfo | undefined>;
  waitForFile?: boolean;
  resend?: ResendPolicy;
  signal?: AbortSignal;
  /** Told the result of each send. */
  onResult?: (result: UploadResult) => void;
}

const STOPPED = { kind: 'stopped' } as const;

const crashed = (error: unknown): UploadFailure => ({ kind: 'crashed', message: messageOf(error) });

async function send(request: UploadRequest, { watermarked, signal, onResult }: AttemptOptions) {
  const upload = watermarked ? uploadTextSingle : uploadSingle;
  const result = await toFormData(request)
    .then((form) => upload(form, signal))
    .then(readUploadAnswer, crashed);
  if (result.kind === 'uploaded') noteUploaded(result.id);
  onResult?.(result);
  return result;
}

async function run(request: UploadRequest, options: AttemptOptions): Promise<UploadOutcome> {
  const { getWatermark, waitForFile, resend, signal } = options;

  if (getWatermark && !request.markText) {
    const watermark = await getWatermark();
    if (signal?.aborted) return STOPPED;
    request.markText = watermark?.markText ?? '';
  }
  if (waitForFile) await waitForLocalFileReady(request.file.uri);
  if (signal?.aborted) return STOPPED;

  const first = await send(request, options);
  if (first.kind === 'uploaded' || !resend?.when(first)) return first;
  if (resend.pauseMs > 0) await sleep(resend.pauseMs);
  if (signal?.aborted) return STOPPED;

  const second = await send(request, options);
  if (resend.pauseAfterLast && second.kind !== 'uploaded' && resend.when(second)) await sleep(resend.pauseMs);
  return second;
}

/**
 * Uploads one file; every upload of the app goes through here. It never rejects. A stop ends it at once,
 * whatever it is waiting for, and nothing is sent afterwards.
 */
export function uploadAttempt(request: UploadRequest, options: AttemptOptions = {}): Promise<UploadOutcome> {
  const attempt = new Promise<UploadOutcome>((resolve) => {
    options.signal?.addEventListener('abort', () => resolve(STOPPED), { once: true });
    run(request, options).catch(crashed).then(resolve);
  });
  return whileUsing(request.file.uri, attempt);
}
