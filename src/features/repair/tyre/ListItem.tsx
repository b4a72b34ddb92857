/*
 * Renders one tyre report as a card with plate, fault, time and service site, plus the dispatcher
 * where one is known. It keeps no state; its one action is handing the dispatcher's number to
 * `phone`.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { phone } from '@/components/phoneNumbers';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { TyreReportRecord } from './types';

export function ListItem({ record }: { record: TyreReportRecord }) {
  // Taken out of the record so that the check for a number also narrows its type inside the
  // `onPress` closure.
  const { dispatchPerson, dispatchPersonPhone } = record;
  // The dispatcher's row appears if either the name or the number is filled, and a dash stands for
  // the one that is not. Empty strings count as missing because the tests use truthiness. Only a
  // real number becomes a pressable link, so there is never a button that dials a dash.
  return (
    <View style={styles.card}>
      <Text style={styles.plate}>{record.brokenCarId}</Text>
      <View style={styles.row}>
        <Text style={styles.tips}>{record.tyreBrokenAppear}</Text>
        <Text style={styles.tips}>{record.createTime}</Text>
      </View>
      <Text style={styles.tips}>{record.serviceSite}</Text>
      {dispatchPerson || dispatchPersonPhone ? (
        <View style={styles.row}>
          <Text style={styles.tips}>{`调度人员：${dispatchPerson || '-'}`}</Text>
          <View style={styles.row}>
            <Text style={styles.tips}>调度人员电话：</Text>
            {dispatchPersonPhone ? (
              <Pressable role="button" aria-label={dispatchPersonPhone} onPress={() => phone(dispatchPersonPhone)}>
                <Text style={[styles.tips, styles.link]}>{dispatchPersonPhone}</Text>
              </Pressable>
            ) : (
              <Text style={styles.tips}>-</Text>
            )}
          </View>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `row` wraps, so a long fault text or phone number moves to a new line, with `rowGap` keeping the
 * lines apart.
 */
const styles = StyleSheet.create({
  card: {
    gap: 6,
    marginHorizontal: 16,
    marginBottom: 10,
    padding: 16,
    borderRadius: 2,
    backgroundColor: color.background.blockBg,
  },
  plate: { fontSize: size.main, fontWeight: 'bold', color: color.font.textMain },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', rowGap: 6 },
  tips: { fontSize: size.minor, color: color.font.textTips },
  link: { color: color.theme },
});
