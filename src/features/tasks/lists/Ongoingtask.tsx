/*
 * Shows the orders still to be done, and the task announcement over them. Page one is read
 * whenever the tab comes into view, either by a change of tab or by a return to the screen. When
 * there are no orders, the last finished one, taken from the finishTask model, decides whether the
 * tiles of NoTaskGrid appear.
 */
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useIdentity } from '@/components/hooks/useIdentity';
import { useFocus } from '@/components/hooks/useScreenFocused';
import { ModalBox } from '@/components/ModalBox';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useLoading, useModel } from '@/core/store/hooks';
import { notification } from '@/features/workbench/notices/model';
import { finishTask, mineTask, ORDER_PAGE_SIZE } from '../model';
import { NoTaskGrid } from './NoTaskGrid';
import { OrderCard } from './OrderCard';
import { OrderList } from './OrderList';
import { taskScreenFor } from './rules';

const loadPage = (page: number) => mineTask.getList({ page, pageSize: ORDER_PAGE_SIZE });

export function Ongoingtask({ shown }: { shown: boolean }) {
  const navigation = useAppNavigation();
  // Not lost to a page that lies over the app: loading the list lets go of the open order.
  const inView = useFocus() && shown;
  const { isExternalDriver } = useIdentity();
  const list = useModel(mineTask, (state) => state);
  const busy = useLoading(mineTask, 'getList');
  // The first row of the model that the finished tab uses too; undefined while that model has no
  // rows.
  const lastOrder = useModel(finishTask, (state) => state.listData[0]);

  // Depends on the view alone, so coming back from an order reads the list anew and leaving the
  // tab reads nothing.
  useEffect(() => {
    if (inView) void loadPage(1);
  }, [inView]);

  const open = (id: string) =>
    navigation.navigate(taskScreenFor(isExternalDriver), { title: '行程中', id, isView: false });

  // OrderList uses whenEmpty just for a list that was read and is empty, not for one that failed
  // to load. Dismissing the announcement reads page one again if no orders are listed at that
  // moment.
  return (
    <>
      <OrderList
        list={list}
        busy={busy}
        refreshing={busy}
        threshold={0.01}
        load={loadPage}
        renderCard={(order) => <OrderCard order={order} btns={[{ label: '去完成', onPress: () => open(order.id) }]} />}
        whenEmpty={lastOrder ? <NoTaskGrid lastOrder={lastOrder} /> : undefined}
      />
      <Announcement onDismiss={() => list.listData.length === 0 && loadPage(1)} />
    </>
  );
}

/**
 * Visibility and title come from the notification model, which MineTaskScreen fills on mount.
 */
function Announcement({ onDismiss }: { onDismiss: () => void }) {
  const navigation = useAppNavigation();
  const { modalVisible, dataSource } = useModel(notification, (state) => state);
  const loading = useLoading(notification, 'getQueryModule');

  // Builds a handler that hides the box before it goes on. The detail page is pushed on top of
  // this screen, which stays mounted, so the box would otherwise remain visible.
  const closeAnd = (next: () => void) => () => {
    notification.update({ modalVisible: false });
    next();
  };

  return (
    <ModalBox
      useView
      visible={modalVisible}
      title="任务公告"
      okText="查看详情"
      onOk={closeAnd(() => navigation.push('NotificationDetail', { module: 'mineTask' }))}
      onDismiss={closeAnd(onDismiss)}
    >
      {loading ? <ActivityIndicator color={color.navy} /> : <Text style={styles.title}>{dataSource.title}</Text>}
    </ModalBox>
  );
}

const styles = StyleSheet.create({ title: { padding: 16, textAlign: 'center' } });
