/*
 * Draws a pressable box that shows a text or, while that is empty, a placeholder in its own
 * colour. It holds no state: the parent passes the text in and changes it after whatever the press
 * has opened.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, fontSize } from '@/components/theme';
import { scan } from '@/icons/fields';

interface Props {
  /**
   * An empty string brings up the placeholder.
   */
  text: string;
  /**
   * Also the accessible name, so it is still announced once a text has taken its place on screen.
   */
  placeholder: string;
  /** Draws the scan icon in this size. */
  scanIconSize?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Called without the press event, so a handler with optional parameters does not receive the
   * event as its first one.
   */
  onPress: () => void;
}

/** Looks like a field, but its text comes from the scanner or the search that a press opens. */
export function QueryBox({ text, placeholder, scanIconSize, style, onPress }: Props) {
  return (
    <TouchableOpacityEm
      aria-label={placeholder}
      aria-valuetext={text}
      style={[styles.box, style]}
      onPress={() => onPress()}
    >
      <Text numberOfLines={1} style={[styles.text, !text && styles.placeholder]}>
        {text || placeholder}
      </Text>
      {scanIconSize ? <Icons xml={scan} size={scanIconSize} /> : null}
    </TouchableOpacityEm>
  );
}

/**
 * The text takes all the free width, which keeps the icon at the right edge and cuts a long text
 * to one line.
 */
const styles = StyleSheet.create({
  box: {
    ...common.borderContent,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: color.background.blockBg,
  },
  text: { flex: 1, fontSize: fontSize.normal },
  placeholder: { color: color.input.placeholder },
});
