/*
 * Draws a close button and a centred title in one row, pushed down by the top safe-area inset. It
 * holds no state: pressing the button only calls `onClose`, and the caller does the closing. One
 * tint colours both title and icon, so they stay alike over whatever lies behind.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';

interface ScannerHeaderProps {
  title?: string;
  /** Of the title and the close icon. */
  tint?: string;
  onClose: () => void;
}

/** The header of a full-screen scanner; it keeps clear of the status bar by itself. */
export function ScannerHeader({ title = '扫一扫', tint = color.font.textInBg, onClose }: ScannerHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { marginTop: top }]}>
      <Pressable role="button" aria-label="关闭" style={styles.close} onPress={onClose}>
        <Glyph name="close" size={22} color={tint} />
      </Pressable>
      <Text role="heading" style={[styles.title, { color: tint }]}>
        {title}
      </Text>
    </View>
  );
}

/**
 * Also the right padding of the header: it balances the width of the close button, which keeps the
 * title centred on the whole row.
 */
const SIDE = 54;

const styles = StyleSheet.create({
  header: { height: SIDE, flexDirection: 'row', alignItems: 'center', paddingRight: SIDE },
  close: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center', fontSize: fontSize.big, fontWeight: 'bold' },
});
