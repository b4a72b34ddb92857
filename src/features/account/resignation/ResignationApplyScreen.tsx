/*
 * Shows the resignation form and the past applications in one scrolling list, with the form as the
 * list's header. State and actions come from useResignation, whose list ref lets it refresh the
 * records after a change.
 */
import { StyleSheet, View } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { FormHeader } from './FormHeader';
import { RecordItem } from './RecordItem';
import { recordKey } from './rules';
import { fetchRecords, useResignation } from './useResignation';

/**
 * Defined outside the screen: a new component on each render would make React remount the
 * separators.
 */
const Gap = () => <View style={styles.gap} />;

export default function ResignationApplyScreen() {
  const { form, list, apply, askToWithdraw, busy } = useResignation();
  return (
    <ScreenRoot title="离职申请" loading={busy}>
      <TulvFlatList
        uncontrolled
        ref={list}
        onFetch={fetchRecords}
        keyExtractor={recordKey}
        ListHeaderComponent={<FormHeader form={form} busy={busy} onApply={apply} />}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }) => <RecordItem record={item} onWithdraw={() => askToWithdraw(item)} />}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ gap: { height: 12 } });
