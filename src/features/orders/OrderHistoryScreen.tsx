/*
 * Lists past orders page by page, each as a card whose buttons open the order screen to view it,
 * change its drivers or copy it. A card knows nothing of navigation: it builds the parameters and
 * hands them to `onOpen`, which pushes a new order screen on top of the list.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { ListItem } from '@/components/list/ListItem';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { garyReportSvg } from '@/icons/records';
import { selectOrderExtendPage } from './api';
import { canChangeDrivers } from './rules/modes';
import type { AddOrderParams, HistoryRow } from './types';

export default function OrderHistoryScreen({ navigation }: ScreenProps<'OrderHistory'>) {
  // The row's index is part of the key because one car can appear in several rows, and `carId`
  // alone would then repeat.
  return (
    <ScreenRoot title="历史">
      <TulvFlatList<HistoryRow>
        uncontrolled
        onFetch={selectOrderExtendPage}
        keyExtractor={({ carId }, index) => `${carId}${index}`}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => <OrderCard row={item} onOpen={(params) => navigation.push('AddOrder', params)} />}
      />
    </ScreenRoot>
  );
}

function OrderCard({ row, onOpen }: { row: HistoryRow; onOpen: (params: AddOrderParams) => void }) {
  // Takes the view type first and returns the press handler, so each button binds its own.
  // 'copyOrder' gives `isView` false; 'orderDetail' and 'driverModify' both give true.
  const opening = (viewType: AddOrderParams['viewType']) => () =>
    onOpen({ batchNo: row.batchNo, isView: viewType !== 'copyOrder', viewType });
  return (
    <ListItem
      icon={<Icons xml={garyReportSvg} size={18} />}
      headerTitle={row.transportStatus?.value}
      contentTitle={row.actualSchedule}
      contentData={[
        { label: '业务性质', value: row.businessType?.value },
        { label: '运输凭单号', value: row.id },
        { label: '车牌号', value: row.carId },
        { label: '结算里程', value: row.statementMileage },
      ]}
      btns={[
        { label: '查看详情', onPress: opening('orderDetail') },
        { label: '修改驾驶员', onPress: opening('driverModify'), hide: !canChangeDrivers(row) },
        { label: `复制新增订单《${row.batchBusinessType ?? ''}》`, onPress: opening('copyOrder') },
      ]}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

// With a card's own margin this sets the cards 32 apart.
const styles = StyleSheet.create({ separator: { height: 17 } });
