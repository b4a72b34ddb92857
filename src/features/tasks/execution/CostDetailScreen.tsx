/*
 * Shows one order to its driver, or read-only to someone who views it. The route's id is loaded
 * into the shared task store, and the order read from there feeds the assignment check, the
 * transport change and the card. Changing drivers, scanning a trailer and changing the transport
 * get the assignment check to run first. Leaving the screen closes the order in the store.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderLink } from '@/components/HeaderLink';
import { useIdentity } from '@/components/hooks/useIdentity';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { NewDrawer } from '@/components/NewDrawer';
import { copy } from '@/components/phoneNumbers';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, flexStyles, size } from '@/components/theme';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { useOrderChecks } from '@/features/inspections/vehicleCheck/model';
import { RoutePlan } from '@/features/navigation/shared/RoutePlan';
import { toast } from '@/platform/toast';
import { DriverDrawer } from '../changes/DriverDrawer';
import { closeOrder, mineTask } from '../model';
import { isInternalOrder, isTransportFinished } from '../rules';
import { OrderMissing } from '../shared/OrderMissing';
import type { Order } from '../types';
import { Card } from './Card';
import { mayChangeDrivers } from './rules';
import { useAssignmentCheck } from './useAssignmentCheck';
import { useOpenOrder } from './useOpenOrder';
import { useTrailerScan } from './useTrailerScan';
import { useTransport } from './useTransport';

/**
 * An order of any kind shares the first colour and differs in the second, while a missing order
 * gives plain white.
 */
const backgroundOf = (order: Order): [string, string] =>
  order.id ? ['#3554CE', isInternalOrder(order) ? '#C9A8AE' : '#A9BDC9'] : ['#FFFFFF', '#FFFFFF'];

function copyAddress(address: string) {
  copy(address);
  toast.success('地址已复制');
}

export default function CostDetailScreen({ route, navigation }: ScreenProps<'NewCostDetail'>) {
  const { id, isView = false } = route.params;
  const { isExternalDriver } = useIdentity();
  // Decides both whether the checks and inventories of the vehicles are read and whether the
  // driver change can be offered at all.
  const isOwnDriverAtWork = !isView && !isExternalDriver;
  // Yields the stored order only if its id matches the route's, else an empty order. The tests of
  // `order.id` below therefore tell whether the right order is there, not merely whether the store
  // holds one.
  const { order, load, loadOnReturn } = useOpenOrder(id, isOwnDriverAtWork);
  const checks = useOrderChecks();
  // The last drawer but one is steered from the store through `palnAddress` and `isRoutePlanOpen`,
  // and closing it resets both together.
  const { isShowCheckBtn, palnAddress, isRoutePlanOpen, orderStatus } = useModel(mineTask, (state) => state);
  const loading = useOwnLoading(mineTask, 'selectOrderByDriverAndOrder');
  // The id is undefined until the order has loaded, and the check then returns without asking the
  // server or running its follow-up.
  const checkOrderInfo = useAssignmentCheck(order.id);
  const { changeTransStatus, isWaiting, isChanging, isSending } = useTransport(order, checkOrderInfo);
  // A change that follows a vehicle check reads the order itself.
  useOnReturn(() => (isChanging && order.id) || loadOnReturn());
  const scanTrailer = useTrailerScan();
  // Set only from within the assignment check, so the drawer stays shut when the order has passed
  // to another crew.
  const [isDrawerOpen, setDrawerOpen] = useState(false);

  // A first load has nothing to show yet and counts as loading. A reload of an order already on
  // screen does not, since its id is still there.
  const isOpening = !order.id && orderStatus === 'loading';
  // The notice waits until loading has ended. The focus condition keeps it from flashing up while
  // the screen is being left, when `leave` has already closed the order.
  const isMissing = useScreenFocused() && !order.id && !isOpening;
  // Taken once per render, so that the header and the card judge their time limits by the same
  // moment.
  const now = dayjs();
  // Without an order the page is white, and the way back must still show.
  const tint = order.id ? color.font.textInBg : color.font.textMain;

  // Goes back first and closes the order after it. The other way round the screen would lose its
  // order while still focused.
  function leave() {
    navigation.goBack();
    closeOrder();
  }

  return (
    <LinearGradient colors={backgroundOf(order)} style={flexStyles.flex1}>
      <ScreenRoot
        title={
          <Text role="heading" style={[styles.title, { color: tint }]}>
            {isTransportFinished(order) ? '运输完成' : '行程中'}
          </Text>
        }
        headerRight={
          isOwnDriverAtWork && mayChangeDrivers(order, now) ? (
            <HeaderLink
              label="变更驾驶员"
              style={styles.action}
              onPress={() => checkOrderInfo(() => setDrawerOpen(true))}
            />
          ) : null
        }
        backFun={leave}
        backIconColor={tint}
        barStyle={order.id ? 'light-content' : 'dark-content'}
        rootStyle={styles.clear}
        headerStyle={styles.clear}
        containerStyle={styles.clear}
        loading={loading || isWaiting || isOpening}
      >
        {order.id ? (
          <ScrollView>
            <Card
              facts={{ ...checks, order, now, isView, isExternalDriver, isShowCheckBtn }}
              checkOrderInfo={checkOrderInfo}
              btnPress={changeTransStatus}
              isSending={isSending}
              onScanPress={(station, index) => checkOrderInfo(() => scanTrailer(station, index))}
              onLongPressAddress={copyAddress}
            />
          </ScrollView>
        ) : null}
        {isMissing ? <OrderMissing onReload={load} /> : null}
        <RoutePlan
          address={palnAddress}
          isOpen={isRoutePlanOpen}
          closeDrawer={() => mineTask.resetState('palnAddress', 'isRoutePlanOpen')}
        />
        <NewDrawer isOpen={isDrawerOpen} drawerHeight="65%" closeDrawer={() => setDrawerOpen(false)}>
          <DriverDrawer />
        </NewDrawer>
      </ScreenRoot>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  title: { fontWeight: size.midWeight },
  action: { color: color.font.textInBg },
});
