/*
 * Slides a sheet up from the bottom edge with one entry to save the photo and one to cancel. It
 * holds no open state: the owner mounts it to open it and must unmount it from `cancel` and
 * `saveToLocal`.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '@/components/kit/Mask';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';

export function Menus({ cancel, saveToLocal }: { cancel: () => void; saveToLocal: () => void }) {
  const { bottom } = useSafeAreaInsets();
  // Kept in state so that renders share one value. Two entries of 52 make 104, so a shift of 150
  // starts the sheet out of sight with a bottom inset of up to 46.
  const [translateY] = useState(() => new Animated.Value(150));
  useEffect(() => {
    const slide = Animated.timing(translateY, {
      toValue: 0,
      duration: 200,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    slide.start();
    // The menu may be closed within the 200 ms of the slide, so the animation is stopped on
    // unmounting.
    return () => slide.stop();
  }, [translateY]);

  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Backdrop onPress={cancel} />
      <Animated.View style={[styles.sheet, { paddingBottom: bottom, transform: [{ translateY }] }]}>
        <TouchableOpacityEm aria-label="保存图片" onPress={saveToLocal} style={[styles.entry, styles.divided]}>
          <Text>保存图片</Text>
        </TouchableOpacityEm>
        <TouchableOpacityEm aria-label="取消" onPress={cancel} style={styles.entry}>
          <Text>取消</Text>
        </TouchableOpacityEm>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: color.background.maskBg },
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: color.background.modalBg },
  entry: { height: 52, alignItems: 'center', justifyContent: 'center' },
  divided: { borderBottomWidth: size.hairlineWidth, borderBottomColor: color.border.split },
});
