/*
 * Shows the fraud hotline from the settings after a lead that the caller chooses; the row wraps,
 * so the number can move to a line of its own on a narrow screen.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { TextPhone } from '@/components/TextPhone';
import { size } from '@/components/theme';
import { settings } from '@/platform/settings';

export function HotLine({ lead }: { lead: string }) {
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{`${lead}：澜驰集团审计监察部舞弊举报电话 `}</Text>
      <TextPhone style={styles.text}>{settings.FRAUD_HOTLINE}</TextPhone>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  text: { fontSize: size.minor, lineHeight: 22 },
});
