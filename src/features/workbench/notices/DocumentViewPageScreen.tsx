/*
 * Shows one stored PDF, using the route's `source` as the file id and a default title when the
 * route gives none.
 */
import { ScreenRoot } from '@/components/ScreenRoot';
import { common } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { StoredPdfView } from '@/media/pdf/StoredPdfView';

export default function DocumentViewPageScreen({ route }: ScreenProps<'DocumentViewPage'>) {
  return (
    <ScreenRoot title={route.params.title || '文档查看'}>
      <StoredPdfView fileId={route.params.source} style={common.flex1} />
    </ScreenRoot>
  );
}
