/*
 * The transferor's side of a handover: he scans the receiver's code or takes the task of his fleet
 * leader, and then edits the bound record. useBinding runs both ways in and reports the record
 * through the store, so this component only chooses between spinner, editor and scanner.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import { ScanCode } from '@/features/capture/shared/ScanCode';
import { HandoverEditor } from '../editor/HandoverEditor';
import { transferorTab } from '../editor/variants';
import type { HandoverKind } from '../model';
import { Spinner } from '../Spinner';
import type { HandoverType } from '../types';
import { useBinding } from './useBinding';

export function Turnover({ kind, handoverType }: { kind: HandoverKind; handoverType: HandoverType }) {
  const { record, contents, isLoading, onBarCodeRead, takeLeadersTask } = useBinding(kind, handoverType);

  // Loading is tested first, so the scanner is off the screen while a scanned code is being bound,
  // and the editor waits until a held record has been checked again.
  if (isLoading) return <Spinner />;
  if (record) {
    // The autosave interval comes from the kind, so driver change and departure can differ in it
    // while sharing this tab.
    const variant = transferorTab(kind.tabAutosaveMs);
    return (
      <>
        <LoadAgain lookUps={[contents]} />
        <HandoverEditor record={record} model={kind.model} variant={variant} handoverType={handoverType} />
      </>
    );
  }
  // With no record held, a scan goes to onBarCodeRead and the button to takeLeadersTask, which
  // looks for a task of this handoverType.
  return (
    <>
      <Text style={styles.instruction}>请扫描接收人二维码</Text>
      <ScanCode hideHeader onBarCodeRead={onBarCodeRead} />
      <View style={styles.foot}>
        <Button color="#ccc" bordered={false} textStyle={styles.buttonText} onPress={takeLeadersTask}>
          使用非当面交接
        </Button>
        <Text style={styles.tip}>车队长创建交接任务才能使用非当面交接</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  instruction: { paddingVertical: 12, textAlign: 'center', fontSize: fontSize.common },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  buttonText: { fontSize: fontSize.common, color: color.font.textMain },
  tip: { flex: 1, fontSize: size.tips, color: color.font.textEmphasisTips },
});
