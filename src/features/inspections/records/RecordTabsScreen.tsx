/*
 * Shows a kind's submitted inspections in a pending, a handled and an ended tab, each a RecordList
 * filtered by that status. The index held here drives the pages and decides which list is active.
 * In place of the standard header the screen draws its own row, with the back button, the tab bar
 * and a plus that leads to the drafts.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabBar } from 'react-native-tab-view';
import { windowWidth } from '@/components/dimensions';
import { Touchable } from '@/components/kit/Touchable';
import { ScreenRoot } from '@/components/ScreenRoot';
import { FLAT_BAR, HEADER_CONTROL_WIDTH, HeaderBack } from '@/components/standardHeader';
import { Text } from '@/components/Text';
import { TabPages } from '@/components/tabs/TabPages';
import { color, size } from '@/components/theme';
import { END, HANDLED, PENDING, VIEW_PENDING } from '@/core/enums';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import type { ScreenProps } from '@/core/navigation/types';
import { type KindRoute, kindOf } from '../kinds';
import { RecordList, type RecordListHandle } from './RecordList';

/**
 * The key serves twice: it identifies the tab and is sent as the checkStatus of the filter. A
 * pending record opens as VIEW_PENDING rather than PENDING, while the other two open under their
 * own status.
 */
const TABS = [PENDING, HANDLED, END].map((status) => ({
  key: status.name,
  title: status.value,
  opensAs: status === PENDING ? VIEW_PENDING : status,
}));

/**
 * Shared by the header row and the tabs, so that a tab is as tall as the row.
 */
const HEADER_HEIGHT = 44;
/**
 * Three tabs of a sixth take half the window and leave the other half to the back and plus
 * buttons. At a width of 360 a tab is 60 wide and the bar 180.
 */
const TAB_WIDTH = windowWidth / 6;

/** A kind's submitted inspections, with one tab for each state of handling. */
export default function RecordTabsScreen({ navigation, route }: ScreenProps<KindRoute<'list'>>) {
  const kind = kindOf(route.name);
  // Only the vehicle list is narrowed to a fleet. The route may come without params, and then the
  // filter names no fleet.
  const reviewedFleetName = kind.id === 'car' ? route.params?.fleetName : undefined;
  const [index, setIndex] = useState(0);
  // Attached to the pending tab's list alone. It is null while that list is not mounted, hence the
  // optional call in useOnReturn.
  const pendingList = useRef<RecordListHandle>(null);
  useOnReturn(() => pendingList.current?.executeRefreshAction());

  // A list is active only while its tab is the chosen one, which keeps the other tabs from loading
  // before they are opened.
  return (
    <ScreenRoot noHeader edges={['top', 'right', 'bottom', 'left']}>
      <TabPages
        routes={TABS}
        index={index}
        onIndexChange={setIndex}
        commonOptions={{ labelStyle: styles.label }}
        renderTabBar={(bar) => (
          <View style={styles.header}>
            <HeaderBack />
            <TabBar
              {...bar}
              activeColor={color.label.main}
              inactiveColor={color.font.textTips}
              style={styles.bar}
              tabStyle={styles.tab}
              indicatorStyle={styles.indicator}
            />
            <Touchable aria-label="新增巡检" style={styles.add} onPress={() => navigation.navigate(kind.routes.drafts)}>
              <Text style={styles.plus}>+</Text>
            </Touchable>
          </View>
        )}
        renderScene={({ route: tab }) => (
          <RecordList
            ref={tab.key === PENDING.name ? pendingList : undefined}
            kind={kind}
            filter={{ reviewedFleetName, checkStatus: tab.key }}
            opensAs={tab.opensAs}
            showsBatch={kind.id === 'dorm'}
            active={tab.key === TABS[index]?.key}
          />
        )}
      />
    </ScreenRoot>
  );
}

/**
 * The bar's width follows the number of tabs, so another entry in TABS widens it and takes room
 * from the buttons beside it.
 */
const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, flexDirection: 'row', justifyContent: 'space-between' },
  bar: { ...FLAT_BAR, width: TAB_WIDTH * TABS.length, backgroundColor: 'transparent', boxShadow: 'none' },
  tab: { width: TAB_WIDTH, minHeight: HEADER_HEIGHT, padding: 0 },
  label: { fontSize: size.minor, fontWeight: 'bold' },
  indicator: { backgroundColor: color.theme },
  add: { width: HEADER_CONTROL_WIDTH, paddingRight: 16, alignItems: 'flex-end', justifyContent: 'center' },
  plus: { fontSize: size.H2, lineHeight: 32, fontWeight: 'bold' },
});
