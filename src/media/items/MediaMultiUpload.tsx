import { MediaControl, type MediaControlProps } from './MediaControl';

export type MediaMultiUploadProps = MediaControlProps & { onChange?: (ids: string[]) => void };

/** A grid of photos and videos; its value is the list of the ids of the finished uploads. */
export function MediaMultiUpload({ onChange, ...props }: MediaMultiUploadProps) {
  return <MediaControl {...props} multiple onIdsChange={onChange} />;
}
