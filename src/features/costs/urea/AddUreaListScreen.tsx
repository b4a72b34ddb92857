/*
 * Lists the driver's urea refuellings page by page and opens one as a modal. TulvFlatList asks for
 * pages through selectPageUrea, which gathers the rows in the addUrea model, and the screen draws
 * them from there. Because the model outlives the screen, the rows are dropped when it closes.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { List } from '@/components/list/List';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { inventorySvg } from '@/icons/spare/pictureTiles';
import { addUrea } from './model';
import type { DetailEntry, UreaRecord } from './types';

/**
 * A cost of 300 becomes "300元"; a missing one leaves the bare unit instead of "undefined元".
 */
const detailsOf = ({ carId, cost, locationName, fuelTime }: UreaRecord): DetailEntry[] => [
  { key: 'carId', label: '车牌号', value: carId },
  { key: 'cost', label: '金额', value: `${cost ?? ''}元` },
  { key: 'locationName', label: '地点', value: locationName },
  { key: 'fuelTime', label: '时间', value: fuelTime },
];

export default function AddUreaListScreen({ navigation }: ScreenProps<'AddUreaList'>) {
  const { addUreaList, total, pageSize } = useModel(addUrea, (state) => state);
  // Besides emptying the list, closeList outdates a page request that is still running, so its
  // answer cannot refill the list after the screen has gone.
  useEffect(() => () => void addUrea.closeList(), []);

  return (
    <ScreenRoot title="尿素加注记录">
      <TulvFlatList<UreaRecord>
        onFetch={addUrea.selectPageUrea}
        dataSource={addUreaList}
        total={total}
        pageSize={pageSize}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <List.Item
            containerStyle={styles.card}
            icon={<SvgXml xml={inventorySvg} width={19.31} height={20} />}
            headerTitle={item.carId}
            contentTitle={item.cost}
            contentData={[
              { label: '加注时间', value: item.fuelTime },
              { label: '加注地点', value: item.locationName },
            ]}
            btns={[
              {
                label: '查看详情',
                // The details are built from the row at the tap, so the modal keeps them whatever
                // happens to the list.
                onPress: () => navigation.navigate('AddUreaDetails', { dataList: detailsOf(item) }),
              },
            ]}
          />
        )}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ card: { marginTop: 16 } });
