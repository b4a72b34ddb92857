/*
 * A controlled torch button: it shows the state given in `on` and reports a press through
 * `onToggle`, so nothing changes until the caller passes a new `on`.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { torchOff, torchOn } from '@/icons/scanner';

interface TorchSwitchProps {
  on: boolean;
  onToggle: () => void;
  style?: StyleProp<ViewStyle>;
}

export function TorchSwitch({ on, onToggle, style }: TorchSwitchProps) {
  // Names what a press will do, not the present state, and serves as both the visible text and the
  // accessible name.
  const label = on ? '轻触关闭' : '轻触打开';
  return (
    <Pressable role="button" aria-label={label} style={[styles.torch, style]} onPress={onToggle}>
      <Icons xml={on ? torchOn : torchOff} size={32} />
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  torch: { alignSelf: 'center', alignItems: 'center', gap: 6, padding: 16 },
  label: { color: color.font.textInBg, fontSize: size.tips },
});
