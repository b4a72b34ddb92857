import { announceFailure } from '../upload/announceFailure';
import { uploadAttempt } from '../upload/uploadAttempt';

/** Uploads a canvas's drawing; null when it is stopped or fails, and of a failure the user has been told. */
export async function uploadSignature(dataUrl: string, namePrefix: 'sign_' | 'Caches', signal?: AbortSignal) {
  // The back end has always been sent these PNG bytes under a JPEG's name and type.
  const file = { uri: dataUrl, name: `${namePrefix}${Date.now()}.jpg`, type: 'image/jpg' };
  const outcome = await uploadAttempt({ file }, { signal });
  if (outcome.kind === 'uploaded') return { ...outcome.answer, data: { ...outcome.answer.data, id: outcome.id } };
  announceFailure(outcome, '签名上传失败，请重试');
  return null;
}
