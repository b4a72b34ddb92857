import type { ActivityIndicatorProps, StyleProp, ViewStyle } from 'react-native';

export interface PdfViewProps {
  /** A local address, as `downloadCache.uri` gives it. */
  uri: string;
  style?: StyleProp<ViewStyle>;
  activityIndicatorProps?: ActivityIndicatorProps;
  onError?: (error: Error) => void;
  /** Pages count from 1. */
  onPageSingleTap?: (page: number) => void;
  onPageChanged?: (page: number, pageCount: number) => void;
}
