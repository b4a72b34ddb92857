import { postJson, postUpload } from '../http/endpoints';
import { fileViewPath } from '../http/files';
import { requestBlob } from '../http/request';

export interface UploadedFile {
  id?: string;
  name?: string;
}

export interface FileRecord extends UploadedFile {
  fileId?: string;
  contentType?: string;
  suffix?: string;
  duration?: number;
}

export const uploadSingle = postUpload<UploadedFile>('/api/fileSystem/upload/single');
/** Prints the watermark that the form's fields `size`, `alpha`, `color` and `text` describe. */
export const uploadTextSingle = postUpload<UploadedFile>('/api/fileSystem/upload/fileText/single');
export const uploadBatch = postUpload<UploadedFile[]>('/api/fileSystem/upload/batch');
export const getFileListByFileIds = postJson<readonly string[], FileRecord[]>('/api/fileSystem/getFileListByFileIds');
export const fileView = (fileId: string) => requestBlob(fileViewPath(fileId), { method: 'GET' });
