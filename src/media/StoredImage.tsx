import { useFileSource } from '@/core/hooks/useFileSource';
import { Picture, type PictureProps } from '@/platform/Picture';

type Props = Omit<PictureProps, 'source'> & { fileId: string | number };

/** The picture of a file on the file service, loaded with the sign-in headers. */
export function StoredImage({ fileId, ...props }: Props) {
  const sourceOf = useFileSource();
  return <Picture source={sourceOf(fileId)} {...props} />;
}
