/*
 * Shows one handover record as a card: its status text when there is one, the label and value
 * pairs from cardPairs, and one pressable row for each entry of cardActions. What is shown and
 * offered is decided in those two functions from the record and the login name. A press hands the
 * chosen action to open, which may mark the record as current in the carHandover store and then
 * navigates.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { LabelledValue } from '@/components/list/LabelledValue';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, size } from '@/components/theme';
import { useUser } from '@/core/hooks/useUser';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { push } from '@/icons/arrows';
import { carHandover } from '../model';
import type { HandoverRecord } from '../types';
import { type CardAction, cardActions, cardPairs } from './rules';

export function RecordCard({ record }: { record: HandoverRecord }) {
  const navigation = useAppNavigation();
  const user = useUser();

  function open({ route, params, becomesCurrent }: CardAction) {
    // The store is written before navigating, so the id is already current when the route opens.
    // For record "7" of type 66403 in status 66103, the receiver's view action sets
    // curCarHandoverId to "7".
    if (becomesCurrent) carHandover.update({ curCarHandoverId: record.carHandoverId });
    navigation.navigate(route, params);
  }

  return (
    <View testID={`handover-${record.carHandoverId}`} style={styles.card}>
      {record.handoverStatus?.value ? <Text style={styles.status}>{record.handoverStatus.value}</Text> : null}
      <View style={styles.pairs}>
        {cardPairs(record).map(({ label, value }) => (
          <LabelledValue key={label} label={`${label}:`} value={value} style={styles.pair} />
        ))}
      </View>
      {cardActions(record, user?.loginName).map((action) => (
        <TouchableOpacityEm
          key={action.label}
          aria-label={action.label}
          style={styles.action}
          onPress={() => open(action)}
        >
          <Text style={styles.value}>{action.label}</Text>
          <Icons xml={push} size={16} />
        </TouchableOpacityEm>
      ))}
    </View>
  );
}

/**
 * Two pairs share a row because each takes 50% of the width. Their spacing is padding inside that
 * half, since a column gap would push the second pair onto a new line.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 12, marginTop: 12, paddingHorizontal: 12, paddingTop: 12 },
  status: { fontSize: 24 },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6, paddingVertical: 10 },
  pair: { width: '50%', gap: 4, paddingRight: 6 },
  value: { flex: 1, fontSize: size.minor },
  action: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: size.hairlineWidth,
    borderTopColor: color.border.split,
  },
});
