/*
 * Turns a failed upload into what the user reads and what the diagnostic log keeps. The two are
 * separate calls, so a caller that wants both must make both.
 */
import { showAlert, showDetailAlert } from '@/core/alerts';
import { updateLog } from '@/core/api/diagnosticLog';
import { formatUserErrorMessage } from '@/core/errorMessage';
import type { UploadFailure } from '../upload/uploadOutcome';
import { type UploadRequest, watermarkFields } from '../upload/uploadRequest';

export function logRefusal(request: UploadRequest, failure: UploadFailure) {
  // Only a refusal goes on to the log, together with its answer; other kinds return here.
  if (failure.kind !== 'refused') return;
  void updateLog({
    // The log is searched by this path, so plain uploads are filed under it too.
    url: 'api/fileSystem/upload/fileText/single',
    request: { file: request.file, ...watermarkFields(request) },
    response: failure.answer,
  });
}

export function alertUploadFailed({ message }: UploadFailure) {
  showDetailAlert('上传失败', formatUserErrorMessage(message, '网络错误，请重试'));
}

/**
 * Kinds without a wording of their own end in the general upload alert.
 */
export function alertPhotoFailure(failure: UploadFailure) {
  if (failure.kind === 'notStored') showAlert('上传图片出错，请删除后重新上传');
  else if (failure.kind === 'refused') showAlert(formatUserErrorMessage(failure.message, '上传失败，请稍后重试'));
  else alertUploadFailed(failure);
}
