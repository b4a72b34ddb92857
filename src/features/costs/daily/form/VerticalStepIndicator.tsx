/*
 * Draws a claim's approval trail as a vertical chain of steps, joined by a line. The filing is put
 * in front as a step of its own, and the nodes follow in the order received. Everything comes from
 * the trail passed in.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { OaApproval, OaNode } from '../types';

/**
 * Pairs a label with the node field it introduces, in display order. The const assertion keeps the
 * field names literal, so step[field] is type-checked.
 */
const LINES = [
  ['审核人:', 'handlerName'],
  ['审核时间:', 'time'],
  ['审核意见:', 'operate'],
  ['审核备注:', 'note'],
] as const;

/** A claim's approval trail, from its filing on. */
export function VerticalStepIndicator({ trail }: { trail: OaApproval }) {
  if (!trail.oaDataList?.length) return null;
  // The filing step has no operate or note, and lines with an empty field are left out together
  // with their label. Two nodes give three steps, with a connecting line beside the first two.
  const steps: OaNode[] = [
    { nodeName: '起点', handlerName: trail.createName, time: trail.createTime },
    ...trail.oaDataList,
  ];

  return (
    <View style={styles.trail}>
      <View style={styles.head}>
        <Text style={styles.name}>审核信息:{trail.oaId}</Text>
        <Text style={styles.status}>{trail.auditStatus?.value}</Text>
      </View>
      {steps.map((step, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: nodes have no id and their names may repeat
        <View key={index} style={styles.step}>
          <View style={styles.rail}>
            <Glyph name="circle-check" size={20} color={color.theme} />
            {index < steps.length - 1 ? <View style={styles.link} /> : null}
          </View>
          <View style={styles.texts}>
            {step.nodeName ? <Text style={styles.name}>{step.nodeName}</Text> : null}
            {LINES.filter(([, field]) => step[field]).map(([label, field]) => (
              <Text key={field} style={styles.line}>{`${label}${step[field]}`}</Text>
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The link stretches down the rail to the next icon. The space between steps is padding inside the
 * texts, since a gap between the steps would break the line.
 */
const styles = StyleSheet.create({
  trail: { marginHorizontal: 16 },
  head: { marginBottom: 16, flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1, fontSize: size.minor, fontWeight: size.midWeight },
  status: { fontSize: size.minor, color: color.theme },
  step: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center' },
  link: { flex: 1, width: 2, backgroundColor: color.theme },
  texts: { flex: 1, paddingBottom: 16, gap: 4 },
  line: { fontSize: size.tips, color: color.font.textTips },
});
