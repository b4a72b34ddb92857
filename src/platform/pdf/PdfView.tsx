import { ActivityIndicator } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './types';

const FIT_WIDTH = 0;

/** Shows a local PDF fitted to the width, one page at a time. */
export function PdfView({ uri, activityIndicatorProps, ...rest }: PdfViewProps) {
  return (
    <Pdf
      source={{ uri }}
      fitPolicy={FIT_WIDTH}
      minScale={1}
      maxScale={1.5}
      spacing={0}
      enableAntialiasing={false}
      enableDoubleTapZoom={false}
      enablePaging
      trustAllCerts={false}
      renderActivityIndicator={() => <ActivityIndicator {...activityIndicatorProps} />}
      {...rest}
    />
  );
}
