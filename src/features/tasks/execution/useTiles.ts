/*
 * Turns the tiles allowed for an order into labelled buttons with their actions. Most actions have
 * the server confirm the crew first and navigate only as the follow-up of that check, so an order
 * handed to others opens nothing. The two vehicle checks go through their own gate instead, and
 * attendance asks beforehand whether clocking is possible.
 */
import { CommonActions } from '@react-navigation/native';
import type { CardProButton } from '@/components/cards/CardPro';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import type { RouteArgs } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { selectWhetherClock } from '@/features/clockin/dock/api';
import { abnormalEvents } from '@/features/navigation/eventReport/model';
import * as icons from '@/icons/cardButtons';
import { toast } from '@/platform/toast';
import { type CardFacts, shownTiles, type Tile } from './cardRules';
import { openCarCheck } from './openCarCheck';
import type { CheckOrderInfo } from './useAssignmentCheck';

export function useTiles(facts: CardFacts, checkOrderInfo: CheckOrderInfo): CardProButton[] {
  const navigation = useAppNavigation();
  const { order, isDispatchCarCheck, isReceiveCarCheck } = facts;
  const orderId = order.id ?? '';

  // Spread first, `params` cannot replace `pushPageNameSource`, which carries the name of the
  // target route. The promise ends with the assignment check, which may have refused to navigate.
  const open = (...[route, params]: RouteArgs) =>
    checkOrderInfo(() => navigation.dispatch(CommonActions.navigate(route, { ...params, pushPageNameSource: route })));

  // Two questions come before the screen: whether the order can be clocked, then, within `open`,
  // whose order it is. A refusal shows the server's message if there is one. Awaiting `open` keeps
  // the flight going until the second answer is in.
  const [openAttendance] = useSingleFlight(async () => {
    const answer = await selectWhetherClock({ orderId });
    if (isSuccess(answer)) await open('Attendance');
    else if (answer?.message) toast.error(answer.message);
  });

  // The event screen gets no order in its parameters, so the id is put into the event store before
  // it opens.
  function reportEvent() {
    abnormalEvents.update({ orderId });
    void open('NewEventReport');
  }

  const done = { isDispatchCarCheck, isReceiveCarCheck };
  // Typed by `Tile`, so a tile added to the visibility rules does not compile until it has a
  // label, icon and action here. The order of these entries has no effect on the screen.
  const tiles: Record<Tile, [label: string, icon: string, onPress: () => void]> = {
    dock: ['靠台打卡', icons.attendanceWhiteSvg, () => open('CarStage', { orderId })],
    attendance: ['考勤打卡', icons.attendanceWhiteSvg, openAttendance],
    trailerMove: ['考勤打卡', icons.attendanceWhiteSvg, () => open('TrailerAttendance')],
    fuel: ['集中加油', icons.oilWhiteSvg, () => open('QrCode')],
    cost: ['费用报销', icons.costWhiteSvg, () => open('IncidentReporting')],
    event: ['事件上报', icons.reportWhiteSvg, reportEvent],
    load: ['载重录入', icons.loadCarSvg, () => open('LoadCar')],
    urea: ['尿素加注', icons.ureaWhiteSvg, () => open('ScanCode', { carId: order.carId, type: 'AddUrea' })],
    dispatchCheck: [
      '出车检查',
      icons.sendCarIconSvg,
      () => openCarCheck(order, { checkType: 'DISPATCH_CAR_CHECK', ...done }),
    ],
    receiveCheck: [
      '收车检查',
      icons.getCarIconSvg,
      () => openCarCheck(order, { checkType: 'RECEIVE_CAR_CHECK', ...done }),
    ],
    receipt: ['回单上传', icons.ureaWhiteSvg, () => open('Receipt', { orderId, type: 'Receipt' })],
    inventory: ['车辆盘点', icons.sendCarIconSvg, () => open('OrderCheckCarTrailer', { costInfo: order })],
  };

  // Both the selection and the sequence come from `shownTiles`.
  return shownTiles(facts).map((tile) => {
    const [label, icon, onPress] = tiles[tile];
    return { label, icon, onPress };
  });
}
