/*
 * Shows one order with its heading, menu and legs, either for the id in the route or, as a tab,
 * for the trip chosen in `useTrips`. The order id picked here drives the rest: `useOrderDetail`
 * reads the record, `useDetailNavigation` starts navigation for its legs, and the drawers open on
 * it. Both drawers' state is tied to that id, so stepping to another trip closes them. Until there
 * is an id, `NoTrip` takes the place of the order.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { type Awaiting, isLost } from '@/core/hooks/useLookUp';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { OffRouteMapDrawer } from '@/features/navigation/shared/OffRouteMapDrawer';
import { CopyButtonProvider } from '@/newcomponents/CopyButton';
import { closeOrder } from '../model';
import { isInternalOrder } from '../rules';
import { DriverDrawers } from '../shared/drivers/DriverDrawers';
import { OrderMissing } from '../shared/OrderMissing';
import { LegCard } from './LegCard';
import { MenuCard } from './MenuCard';
import { OrderHeading } from './OrderHeading';
import { TripBar } from './TripBar';
import { useDetailNavigation } from './useDetailNavigation';
import { useOrderDetail } from './useOrderDetail';
import { useTrips } from './useTrips';

const TAB_EDGES = ['top', 'left', 'right'] as const;

/** State that is dropped when the tab turns to another order. A late call for the former one changes nothing. */
function useOrderState<Value>(orderId: string | undefined) {
  // The id is stored beside the value, so a value can be told apart from one that was set for
  // another order.
  const [held, setHeld] = useState<{ orderId?: string; value?: Value }>({ orderId });
  // Setting state while rendering makes React render again at once, before children see the old
  // value. The condition ends the loop: after a turn from A to B the second pass finds B held and
  // sets nothing.
  if (held.orderId !== orderId) setHeld({ orderId });
  // The setter keeps the id it was created with. One made for A and called after the turn to B
  // finds B in the state and returns that same state.
  const set = (value?: Value) => setHeld((state) => (state.orderId === orderId ? { orderId, value } : state));
  return [held.value, set] as const;
}

function NoTrip({ waiting, load }: { waiting: boolean; load: Awaiting }) {
  // The lost case goes first, as the notice below would otherwise tell a driver whose trips failed
  // to load that he has none.
  if (isLost(load)) return <LoadAgain lookUps={[load]} />;
  return <Text style={styles.notice}>{waiting ? '加载任务数据中...' : '您暂时没有任务'}</Text>;
}

/** One order with its legs. Without an id it is the home screen's task tab, and steps through the ongoing orders. */
export default function TaskDetailScreen({ navigation, route }: ScreenProps<'TaskDetail'>) {
  const { id, isView = false } = route.params ?? {};
  // An empty id counts as none, here and in the `||` below, so both agree on when the trip list
  // decides.
  const isTab = !id;
  const trips = useTrips();
  const orderId = id || trips.orderId;
  // With an id in the route the trip list has no say, so its loading must not hold back this
  // order.
  const waiting = isTab && trips.waiting;
  const { order, applyInfo, isLoading, isFetching, reload } = useOrderDetail(orderId, waiting);
  const { handleAMapNaviEvent, naviLoading } = useDetailNavigation(route.key, orderId, order);
  // Holds the `orderSectionId` of the leg whose drivers are shown; undefined means the drawer is
  // closed.
  const [driversLeg, setDriversLeg] = useOrderState<string>(orderId);
  const [mapVisible = false, setMapVisible] = useOrderState<boolean>(orderId);

  function leave() {
    smartGoBack(navigation);
    closeOrder();
  }

  // The order id as key remounts the provider and all beneath it on a step to another trip, so
  // scroll position and local state do not carry over. The drawers are its sibling, hence the
  // `drivers-` prefix that keeps the two keys distinct.
  return (
    <ScreenRoot
      noHeader={isTab}
      edges={isTab ? TAB_EDGES : undefined}
      loading={isLoading || naviLoading}
      backFun={leave}
      backIconColor={color.icon.light}
      barStyle="light-content"
      rootStyle={styles.page}
      headerStyle={styles.page}
      containerStyle={styles.page}
    >
      {isTab ? (
        <TripBar onPrevious={trips.onPrevious} onNext={trips.onNext} onAll={() => navigation.navigate('NewMineTask')} />
      ) : null}
      {waiting || !orderId ? (
        <NoTrip waiting={waiting} load={trips.load} />
      ) : (
        <CopyButtonProvider key={orderId}>
          <OrderHeading order={order} onMap={() => setMapVisible(true)} />
          <ScrollView>
            <MenuCard orderId={orderId} order={order} applyInfo={applyInfo} isView={isView} onReload={reload} />
            {order.id || isLoading ? null : <OrderMissing loading={isFetching} onReload={reload} />}
            {order.sectionPojoList?.map((section, position) => (
              <LegCard
                key={section.orderSectionId}
                order={order}
                section={section}
                position={position}
                isView={isView}
                onDrivers={() => setDriversLeg(section.orderSectionId)}
                onNavigate={() => handleAMapNaviEvent(section)}
              />
            ))}
          </ScrollView>
          {isInternalOrder(order) ? (
            <OffRouteMapDrawer orderId={orderId} visible={mapVisible} setVisible={() => setMapVisible(false)} />
          ) : null}
        </CopyButtonProvider>
      )}
      <DriverDrawers
        key={`drivers-${orderId}`}
        visible={driversLeg !== undefined}
        orderId={orderId}
        orderSectionId={driversLeg ?? ''}
        onClose={() => setDriversLeg(undefined)}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.formBg },
  notice: { marginTop: '50%', textAlign: 'center', fontSize: size.main, color: color.font.textInBg },
});
