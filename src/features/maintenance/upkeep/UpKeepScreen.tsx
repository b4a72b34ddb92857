/*
 * Lists upkeep tasks page by page and opens one as a record screen. The list and the opened record
 * both live in `upKeep`, so the record screen gets no route parameters. An `id` in this screen's
 * own route loads the list for that id first and then opens the record.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { Icons } from '@/components/Icons';
import { List } from '@/components/list/List';
import { PagedList } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { useEvent } from '@/core/hooks/useEvent';
import type { Id } from '@/core/id';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { garyReportSvg } from '@/icons/records';
import { upKeep } from './model';

export default function UpKeepScreen({ navigation, route }: ScreenProps<'UpKeep'>) {
  const { dataSource, total, pageSize, reloads } = useModel(upKeep, (state) => state);

  const open = useEvent((carMaintainId: Id | undefined) => {
    // The focus test stops a second tap from pushing the record twice, and a slow list load from
    // opening it after the user has moved on.
    if (carMaintainId === undefined || !navigation.isFocused()) return;
    // The read is started but not awaited: the record screen opens at once and shows the loading
    // state itself.
    void upKeep.getCarMaintainMonitorById({ carMaintainId });
    navigation.dispatch(StackActions.push('UpKeepRecord'));
  });

  const id = route.params?.id;
  // A changed `pageSize` runs this again, but `open` does nothing while the record lies on top.
  useEffect(() => {
    if (id) void upKeep.getCarMaintainMonitorList({ isRefresh: true, page: 1, pageSize, id }).then(() => open(id));
  }, [id, pageSize, open]);

  return (
    <ScreenRoot title="保养记录">
      <PagedList
        dataSource={dataSource}
        total={total}
        pageSize={pageSize}
        restartKey={reloads}
        onFetch={upKeep.getCarMaintainMonitorList}
        keyExtractor={(task) => task.id}
        renderItem={({ item: task }) => (
          <List.Item
            icon={<Icons xml={garyReportSvg} size={18} />}
            headerTitle="保养业务"
            contentTitle={task.maintainStatus?.value}
            contentData={[
              { label: '车牌号', value: task.carId },
              { label: '需要保养时间', value: task.adviceTime },
              { label: '超时间未领取', value: task.isOvertime?.value },
            ]}
            btns={[{ label: '查看详情', onPress: () => open(task.carMaintainId) }]}
          />
        )}
      />
    </ScreenRoot>
  );
}
