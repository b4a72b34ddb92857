import { StyleSheet, View } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import type { PageQuery } from '@/components/paging/types';
import { ScreenRoot } from '@/components/ScreenRoot';
import { selectDriverResignApplyList } from './api';
import { FormHeader } from './FormHeader';
import { RecordItem } from './RecordItem';
import { asPage, recordKey } from './rules';
import { useResignation } from './useResignation';

async function fetchRecords({ page, pageSize }: PageQuery) {
  const answer = await selectDriverResignApplyList({ page, pageSize });
  return answer && { ...answer, data: asPage(answer.data, pageSize) };
}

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
