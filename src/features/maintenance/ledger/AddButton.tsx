import { StyleSheet, View } from 'react-native';
import { color, size } from '@/components/theme';
import { QelButton } from '@/newcomponents/QelButton';

/** The grey button under a list of items that adds one more. */
export function AddButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <View style={styles.place}>
      <QelButton color="#E5E5E5" rounded={8} buttonTextStyle={styles.label} onPress={onPress}>
        {label}
      </QelButton>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: 12, marginBottom: 12 },
  label: { fontSize: size.main, color: color.font.textMain },
});
