/*
 * Shows a vehicle's plate as a bold heading above its form; a missing plate leaves the text empty.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { fontSize } from '@/components/theme';

export function PlateHeading({ plate }: { plate: string | null | undefined }) {
  return <Text style={styles.plate}>{plate}</Text>;
}

const styles = StyleSheet.create({
  plate: { marginTop: 8, marginHorizontal: 22, fontSize: fontSize.big, fontWeight: 'bold' },
});
