/*
 * Shows the label and value pairs that its opener passes in route.params, one below the other,
 * without any request or state of its own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';

/**
 * An entry's key serves as the React key, so it has to be unique within dataList. An entry without
 * a value still shows its label.
 */
export default function AddUreaDetailsScreen({ route }: ScreenProps<'AddUreaDetails'>) {
  return (
    <ScreenRoot pageType="modal">
      <ScrollView contentContainerStyle={styles.list}>
        {route.params.dataList.map(({ key, label, value }) => (
          <View key={key}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  list: { padding: 24, gap: 28 },
  label: { color: color.font.textTips },
  value: { marginTop: 8, fontSize: size.H3, fontWeight: size.midWeight },
});
