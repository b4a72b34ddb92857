/*
 * Draws a pressable grey cross for removing something; the caller supplies its spoken label and
 * its position.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';

interface Props {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The grey circled cross that removes a report or an item. */
export function DeleteIcon({ label, onPress, style }: Props) {
  return (
    <TouchableOpacityEm aria-label={label} onPress={onPress} style={[styles.target, style]}>
      <Glyph name="circle-close" size={20} color="#BBBBBB" />
    </TouchableOpacityEm>
  );
}

/**
 * The 20-point glyph sits centred in a 40-point square, which leaves 10 points around it to press.
 */
const styles = StyleSheet.create({
  target: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
