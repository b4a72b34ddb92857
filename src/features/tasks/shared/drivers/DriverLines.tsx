/*
 * Lays out a driver for both drawers as name and details above a phone number, with the details
 * nested in the name's text so that they wrap with it and bring their own leading spaces.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

export function DriverLines({ name, details, phone }: { name: string; details: string; phone?: string | null }) {
  return (
    <View style={styles.lines}>
      <Text style={styles.name}>
        {name}
        <Text style={styles.details}>{details}</Text>
      </Text>
      <Text style={styles.phone}>{phone}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 4, paddingVertical: 12 },
  name: { fontSize: size.main, fontWeight: 'bold' },
  details: { fontSize: size.minor, fontWeight: 'normal', color: color.font.textTips },
  phone: { fontSize: size.minor },
});
