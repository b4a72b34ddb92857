/*
 * Lists the induction exams with the verdict and time of the last attempt, and offers those not
 * yet passed. The rows live in the `driverExam` model: the list asks for pages through its effect
 * and draws what the model then holds.
 */
import { useRef } from 'react';
import { Icons } from '@/components/Icons';
import { List } from '@/components/list/List';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { newsIcon } from '@/icons/records';
import { driverExam } from './model';
import { isPassed, verdictOf } from './rules';
import type { ExamResultRow } from './types';

export function ExamList() {
  const navigation = useAppNavigation();
  const list = useRef<TulvFlatListHandle<ExamResultRow>>(null);
  // The names match the props of the list, so the object can be spread into it.
  const held = useModel(driverExam, ({ examDataSource, total, pageSize }) => ({
    dataSource: examDataSource,
    total,
    pageSize,
  }));
  // An exam taken in the meantime changes its row, so the list is fetched again on return.
  useOnReturn(() => list.current?.executeRefreshAction());

  // The index keeps the keys distinct even if rows share an `examResultId`. The whole row goes
  // along as route params, of which `DriverExamScreen` reads the two ids.
  return (
    <TulvFlatList<ExamResultRow>
      ref={list}
      {...held}
      onFetch={driverExam.selectExamResultPage}
      keyExtractor={(row, index) => `${row.examResultId}-${index}`}
      renderItem={({ item }) => (
        <List.Item
          icon={<Icons xml={newsIcon} size={20} />}
          headerTitle={item.trainName}
          contentTitle={verdictOf(item)}
          contentData={[{ label: '上次考试时间', value: item.examTime }]}
          btns={isPassed(item) ? [] : [{ label: '参加考试', onPress: () => navigation.navigate('DriverExam', item) }]}
        />
      )}
    />
  );
}
