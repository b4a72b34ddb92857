/*
 * Hosts the transferor and receiver tabs for both driver change and driver departure. The route
 * name selects the kind, with its model and title, and the route parameters supply the
 * handoverType. Both are passed to whichever tab is active.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { ScreenRoot } from '@/components/ScreenRoot';
import { TabPages } from '@/components/tabs/TabPages';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useReadAgain } from '@/core/send/useReadAgain';
import { carHandover, DRIVER_CHANGE, DRIVER_DEPARTURE } from '../model';
import { RecordsLink } from '../RecordsLink';
import { Recipient } from './Recipient';
import { Turnover } from './Turnover';

/**
 * The position here is the tab index: 0 is the transferor, where the screen starts, and
 * RecordsLink relies on that too.
 */
const TABS = [
  { key: 'turnover', title: '移交人', Page: Turnover },
  { key: 'recipient', title: '接收人', Page: Recipient },
];

/** Both drivers open this screen, each on his own tab. A tab exists only while it is active, and so do its timers. */
export default function VehicleHandoverScreen({
  route,
}: Pick<ScreenProps<'CarHandover' | 'DimissionCarHandover'>, 'route'>) {
  // Any route name other than DimissionCarHandover falls to driver change, so a further route
  // needs its own case here.
  const kind = route.name === 'DimissionCarHandover' ? DRIVER_DEPARTURE : DRIVER_CHANGE;
  const [index, setIndex] = useState(0);
  const countPending = useReadAgain(carHandover.selectPendingCount);
  // The pending count is requested once per mount, not on each change of tab.
  useMount(() => void countPending());

  // Opening the records returns to tab 0, which unmounts the receiver's tab and so stops its
  // polling.
  return (
    <ScreenRoot title={kind.title} headerRight={<RecordsLink onOpen={() => setIndex(0)} />}>
      <TabPages
        routes={TABS}
        index={index}
        swipeEnabled={false}
        animationEnabled={false}
        onIndexChange={setIndex}
        renderScene={({ route: tab }) =>
          tab.key === TABS[index]?.key ? <tab.Page kind={kind} handoverType={route.params.handoverType} /> : null
        }
        bar={{
          activeColor: color.theme,
          inactiveColor: color.font.textMain,
          tabStyle: styles.tab,
          indicatorStyle: styles.indicator,
        }}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  tab: { height: 50 },
  indicator: { backgroundColor: color.theme },
});
