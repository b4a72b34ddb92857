/*
 * Shows a spinner while the video loads, and otherwise one button that plays or pauses. It keeps
 * no state, so the button changes only when the holder passes a new `playing`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { VideoPause, VideoPlay } from '@/icons/player';
import { Icons } from '../Icons';
import { TouchableOpacityEm } from '../TouchableOpacityEm';

interface Props {
  playing: boolean;
  /**
   * Takes precedence over `playing`: while it is true there is no button to press.
   */
  loading: boolean;
  onPlay: () => void;
  onPause: () => void;
}

export function PlayerControls({ playing, loading, onPlay, onPause }: Props) {
  return (
    <View style={styles.row}>
      {loading ? (
        <ActivityIndicator aria-label="视频加载中" size="small" color="#fff" />
      ) : (
        <TouchableOpacityEm aria-label={playing ? '暂停' : '播放'} onPress={() => (playing ? onPause() : onPlay())}>
          <Icons xml={playing ? VideoPause : VideoPlay} size={60} />
        </TouchableOpacityEm>
      )}
    </View>
  );
}

/**
 * `box-none` lets touches beside the button reach what lies beneath.
 */
const styles = StyleSheet.create({
  row: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
