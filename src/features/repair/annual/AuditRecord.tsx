/*
 * Shows the audit opinions on an inspection, each with its date, result and remark, in the order
 * given.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { AuditOpinion } from './types';

export function AuditRecord({ list }: { list: AuditOpinion[] | null | undefined }) {
  // Covers null, undefined and an empty list alike, so the title does not appear over nothing.
  if (!list?.length) return null;
  // The fallbacks differ: `||` turns a missing or empty remark into "无", while `??` leaves only
  // the label "日期：" when there is no date.
  return (
    <View style={styles.block}>
      <Text style={styles.title}>审核意见</Text>
      {list.map(({ auditTime, auditType, auditRemark }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: opinions have no id and never move
        <View key={index}>
          <View style={styles.head}>
            <Text style={styles.text}>{`日期：${auditTime ?? ''}`}</Text>
            <Text style={styles.text}>{auditType?.value}</Text>
          </View>
          <Text style={[styles.text, styles.remark]}>{auditRemark || '无'}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 20, marginVertical: 15, padding: 16, backgroundColor: color.background.blockBg },
  title: { fontSize: size.H3, fontWeight: 'bold' },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: size.minor },
  remark: { marginTop: 8, padding: 10, borderRadius: 5, backgroundColor: '#F5F6F7' },
});
