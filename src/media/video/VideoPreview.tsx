/*
 * Shows a player in a panel on a dimmed backdrop, with a close button in the corner of the screen.
 * It has no open or closed state: the parent shows it by mounting it and has to unmount it when
 * `onClose` is called.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Mask } from '@/components/kit/Mask';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, themeVars } from '@/components/theme';
import type { VideoProps } from '@/platform/video/types';
import { Video } from '@/platform/video/Video';

interface Props extends Pick<VideoProps, 'source' | 'onError'> {
  /**
   * Called for a press on the close button and for a dismissal of the mask alike; neither hides
   * anything by itself.
   */
  onClose: () => void;
  /** Laid over the player. */
  children?: ReactNode;
}

/** Plays a video over the whole app for as long as it is mounted. */
export function VideoPreview({ source, onError, onClose, children }: Props) {
  // `children` come after the player, so they are drawn over it and clipped to the panel's rounded
  // corners. The close button lies outside the panel and stays within reach even when they cover
  // the whole player.
  return (
    <Mask visible opacity={0.82} onDismiss={onClose}>
      <View style={styles.stage}>
        <View style={styles.panel}>
          <Video source={source} controls onError={onError} style={StyleSheet.absoluteFill} />
          {children}
        </View>
        <TouchableOpacityEm aria-label="关闭预览" onPress={onClose} style={styles.close}>
          <Glyph name="close" size={18} color={color.icon.light} />
        </TouchableOpacityEm>
      </View>
    </Mask>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  panel: { height: 260, borderRadius: 12, overflow: 'hidden', backgroundColor: themeVars.black },
  close: {
    position: 'absolute',
    top: 48,
    right: 16,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
