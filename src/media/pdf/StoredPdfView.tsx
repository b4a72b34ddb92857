import { useFileSource } from '@/core/hooks/useFileSource';
import { CompatiblePdfView, type CompatiblePdfViewProps } from './CompatiblePdfView';

type StoredPdfViewProps = Omit<CompatiblePdfViewProps, 'uri' | 'headers' | 'cacheKey'> & {
  fileId: string | number | null | undefined;
};

/** A PDF on the file service, cached under its id. */
export function StoredPdfView({ fileId, ...view }: StoredPdfViewProps) {
  const sourceOf = useFileSource();
  return <CompatiblePdfView {...(fileId ? sourceOf(fileId) : null)} cacheKey={fileId} {...view} />;
}
