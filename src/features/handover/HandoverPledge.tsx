/*
 * Renders the consent line of a handover form: a checkbox, and a link that opens the pledge text
 * in a modal. The tick lives in local state and is not a form value, so a parent has to ask for it
 * through the ref. Opening or closing the text leaves the tick as it is.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { Button } from '@/components/kit/Button';
import { CheckBox } from '@/components/kit/CheckBox';
import { ModalBox } from '@/components/ModalBox';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';

const TRANSFEROR_CLAUSES = [
  '交接时油箱须加满；未加满的，加满所需费用由移交人承担，从其工资中扣除。',
  '随车证件须齐全；如有遗失，由移交人负责补办或赔偿。',
  '车辆无未处理的交通违章；交接前的违章所产生的费用由移交人承担，从其工资中扣除。',
  '随车设备及工具须齐全；如有缺失，由移交人补齐或赔偿。',
  '交接前的车辆损坏，经与上一次交接记录核实后，维修费用由移交人承担。',
  '车队负责监督满油交接，执行情况纳入车队长考核。',
];

const RECEIVER_CLAUSES = [
  '接收人确认油箱已加满；未加满的，由接收人加满并如实上报加油情况。',
  '交接后随车设备及工具如有缺失，由接收人补齐或赔偿。',
];

/**
 * The number comes from the position, so each list starts again at 1. The clause text is the React
 * key, so one list must not hold the same clause twice.
 */
const numbered = (clauses: string[]) =>
  clauses.map((clause, index) => <Text key={clause} style={styles.clause}>{`${index + 1}、${clause}`}</Text>);

export interface PledgeHandle {
  /**
   * Only reports the current tick. It shows no message, so telling the user is up to the caller.
   */
  checkCommitment(): boolean;
}

export function HandoverPledge({ ref }: { ref?: Ref<PledgeHandle> }) {
  // Starts unticked on each mount, so an editor that is remounted for another record asks for
  // consent again.
  const [isTicked, setTicked] = useState(false);
  const [isTextShown, setTextShown] = useState(false);
  // The handle closes over isTicked and is rebuilt when it changes. Without the new value, the
  // parent would go on reading the false of the first render.
  useImperativeHandle(ref, () => ({ checkCommitment: () => isTicked }), [isTicked]);

  return (
    <View style={styles.line}>
      <View style={styles.question}>
        <Text style={styles.label}>
          <Text style={styles.mark}>*</Text>是否同意交接承诺书
        </Text>
        <CheckBox aria-label="同意交接承诺书" checked={isTicked} onChange={setTicked}>
          <Text style={styles.label}>是</Text>
        </CheckBox>
      </View>
      <Button size="small" color="#ccc" bordered={false} textStyle={styles.link} onPress={() => setTextShown(true)}>
        查看交接承诺书
      </Button>
      <ModalBox
        visible={isTextShown}
        title="交接承诺书"
        viewContainStyle={styles.window}
        contentStyle={styles.text}
        onDismiss={() => setTextShown(false)}
      >
        {numbered(TRANSFEROR_CLAUSES)}
        <Text style={styles.heading}>二、接收人承诺：</Text>
        {numbered(RECEIVER_CLAUSES)}
      </ModalBox>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, paddingVertical: 16 },
  question: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, fontSize: size.minor },
  mark: { fontSize: size.minor, color: color.label.tips },
  link: { fontSize: fontSize.common, color: color.font.textEmphasisTips },
  window: { width: windowWidth * 0.9 },
  text: { padding: 16 },
  clause: { fontSize: size.minor, lineHeight: 28 },
  heading: { fontSize: size.main, lineHeight: 28, fontWeight: 'bold' },
});
