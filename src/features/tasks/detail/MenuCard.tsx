/*
 * Shows an order's type, mileage and fuel figures with a grid of side tasks. `menuTiles` picks the
 * labels to show, `useTiles` supplies icon and action for each, and `MenuCard` wraps every action
 * in a check that the order is known. The wrapper also stores the order and starts a refresh
 * before the task opens.
 */
import dayjs from 'dayjs';
import { CardPro, type CardProButton } from '@/components/cards/CardPro';
import { Loading } from '@/components/Loading';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useBackStep } from '@/core/navigation/useSmartBack';
import { useModel } from '@/core/store/hooks';
import { abnormalEvents } from '@/features/navigation/eventReport/model';
import {
  costWhiteSvg,
  loadCarSvg,
  oilWhiteSvg,
  reportWhiteSvg,
  sendCarIconSvg,
  ureaWhiteSvg,
} from '@/icons/cardButtons';
import { toast } from '@/platform/toast';
import { StatusColor } from '../mileage/rules';
import { holdOrder, mineTask, refreshOrder } from '../model';
import { isSameOrder, ORDER_MISSING, withUnit } from '../rules';
import type { MileageApplyInfo, Order } from '../types';
import { useAddUrea } from '../useAddUrea';
import { Facts } from './Facts';
import { menuTiles, type Tile } from './rules';

interface Props {
  /** Known even when the order has failed to load. */
  orderId: string;
  /**
   * Has no `id` when it failed to load.
   */
  order: Order;
  applyInfo?: MileageApplyInfo | null;
  isView: boolean;
  /** Asks again for what has failed to load. */
  onReload: () => void;
}

/**
 * The `Record<Tile, …>` type demands an entry for each tile, so a new label in `Tile` won't
 * compile until it has an action here.
 */
function useTiles({
  orderId,
  order,
  applyInfo,
  onReload,
  addUrea,
}: Props & { addUrea: () => void }): Record<Tile, Omit<CardProButton, 'label'>> {
  const { navigate } = useAppNavigation();
  const audit = applyInfo?.modifyMileageAuditStatus;

  function reportEvent() {
    // The order id travels through the model, not the route's parameters, so it is set before the
    // screen opens.
    abnormalEvents.update({ orderId });
    navigate('NewEventReport', { pushPageNameSource: 'NewEventReport' });
  }

  function correctMileage() {
    // The correction screen gets the mileage record as a parameter. Without one, the driver is
    // warned and the data is requested again.
    if (applyInfo) return navigate('MileageCorrection', { pushPageNameSource: 'MileageCorrection', applyInfo });
    toast.warning('未获取到里程信息，请重试');
    onReload();
  }

  // The badge is the first character of the audit status, and there is none without an audit.
  return {
    集中加油: { icon: oilWhiteSvg, onPress: () => navigate('QrCode', { pushPageNameSource: 'QrCode' }) },
    费用报销: {
      icon: costWhiteSvg,
      onPress: () => navigate('IncidentReporting', { pushPageNameSource: 'IncidentReporting' }),
    },
    事件上报: { icon: reportWhiteSvg, onPress: reportEvent },
    载重录入: { icon: loadCarSvg, onPress: () => navigate('LoadCar', { pushPageNameSource: 'LoadCar' }) },
    尿素加注: { icon: ureaWhiteSvg, onPress: addUrea },
    回单上传: {
      icon: ureaWhiteSvg,
      onPress: () => navigate('Receipt', { pushPageNameSource: 'Receipt', orderId, type: 'Receipt' }),
    },
    车辆盘点: {
      icon: sendCarIconSvg,
      onPress: () => navigate('OrderCheckCarTrailer', { pushPageNameSource: 'OrderCheckCarTrailer', costInfo: order }),
    },
    在途检查: {
      icon: sendCarIconSvg,
      onPress: () =>
        navigate('CarCheck', {
          pushPageNameSource: 'CarCheck',
          checkType: 'IN_TRANSIT_CHECK',
          orderId,
          title: '在途检查',
          orderSectionId: null,
        }),
    },
    里程调整: {
      icon: reportWhiteSvg,
      badge: audit?.value?.[0],
      badgeColor: StatusColor[audit?.name ?? ''],
      onPress: correctMileage,
    },
  };
}

/** The order's key figures and its side tasks. */
export function MenuCard(props: Props) {
  const { orderId, order, isView, onReload } = props;
  // After a failed refresh the record from before still serves the side tasks.
  const known = useModel(mineTask, ({ costInfo }) =>
    !order.id && isSameOrder(costInfo.id, orderId) ? costInfo : order,
  );
  const [addUrea, isCheckingCar] = useAddUrea(known.carId ?? '', { pushPageNameSource: 'ScanCode' });
  // The tiles act on `known`, while the figures and the choice of tiles below still follow
  // `order`.
  const tiles = useTiles({ ...props, order: known, addUrea });
  const goBack = useBackStep();
  // The current time is taken anew on each render, so the choice of tiles can change with a later
  // one.
  const btnList = menuTiles(order, isView, dayjs()).map((label) => ({
    ...tiles[label],
    label,
    // Placed after the spread, this replaces the tile's own `onPress`, which is called at the end.
    onPress() {
      if (!known.id) {
        toast.warning(ORDER_MISSING);
        return onReload();
      }
      // Has to come before the tile's action, as routes such as `QrCode` and `LoadCar` get no
      // order in their parameters.
      holdOrder(known);
      // Dispatch can have changed the truck since.
      void refreshOrder(known.id);
      // The refresh isn't awaited, so the task opens at once and its parameters come from `known`
      // as of this render.
      tiles[label].onPress?.();
    },
  }));

  return (
    <CardPro headerTitle={order.orderType?.value} btnList={btnList}>
      <Facts
        facts={{
          业务性质: order.orderType?.value,
          计划里程: withUnit(order.plannedMileage, '公里'),
          标准油耗: withUnit(order.fuelStandard, '升'),
        }}
      />
      <Loading loading={isCheckingCar} onBack={goBack} />
    </CardPro>
  );
}
