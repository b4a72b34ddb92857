import { appendFile, type LocalFile } from '@/platform/formPart';

/** What is sent for one file. The form is built anew for each send, so a retry cannot repeat a field. */
export interface UploadRequest {
  file: LocalFile;
  /** The watermark's text: absent until it has been looked up, empty when there was none to be had. */
  markText?: string;
}

export const watermarkFields = ({ markText }: UploadRequest) =>
  markText ? { size: 30, alpha: 0.5, color: 'green', text: markText } : {};

export async function toFormData(request: UploadRequest): Promise<FormData> {
  const form = new FormData();
  await appendFile(form, 'file', request.file);
  for (const [field, value] of Object.entries(watermarkFields(request))) form.append(field, String(value));
  return form;
}
