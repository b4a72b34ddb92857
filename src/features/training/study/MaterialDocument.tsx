/*
 * Shows a PDF by its file id, with a status text until the document is ready. The hook's state
 * chooses between text and viewer, and render errors of the viewer go back into the same hook.
 * Taps and page turns leave through one callback.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { useFileSource } from '@/core/hooks/useFileSource';
import { usePdfDocument } from '@/media/pdf/usePdfDocument';
import { PdfView } from '@/platform/pdf/PdfView';

interface Props {
  fileId: string;
  /** A page was tapped or turned. */
  onActivity: () => void;
}

/** Memoised, since its screen is drawn again every second. */
export const MaterialDocument = memo(function MaterialDocument({ fileId, onActivity }: Props) {
  const sourceOf = useFileSource();
  const { pdf, onRenderError } = usePdfDocument({ ...sourceOf(fileId), cacheKey: fileId });

  if (pdf.status !== 'ready') {
    // An empty error message also falls back to the general text, which ?? would not do.
    const text = pdf.status === 'failed' ? pdf.error.message || '资料加载失败' : '资料加载中...';
    return <Text style={styles.status}>{text}</Text>;
  }
  return (
    <PdfView
      uri={pdf.localUri}
      style={common.flex1}
      activityIndicatorProps={{ color: color.theme }}
      onPageSingleTap={onActivity}
      onPageChanged={onActivity}
      onError={onRenderError}
    />
  );
});

const styles = StyleSheet.create({
  status: { margin: 'auto', padding: 24, fontSize: size.minor, textAlign: 'center', color: color.font.textTips },
});
