import { type AttachmentValue, getAttachmentInfo } from '@/forms/widgets/UploadAttachments';
import { finishedFileIds } from '@/media/finishedFileIds';

/** The id of the file that a document picker holds, as a list of one or none. */
export const attachmentIds = (value: AttachmentValue | undefined) => finishedFileIds(getAttachmentInfo(value).id);
