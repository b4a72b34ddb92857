import { toast } from '@/platform/toast';

/** An upload that a control shows without a file id to send for it. */
export interface UnfinishedUpload {
  status: 'failed' | 'running';
  /** A signature counts as a photo; a video and a document are files. */
  subject: 'photo' | 'file';
}

const NOUNS = { photo: '照片', file: '文件' };

/** The unfinished uploads of one form or screen. */
export class UploadScope {
  private readonly unfinished = new Set<UnfinishedUpload>();

  /** Gives the function that ends the hold. */
  hold(upload: UnfinishedUpload) {
    this.unfinished.add(upload);
    return () => void this.unfinished.delete(upload);
  }

  get isBusy() {
    return this.unfinished.size > 0;
  }

  /** Asked before a submit, save or confirm, and ahead of its other checks. When true, the user has been told why. */
  readonly refuses = (): boolean => {
    const uploads = [...this.unfinished];
    // A failure comes first, since waiting does not mend it.
    const upload = uploads.find(({ status }) => status === 'failed') ?? uploads[0];
    if (!upload) return false;
    const noun = NOUNS[upload.subject];
    toast.warning(upload.status === 'failed' ? `有${noun}上传失败，请重传或删除` : `${noun}上传中，请稍后再试`);
    return true;
  };
}
