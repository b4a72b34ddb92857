import { MediaControl, type MediaControlProps } from './MediaControl';

export type MediaUploadProps = MediaControlProps & { onChange?: (id: string) => void };

/** One tile for a photo or a video; its value is the file id, or the empty text. */
export function MediaUpload({ onChange, ...props }: MediaUploadProps) {
  return <MediaControl {...props} multiple={false} onIdsChange={([id = '']) => onChange?.(id)} />;
}
