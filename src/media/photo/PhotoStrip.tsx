/*
 * Shows each file id as a disabled single-photo tile, handing the size and eye icon settings on to
 * every one. The id is the React key, so the ids must differ from each other.
 */
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Upload } from './Upload';

interface Props extends Pick<ComponentProps<typeof Upload>, 'uploadSize' | 'eyeIconStyle'> {
  fileIds: readonly string[];
  style?: StyleProp<ViewStyle>;
}

/** Stored photos in wrapping rows, only to be looked at. */
export function PhotoStrip({ fileIds, style, ...tile }: Props) {
  return (
    <View style={[styles.strip, style]}>
      {fileIds.map((id) => (
        <Upload key={id} disabled value={id} {...tile} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
