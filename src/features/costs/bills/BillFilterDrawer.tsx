/*
 * Draws the drawer that narrows the bills by dates and operator. Dates are drafted in component
 * state and leave through onConfirm, while the operator goes straight into the serviceBill store.
 * Opening and cancelling are just the showDrawer flag, which the list header sets and close
 * clears. Confirming does not close the drawer here: applyFilter in useBills does so after it has
 * checked the range.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { DatePicker } from '@/components/kit/DatePicker';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { formatTime } from '@/core/helpers/time';
import { useModel } from '@/core/store/hooks';
import { LegacySelect } from '@/forms/widgets/select/LegacySelect';
import { serviceBill } from './model';
import { endOfDay, startOfDay } from './rules';
import type { BillRange } from './types';

interface Props {
  onConfirm: (range: BillRange) => void;
}

/**
 * Needs no props or state, so it sits outside the components and serves both the drawer's own
 * closing and the cancel button.
 */
const close = () => serviceBill.update({ showDrawer: false });

export function BillFilterDrawer({ onConfirm }: Props) {
  const isOpen = useModel(serviceBill, (state) => state.showDrawer);
  return (
    <NewDrawer variant="wide" isOpen={isOpen} drawerHeight={300} closeDrawer={close}>
      <FilterDraft onConfirm={onConfirm} />
    </NewDrawer>
  );
}

/** Lives while the drawer is open, so dates that are not confirmed go with it. */
function FilterDraft({ onConfirm }: Props) {
  // The two times are the range last put in force, by month or by drawer, so the draft starts from
  // what was last asked for.
  const { siftStartTime, siftEndTime, operatorList, siftOperator } = useModel(serviceBill, (state) => state);
  // Seeds only: a later change of the store does not reach a mounted draft. Picked days are
  // widened to whole days, so 5 March 2025 as both start and end gives 2025-03-05 00:00:00 to
  // 2025-03-05 23:59:59.
  const [startTime, setStartTime] = useState(siftStartTime);
  const [endTime, setEndTime] = useState(siftEndTime);

  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <TextButton text="取消" style={styles.action} onPress={close} />
        <TextButton text="确定" style={styles.action} onPress={() => onConfirm({ startTime, endTime })} />
      </View>
      <Text style={styles.section}>按日期筛选</Text>
      <View style={styles.row}>
        <Day title="请选择起始日期" time={startTime} onChange={(day) => setStartTime(startOfDay(day))} />
        <Text>~</Text>
        <Day title="请选择结束日期" time={endTime} onChange={(day) => setEndTime(endOfDay(day))} />
      </View>
      <Text style={styles.section}>按操作人员筛选</Text>
      <LegacySelect
        accessibilityLabel="操作人员"
        placeholder="请选择"
        options={operatorList}
        value={siftOperator}
        onChange={(chosen) => serviceBill.update({ siftOperator: chosen[0] ?? '' })}
      />
    </View>
  );
}

/**
 * The title serves twice, as the picker's heading and as the button's text when formatTime yields
 * null or undefined.
 */
function Day({ title, time, onChange }: { title: string; time: string; onChange: (day: Date) => void }) {
  const [isPicking, setPicking] = useState(false);
  return (
    <>
      <TextButton
        text={formatTime(time, 'YYYY年MM月DD日') ?? title}
        style={styles.day}
        onPress={() => setPicking(true)}
      />
      {isPicking ? (
        <DatePicker
          title={title}
          confirmText="确定"
          date={time}
          onCancel={() => setPicking(false)}
          onConfirm={(day) => {
            // Cancelling also unmounts the picker but skips onChange, so the draft keeps its
            // earlier day.
            setPicking(false);
            onChange(day);
          }}
        />
      ) : null}
    </>
  );
}

function TextButton({ text, style, onPress }: { text: string; style: StyleProp<TextStyle>; onPress: () => void }) {
  return (
    <TouchableOpacityEm aria-label={text} onPress={onPress}>
      <Text style={style}>{text}</Text>
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  action: { fontWeight: 'bold' },
  section: { marginTop: 24, marginBottom: 8, fontSize: size.minor, color: color.font.textTips },
  day: { padding: 10, borderRadius: 8, fontSize: size.minor, backgroundColor: color.background.pageBg },
});
