import { postJson, postUpload } from '../http/endpoints';
import { fileViewPath } from '../http/files';
import { requestBlob } from '../http/request';

export interface UploadedFile {
  id?: string;
  name?: string;
}

/** Records of different ages name the same things differently. */
export interface FileRecord extends UploadedFile {
  fileId?: string;
  uid?: string;
  fileName?: string;
  originalFileName?: string;
  originName?: string;
  suffix?: string;
  contentType?: string;
  mimeType?: string;
  type?: string;
  duration?: number;
  videoDuration?: number;
  mediaDuration?: number;
}

export const uploadSingle = postUpload<UploadedFile>('/api/fileSystem/upload/single');
/** Prints the watermark that the form's fields `size`, `alpha`, `color` and `text` describe. */
export const uploadTextSingle = postUpload<UploadedFile>('/api/fileSystem/upload/fileText/single');
export const uploadBatch = postUpload<UploadedFile[]>('/api/fileSystem/upload/batch');
export const getFileListByFileIds = postJson<readonly string[], FileRecord[]>('/api/fileSystem/getFileListByFileIds');
export const fileView = (fileId: string) => requestBlob(fileViewPath(fileId), { method: 'GET' });
