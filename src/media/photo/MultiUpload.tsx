import type { UploadValue } from '../finishedFileIds';
import { NewMultiUpload, type NewMultiUploadProps } from './NewMultiUpload';

export interface MultiUploadProps extends NewMultiUploadProps {
  /** The ids shown, unless `value` is given. */
  uploadedValues?: UploadValue;
  /** The most photos, unless `limit` is given. */
  maximum?: number;
  /** In KB. */
  singleFileMaxSize?: number;
  onSourceUrlsChange?: (ids: string[]) => void;
  onSourceUrlChange?: (id: string, position: number) => void;
}

/** `NewMultiUpload` under the property names that forms and screens use. */
export function MultiUpload({
  uploadedValues,
  value = uploadedValues,
  maximum = 3,
  limit = maximum,
  onlyCamera,
  singleFileMaxSize,
  newOptions,
  onChange,
  onSourceUrlsChange,
  onSourceUrlChange,
  onSourceUrlIdx = onSourceUrlChange,
  ...rest
}: MultiUploadProps) {
  return (
    <NewMultiUpload
      {...rest}
      value={value}
      limit={limit}
      newOptions={{ onlyCamera, singleFileMaxSize, ...newOptions }}
      onSourceUrlIdx={onSourceUrlIdx}
      onChange={(ids, extra) => {
        onSourceUrlsChange?.(ids);
        onChange?.(ids, extra);
      }}
    />
  );
}
