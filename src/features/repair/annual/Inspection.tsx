/*
 * Frames whatever form it is given in one scrolling page, with the stored number above and the
 * audit opinions below.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { AuditRecord } from './AuditRecord';
import type { AnnualInspectionCost } from './types';

/** The form of an inspection, between the stored record's number and its audit opinions. */
export function Inspection({ record, children }: PropsWithChildren<{ record?: AnnualInspectionCost }>) {
  // For a new inspection there is no record: the number line is left out, `AuditRecord` receives
  // undefined and draws nothing, and only the children remain.
  return (
    <ScrollView>
      {record ? <Text style={[styles.white, styles.number]}>{`年审单编码：${record.inspectionNo ?? ''}`}</Text> : null}
      <View style={styles.white}>{children}</View>
      <AuditRecord list={record?.auditRemark?.remarks} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: color.background.blockBg },
  number: { marginBottom: 10, padding: 16 },
});
