/*
 * Turns the state of a PDF load into a screen: a spinner while loading, the document once its
 * local file is ready, or a line of text for a failure or a missing address. The hook owns the
 * load and the cached file. Errors of the drawing view go back to it, so that it discards the bad
 * copy, switches to the failed state and tells the host.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { PdfView } from '@/platform/pdf/PdfView';
import type { PdfViewProps } from '@/platform/pdf/types';
import { NOT_A_PDF } from './pdfCache';
import { type PdfRequest, usePdfDocument } from './usePdfDocument';

export type CompatiblePdfViewProps = PdfRequest & Omit<PdfViewProps, 'uri'>;

export function resolveErrorMessage({ message }: Error) {
  if (message.includes(NOT_A_PDF)) return '文档格式错误或已损坏';
  return message.trim() || '文档加载失败';
}

/** Downloads a PDF into the cache, or takes it from there, and shows it. */
export function CompatiblePdfView({ uri, headers, cacheKey, onError, style, ...view }: CompatiblePdfViewProps) {
  const { pdf, onRenderError } = usePdfDocument({
    uri,
    headers,
    cacheKey,
    // The host gets a text even for an error with an empty message, which is replaced by one that
    // says 文档加载失败.
    onError: (error) => onError?.(error.message ? error : new Error(resolveErrorMessage(error))),
  });

  if (pdf.status === 'ready') {
    return <PdfView uri={pdf.localUri} style={style ?? styles.fill} onError={onRenderError} {...view} />;
  }
  return (
    <View style={[styles.centred, style ?? styles.fill]}>
      {pdf.status === 'loading' ? (
        <ActivityIndicator color={view.activityIndicatorProps?.color ?? 'blue'} />
      ) : (
        <Text style={styles.error}>{pdf.status === 'failed' ? resolveErrorMessage(pdf.error) : '文档地址为空'}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  error: { color: '#666', paddingHorizontal: 24, textAlign: 'center' },
});
