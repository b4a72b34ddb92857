/*
 * Shows one resignation application as a card, with a button to withdraw it while its status
 * allows that. The card changes nothing itself; it calls onWithdraw and leaves asking and sending
 * to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { Text } from '@/components/Text';
import { cardSurface, color, common, size } from '@/components/theme';
import { canWithdraw } from './rules';
import type { DriverResignApply } from './types';

/**
 * Without a value just the label is shown, as for the reason, whose text stands in a bordered box
 * of its own below.
 */
function Line({ label, value }: { label: string; value?: string }) {
  return (
    <Text style={styles.label}>
      {label}
      <Text style={styles.value}>{value}</Text>
    </Text>
  );
}

/**
 * onWithdraw takes no argument, so the caller must bind the record. A record whose status is null
 * or missing gets no button, because canWithdraw compares the status key.
 */
export function RecordItem({ record, onWithdraw }: { record: DriverResignApply; onWithdraw(): void }) {
  return (
    <View style={styles.card}>
      <Line label="申请日期：" value={record.applyTime} />
      <Line label="期望离职日期：" value={record.expectedResignDate} />
      <Line label="申请状态：" value={record.applyStatus?.value} />
      <Line label="真实离职原因：" />
      <Text style={[styles.value, styles.reason]}>{record.realResignReason}</Text>
      {canWithdraw(record) ? (
        <Button type="primary" size="small" style={styles.withdraw} onPress={onWithdraw}>
          撤回
        </Button>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, gap: 8, marginHorizontal: 12, padding: 16 },
  label: { fontSize: size.minor, color: color.font.textTips },
  value: { fontSize: size.minor, color: color.font.textMain },
  reason: { ...common.borderContent, minHeight: 56, padding: 10, borderRadius: 4 },
  withdraw: { position: 'absolute', top: 12, right: 12, paddingHorizontal: 14 },
});
