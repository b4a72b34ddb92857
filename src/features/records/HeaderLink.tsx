/*
 * Renders a pressable text label that can carry a small dot in its corner; the dot is positioned
 * absolutely, so showing or hiding it does not shift the label.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';

interface Props {
  label: string;
  fontSize: number;
  /**
   * When false or left out, neither the dot nor its accessibility label is rendered.
   */
  hasNews?: boolean;
  onPress: () => void;
}

/** Leads from a report form to the reports filed before. */
export function HeaderLink({ label, fontSize, hasNews, onPress }: Props) {
  return (
    <TouchableOpacityEm aria-label={label} hitSlop={12} onPress={onPress}>
      <Text style={{ fontSize }}>{label}</Text>
      {hasNews ? <View role="img" aria-label="有新消息" style={styles.dot} /> : null}
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', top: -2, right: -4, width: 8, height: 8, borderRadius: 4, backgroundColor: '#d4380d' },
});
