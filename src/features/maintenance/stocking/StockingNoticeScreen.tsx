/*
 * Lists the months that have a stocking notice and opens one on a press. The rows come from the
 * `stockingNotice` store, which `onFetch` fills in a single read, so the total is simply the
 * number of rows held.
 */
import { StyleSheet } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { stockingNotice } from './model';
import { NoticeItem } from './NoticeItem';
import type { StockingMonth } from './types';

export default function StockingNoticeScreen({ navigation }: ScreenProps<'StockingNotice'>) {
  const held = useModel(stockingNotice, (state) => ({ dataSource: state.noticeDatas, total: state.noticeTotal }));

  function open(month: StockingMonth) {
    // Stored before the move, because `queryNoticeDetailDatas` takes its provider and month from
    // `noticeDetail` and not from the route.
    stockingNotice.update({ noticeDetail: month });
    navigation.navigate('StockingNoticeDetail', month);
  }

  return (
    <ScreenRoot title="备货通知">
      <TulvFlatList<StockingMonth>
        {...held}
        style={styles.list}
        onFetch={() => stockingNotice.queryStockingNoticeDatas()}
        keyExtractor={(_, index) => index}
        renderItem={({ item }) => <NoticeItem title={item.stockMonthStr} onPress={() => open(item)} />}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ list: { marginHorizontal: size.standardPaddingHorizontal } });
