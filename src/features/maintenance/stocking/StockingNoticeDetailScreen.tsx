/*
 * Lists the vehicles of a stocking month and opens the products of the one pressed. Rows come from
 * the `stockingNotice` model through the list's fetch, while the heading comes from the route
 * params.
 */
import { StyleSheet } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { stockingNotice } from './model';
import { NoticeDetailItem } from './NoticeItem';
import type { StockingCarRow } from './types';

/**
 * Rows are keyed by position, so a key does not identify a vehicle. A missing mileage leaves the
 * unit standing alone, and a missing month gives an empty heading.
 */
export default function StockingNoticeDetailScreen({ navigation, route }: ScreenProps<'StockingNoticeDetail'>) {
  return (
    <ScreenRoot title={route.params.stockMonthStr ?? ''} containerStyle={styles.page}>
      <TulvFlatList<StockingCarRow>
        uncontrolled
        onFetch={stockingNotice.queryNoticeDetailDatas}
        keyExtractor={(_, index) => index}
        renderItem={({ item }) => (
          <NoticeDetailItem
            title={item.carId}
            rightTitle={`${item.maintainMileage ?? ''} 万公里`}
            onPress={() => navigation.navigate('StockingProductDetail', { item })}
          />
        )}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: color.background.blockBg } });
