/*
 * Draws the foot of the sign-in sheet: a pressable label above the version line. It holds no
 * state; SigninScreen passes the name of the form that a press will switch to, along with the
 * version and the handler.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

export function Footer({ label, version, onPress }: { label: string; version: string; onPress(): void }) {
  return (
    <View style={styles.footer}>
      <Pressable role="button" onPress={onPress} style={styles.switch}>
        <Text style={[styles.text, styles.label]}>{label}</Text>
      </Pressable>
      <Text style={styles.text}>版本: {version}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingBottom: 16 },
  switch: { paddingVertical: 10, paddingHorizontal: 24 },
  text: { fontSize: size.tips, color: color.font.textTips },
  label: { fontSize: size.minor },
});
