/*
 * Shows the integrity slogan under the workbench, with an icon for filing a report and two links
 * that call the hotline or write to the audit mailbox.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { phone } from '@/components/phoneNumbers';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { reportSvg } from '@/icons/records';
import { settings } from '@/platform/settings';
import { openLink } from '../openLink';

/**
 * Where a report is filed is left to the caller through `onReport`. The number and the mailbox are
 * read from the settings both for the text and for the link, so what is shown is also what is
 * dialled or addressed.
 */
export function IntegrityFooter({ onReport }: { onReport: () => void }) {
  return (
    <View style={styles.footer}>
      <TouchableOpacityEm aria-label="我要举报" onPress={onReport}>
        <Icons xml={reportSvg} size={18} />
      </TouchableOpacityEm>
      <Text style={styles.line}>倡导廉洁新风 共建廉洁澜驰</Text>
      <TouchableOpacityEm role="link" style={styles.link} onPress={() => phone(settings.FRAUD_HOTLINE)}>
        <Text style={styles.line}>{`举报电话: ${settings.FRAUD_HOTLINE}`}</Text>
      </TouchableOpacityEm>
      <TouchableOpacityEm role="link" style={styles.link} onPress={() => openLink(`mailto:${settings.AUDIT_MAILBOX}`)}>
        <Text style={styles.line}>{`举报邮箱: ${settings.AUDIT_MAILBOX}`}</Text>
      </TouchableOpacityEm>
    </View>
  );
}

/**
 * The padding of a link adds 16 to the height that answers a finger.
 */
const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 6, paddingVertical: 24 },
  link: { paddingVertical: 8 },
  line: { fontSize: size.tips, color: color.font.textTips },
});
