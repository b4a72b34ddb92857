import type { PickedAsset } from '@/platform/pickers.types';
import { lastSegment, normalizeLocalFileUri } from '../fileNames';
import type { UploadRequest } from '../upload/uploadRequest';

/** The file service is not to see the prefix of a picker's temporary files. */
const TEMPORARY_PREFIX = 'rn_image_picker_lib_';

/** Repairs what pickers get wrong: a name that lacks the file's real extension, a missing type, a bare path. */
export function toPhotoRequest({ uri = '', fileName = '', type }: PickedAsset, position: number): UploadRequest {
  const [stem, ...suffixes] = lastSegment(uri).split('.');
  const extension = suffixes.at(-1);

  let name = fileName;
  if (extension && !name.endsWith(`.${extension}`)) name = `${name || stem}.${extension}`;
  name ||= `image_${Date.now()}_${position}.jpg`;

  return {
    file: {
      uri: normalizeLocalFileUri(uri),
      name: name.replace(TEMPORARY_PREFIX, ''),
      type: type || (extension === 'gif' || extension === 'png' ? `image/${extension}` : 'image/jpeg'),
    },
  };
}
