import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useScreenFocused } from './hooks/useScreenFocused';
import { WindowLayer } from './kit/WindowLayer';
import { color } from './theme';

/** The loading mask over its holder. Unlike a system layer it leaves the keyboard and the back key alone. */
export function LoadingCover({ tint = color.navy, top = 300 }: { tint?: string; top?: number }) {
  return (
    <View testID="loading-mask" style={[StyleSheet.absoluteFill, styles.cover, { paddingTop: top }]}>
      <ActivityIndicator aria-label="加载中" size="large" color={tint} style={styles.spinner} />
    </View>
  );
}

interface Props {
  loading?: boolean;
  tint?: string;
  /** Gives up the wait. Without it the mask swallows the back key. */
  onBack?: () => void;
}

/** The loading mask over the whole app, from anywhere in a screen. A screen in the background masks nothing. */
export function Loading({ loading = false, tint, onBack }: Props) {
  const focused = useScreenFocused();
  if (!loading || !focused) return null;
  return (
    <WindowLayer onRequestClose={onBack}>
      <LoadingCover tint={tint} />
    </WindowLayer>
  );
}

const styles = StyleSheet.create({
  cover: { zIndex: 60000, alignItems: 'center', backgroundColor: color.background.maskBg },
  // The page beneath may be as dark as the spinner.
  spinner: { padding: 12, borderRadius: 12, backgroundColor: color.background.blockBg },
});
