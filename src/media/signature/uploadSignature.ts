import { uploadAttempt } from '../upload/uploadAttempt';

/** Uploads a canvas's drawing; null on any failure, of which the request layer has told the user what it knows. */
export async function uploadSignature(dataUrl: string, namePrefix: 'sign_' | 'Caches') {
  // The back end has always been sent these PNG bytes under a JPEG's name and type.
  const outcome = await uploadAttempt({
    file: { uri: dataUrl, name: `${namePrefix}${Date.now()}.jpg`, type: 'image/jpg' },
  });
  return outcome.kind === 'uploaded' ? { ...outcome.answer, data: { ...outcome.answer.data, id: outcome.id } } : null;
}
