import type { ReactNode } from 'react';
import { RefreshControl as NativeRefreshControl, type StyleProp, type ViewStyle } from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scroll view hands itself and its style to its refresh control. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Pull to refresh, for a scroll view's `refreshControl`. */
export function RefreshControl(props: RefreshControlProps) {
  return <NativeRefreshControl {...props} />;
}
