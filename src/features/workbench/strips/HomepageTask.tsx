/*
 * Draws pending orders, training plans or evaluations as a compact card of rows to press. The kind
 * selects a list from the stores, a builder turns each record into a common row shape, and one
 * layout draws them all with the text styles of that kind. The card only reads the lists, so they
 * have to be loaded elsewhere, and each row brings its own press action.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, size, themeVars } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { mineTask } from '@/features/tasks/model';
import { training } from '@/features/training/course/model';
import { evaluationRow, type StripRow, taskRow, trainingRow } from './stripRows';

/**
 * Follows the keys of `looks`, so a new kind starts there and then needs its own branch in
 * `useRows`, where whatever is neither 'task' nor 'training' counts as an evaluation.
 */
type Kind = keyof typeof looks;

function useRows(type: Kind): StripRow[] {
  // All three lists are read whatever the kind, because hooks must run in the same order on every
  // render.
  const orders = useModel(mineTask, (state) => state.onWayOrderData);
  const plans = useModel(training, (state) => state.trainingPlanData);
  const evaluations = useModel(training, (state) => state.needEvaluateData);
  if (type === 'task') return orders.map(taskRow);
  return type === 'training' ? plans.map(trainingRow) : evaluations.map(evaluationRow);
}

/** A small card with the driver's pending items of one kind; nothing when there are none. */
export const HomepageTask = memo(function HomepageTask({ type = 'task' }: { type?: Kind }) {
  const rows = useRows(type);
  const look = looks[type];
  // Has to stay below `useRows`, as a return before the hooks would change their number between
  // renders.
  if (rows.length === 0) return null;
  return (
    <View style={styles.card}>
      <ScrollView>
        {rows.map(({ key, first, second, note, action, open }, index) => (
          <TouchableOpacityEm
            key={key}
            aria-label={`${action} ${first}`}
            onPress={open}
            style={[styles.row, index > 0 && styles.divided]}
          >
            <View style={common.flex1}>
              <Text numberOfLines={1} style={look.first}>
                {first}
              </Text>
              <Text numberOfLines={1} style={[styles.second, look.second]}>
                {second}
                {note ? <Text style={styles.note}>{note}</Text> : null}
              </Text>
            </View>
            <Text style={styles.action}>{action}</Text>
            <Glyph name="right" size={12} color={themeVars.black} />
          </TouchableOpacityEm>
        ))}
      </ScrollView>
    </View>
  );
});

/** The pair at the foot of the workbench, the mine tab and the to-do list. */
export function TrainingStrips() {
  // Each strip hides by itself, so this shows two cards, one or none.
  return (
    <>
      <HomepageTask type="training" />
      <HomepageTask type="needEvaluate" />
    </>
  );
}

/**
 * Standing below the component is fine, since it is read only during a render, after the module
 * has loaded.
 */
const looks = {
  task: StyleSheet.create({ first: { fontSize: size.minor, fontWeight: 'bold' }, second: { color: '#999' } }),
  training: StyleSheet.create({
    first: { fontSize: size.tips, color: themeVars.black },
    second: { color: themeVars.black },
  }),
  needEvaluate: StyleSheet.create({
    first: { fontSize: size.tips, fontWeight: '700' },
    second: { color: color.font.textTips },
  }),
};

/**
 * At 50 a row, the maximum height of 100 shows two rows; further ones are reached by scrolling.
 */
const styles = StyleSheet.create({
  card: {
    maxHeight: 100,
    marginHorizontal: 5,
    marginBottom: 5,
    borderRadius: 5,
    backgroundColor: color.background.blockBg,
    boxShadow: '0 1px 4px rgba(0,0,0,0.18)',
  },
  row: { height: 50, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 2 },
  divided: { borderTopWidth: 0.3, borderTopColor: '#CCC' },
  second: { marginTop: 2, fontSize: size.tips },
  note: { fontSize: size.minor, color: themeVars.red },
  action: { marginLeft: 6, fontSize: size.tips },
});
