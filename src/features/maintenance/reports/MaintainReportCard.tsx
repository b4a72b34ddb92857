/*
 * Shows one report as a card, with its status, an optional remark, the facts that have a value,
 * and its actions. It changes nothing itself: each press goes to a callback of the list page,
 * which asks for confirmation where needed. Opening is offered for every report, submitting and
 * deleting only for drafts.
 */
import { StyleSheet, View } from 'react-native';
import { ActionRow } from '@/components/list/ActionRow';
import { LabelledValue } from '@/components/list/LabelledValue';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { DeleteIcon } from './DeleteIcon';
import { isDraft } from './rules';
import type { MaintainReport } from './types';

interface Props {
  report: MaintainReport;
  onOpen: () => void;
  onSubmit: () => void;
  onDelete: () => void;
}

/** A maintenance report or a greasing report in its list. */
export function MaintainReportCard({ report, onOpen, onSubmit, onDelete }: Props) {
  // Facts without a value are dropped instead of shown empty, which includes a mileage of the
  // number 0. The order here is the order on the card.
  const facts = [
    { label: '维修主体', value: report.repairPosition?.value },
    { label: '公里数', value: report.mileage },
    { label: '车牌号', value: report.carTrailerId },
    { label: '维修站', value: report.servicerSiteName },
    { label: '关联车牌', value: report.relationCarTrailerId },
    { label: '提报时间', value: report.reportTime, isWide: true },
  ].filter(({ value }) => value);

  return (
    <View testID={`report-${report.id}`} style={styles.card}>
      <Text style={styles.status}>{report.maintainReportStatus?.value}</Text>
      {report.remark ? <Text style={styles.remark}>{report.remark}</Text> : null}
      <View style={styles.facts}>
        {facts.map(({ label, value, isWide }) => (
          <LabelledValue key={label} label={`${label}:`} value={value} style={[styles.fact, isWide && styles.wide]} />
        ))}
      </View>
      <ActionRow button={{ label: '查看详情', onPress: onOpen }} style={styles.action} />
      {isDraft(report) ? (
        <>
          <ActionRow button={{ label: '提报', onPress: onSubmit }} style={styles.action} />
          <DeleteIcon label="删除" onPress={onDelete} style={styles.delete} />
        </>
      ) : null}
    </View>
  );
}

/**
 * Ordinary facts take half the width, so two share a row; the wide one has a row to itself. The
 * cross is laid over the top right corner and reaches 44 points in (4 from the edge plus 40 wide),
 * while the status text ends 46 points from it (14 padding plus 32 margin), so the two do not
 * overlap.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginTop: 12, marginHorizontal: 12, paddingTop: 14, paddingHorizontal: 14 },
  status: { marginRight: 32, fontSize: size.H3, fontWeight: size.midWeight },
  remark: { marginTop: 4, fontSize: size.minor, color: color.font.textTips },
  facts: { paddingVertical: 12, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  fact: { width: '50%', alignItems: 'baseline', gap: 4 },
  wide: { width: '100%' },
  action: { borderTopWidth: size.hairlineWidth, borderColor: color.border.split },
  delete: { position: 'absolute', top: 6, right: 4 },
});
