/*
 * Lists the device repair orders page by page and leads to the other two screens. TulvFlatList
 * fetches through getDeviceWarrantyListApi, each row opens the detail screen with its order, and
 * the button below opens the form for a new report.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/list/ListItem';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { ButtonBar } from '../shared/ButtonBar';
import { getDeviceWarrantyListApi } from './api';
import { statusColor } from './statusColor';
import type { DeviceRepairOrder } from './types';

export default function DeviceWarrantyListScreen({ navigation }: ScreenProps<'DeviceWarrantyList'>) {
  // The ref goes to the create screen as a route parameter, so that screen can refresh this list
  // and read its first page after a report. Passing the ref and not its current handle means the
  // handle is looked up when it is needed.
  const listRef = useRef<TulvFlatListHandle<DeviceRepairOrder>>(null);
  return (
    <ScreenRoot title="全部维修单">
      <TulvFlatList<DeviceRepairOrder>
        ref={listRef}
        uncontrolled
        onFetch={getDeviceWarrantyListApi}
        keyExtractor={(order) => order.deviceRepairId}
        renderItem={({ item: order }) => (
          <ListItem
            headerStyle={styles.noHeader}
            contentTitle={order.repairStatus?.value}
            contentTitleStyle={statusColor(order)}
            contentData={[
              { label: '车牌号', value: order.carId },
              { label: '报修硬件', value: order.repairDeviceType },
              { label: '上报时间', value: order.reportTime },
            ]}
            btns={[{ label: '查看详情', onPress: () => navigation.navigate('DeviceWarrantyDetail', { order }) }]}
          />
        )}
      />
      <ButtonBar
        buttons={[{ title: '新增', onPress: () => navigation.navigate('DeviceWarrantyCreate', { listRef }) }]}
      />
    </ScreenRoot>
  );
}

/**
 * The status is shown as the content title, so the item's header is hidden.
 */
const styles = StyleSheet.create({ noHeader: { display: 'none' } });
