/*
 * Draws a small badge of a mark and a caption, looked up by `kind`; it handles no press itself and
 * leaves that to the button around it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import { ocrMark, qrCodeMark } from '@/icons/fields';

/**
 * The keys of this table are the permitted values of `kind`, so a new picture starts with an entry
 * here.
 */
const PICTURES = {
  qrCodeRecognition: { mark: qrCodeMark, caption: '扫码' },
  ocrRecognition: { mark: ocrMark, caption: '识别' },
};

interface Props {
  kind: keyof typeof PICTURES;
  dimmed?: boolean;
  /**
   * Comes last in the style list, so it can override the size and even the dimming.
   */
  style?: StyleProp<ViewStyle>;
}

/** The face of a button that reads a vehicle number from its QR code or its plate. */
export function RecognitionPicture({ kind, dimmed, style }: Props) {
  const { mark, caption } = PICTURES[kind];
  return (
    <View style={[styles.picture, dimmed && styles.dimmed, style]}>
      <Icons xml={mark} size={14} />
      <Text allowFontScaling={false} style={styles.caption}>
        {caption}
      </Text>
    </View>
  );
}

/**
 * The box keeps its 50 by 26 whatever the system's text size, which is why the caption turns font
 * scaling off.
 */
const styles = StyleSheet.create({
  picture: {
    width: 50,
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 4,
    backgroundColor: color.theme,
  },
  dimmed: { opacity: 0.3 },
  caption: { fontSize: fontSize.small, color: color.font.textInBg },
});
