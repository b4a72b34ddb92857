/*
 * Puts the bill screen together: month strip, paged receipt and filter drawer over a gradient.
 * What is shown comes from the serviceBill store, and what the user does goes to useBills, which
 * changes the store and refreshes the list through the ref given to PagedList. The bills look like
 * one long receipt because header, items, separators and torn edge share the same side margin.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { PagedList } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { BillFilterDrawer } from './BillFilterDrawer';
import { DataFlatListHeader } from './DataFlatListHeader';
import { DataFlatListItem } from './DataFlatListItem';
import { MonthStrip } from './MonthStrip';
import { serviceBill } from './model';
import { RECEIPT_MARGIN, Sawtooth } from './Sawtooth';
import type { Bill } from './types';
import { useBills } from './useBills';

/**
 * Defined outside the screen so that its identity stays the same across renders and the separators
 * are not remounted.
 */
const Separator = () => <View style={styles.separator} />;

export default function ServiceBillScreen() {
  // activeIndex is null until initPage has built the months, and the strip stays away until then.
  // MonthStrip can therefore count on a real index.
  const { hasAudit, serviceBillList, total, pageSize, monthFlatData, activeIndex } = useModel(
    serviceBill,
    (state) => state,
  );
  const bills = useBills();
  // Names the list that a press leads to, so it is the opposite of the title: with hasAudit true
  // the title reads 已审核账单 and the link 待审核.
  const otherList = hasAudit ? '待审核' : '已审核';

  return (
    <LinearGradient colors={['#3554CE', '#6C7BE8', '#E9EBFA']} style={common.flex1}>
      <ScreenRoot
        title={
          <Text role="heading" style={styles.title}>
            {hasAudit ? '已审核账单' : '待审核账单'}
          </Text>
        }
        headerRight={<HeaderLink label={otherList} style={styles.action} onPress={bills.switchList} />}
        backIconColor={color.icon.light}
        barStyle="light-content"
        headerStyle={styles.clear}
        containerStyle={styles.clear}
      >
        {activeIndex === null ? null : (
          <MonthStrip months={monthFlatData} activeIndex={activeIndex} onChoose={bills.chooseMonth} />
        )}
        <PagedList<Bill>
          ref={bills.list}
          onFetch={bills.fetchPage}
          dataSource={serviceBillList}
          total={total}
          pageSize={pageSize}
          keyExtractor={({ id }) => id}
          emptyView={() => <ListEmptyComponent load={bills.load} style={styles.empty} />}
          ListHeaderComponent={DataFlatListHeader}
          ItemSeparatorComponent={Separator}
          renderItem={({ item, index }) => (
            <>
              <DataFlatListItem bill={item} />
              {index === serviceBillList.length - 1 ? <Sawtooth /> : null}
            </>
          )}
        />
        <BillFilterDrawer onConfirm={bills.applyFilter} />
      </ScreenRoot>
    </LinearGradient>
  );
}

/**
 * The clear style lets the gradient show through the header and the container. Texts that lie
 * directly on it take the textInBg colour.
 */
const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  title: { fontSize: size.main, fontWeight: 'bold', color: color.font.textInBg },
  empty: { color: color.font.textInBg },
  action: { color: color.font.textInBg },
  separator: { height: size.hairlineWidth, marginHorizontal: RECEIPT_MARGIN, backgroundColor: color.border.split },
});
