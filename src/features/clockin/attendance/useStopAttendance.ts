/*
 * Holds the state behind the stop clock-in: the chosen stop, the stop whose drawer is open, and
 * the props of both buttons. Each new order sets the choice back to its default stop. A departure
 * runs here to its end, from the form check through punch mode and position to the punch. An
 * arrival only sets arrivingAt, and the same punch function is handed out with it.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { showAlert } from '@/core/alerts';
import { DATE_TIME } from '@/core/helpers/time';
import { lostIf } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useThrottled } from '@/core/hooks/useThrottled';
import { isSuccess } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import { useModel } from '@/core/store/hooks';
import { useScreenOrder } from '@/features/tasks/shared/withOrder';
import { device } from '@/platform/device';
import { selectPunchMode } from '../drawer/api';
import { NO_COORDINATES } from '../drawer/ClockInMachine';
import { CHOOSE_STOP } from './formItems';
import { attendance } from './model';
import { defaultStop, departurePunch, disableBtnStatus, punchedStop, stopOf } from './rules';
import type { OrderStopInfo } from './types';
import { useClockOrder } from './useClockOrder';
import { useStopPunch } from './useStopPunch';

const THROTTLE_MS = 3000;

/** The choice of a stop, and the departure and arrival there. */
export function useStopAttendance() {
  const { order, orderLoad, isLost, form, loading, isOpening } = useClockOrder();
  const { id: orderId, orderType } = useScreenOrder();
  const businessType = orderType?.name;
  const { getCurrentLocationPromise } = useMap('position');
  const punch = useStopPunch();
  const [stopSeq, chooseStop] = useState<number>();
  /** The stop for which the drawer is open. */
  const [arrivingAt, setArrivingAt] = useState<number>();
  // Looked up from the current order on each render, so a reread shows at once whether the stop
  // has been clocked. With nothing chosen, undefined becomes NaN, which equals no stopSeq.
  const stop = stopOf(order, stopSeq);

  // Serves both the first load and the retry offered when the records are lost.
  const loadRecords = () => attendance.selectAttendanceOrderOne({ id: orderId });
  const areRecordsLost = useModel(attendance, (state) => state.areRecordsLost);
  useMount(loadRecords);

  // With stops 1, 3 and 4 of which 1 has been left, the choice moves to 3. The form takes its
  // initial value from the same defaultStop, so the two agree after its reset. The empty record
  // from before the first load has no keys and raises no alert; a loaded order without stops does.
  useEffect(() => {
    const next = defaultStop(order);
    chooseStop(next?.stopSeq);
    if (!next && Object.keys(order).length > 0) showAlert('当前订单数据有误，请退出重试');
  }, [order]);

  async function departFrom(from: OrderStopInfo) {
    const punched = punchedStop('DEPART_APP', order, from, businessType);
    const { clockType, id } = punched;
    // The mode is asked before the phone is located, so a refusal ends the departure without a
    // wait for the position.
    const mode = await selectPunchMode({ clockType, id, businessType, locationCode: from.locationCode });
    if (!isSuccess(mode)) return showAlert(mode ? mode.message : '打卡异常请联系管理员');

    // The hook has shown a failure; a cancellation needs no word.
    const position = await getCurrentLocationPromise().catch(() => undefined);
    if (!position) return;
    if (!position.latitude || !position.longitude) return showAlert(NO_COORDINATES);
    const facts = { position, pressedAt: dayjs().format(DATE_TIME), phoneDeviceNo: device.uniqueId };
    await punch(departurePunch(punched, from, facts));
  }

  // Awaiting departFrom makes the check, the locating and the punch one flight. The arrival button
  // is off while departing is set, so the two cannot overlap.
  const [onDepartConfirm, departing] = useSingleFlight(async () => {
    if ((await form.current?.getValues()) && stop) await departFrom(stop);
  });

  // The values only prove that the form is complete; the stop itself comes from the state that
  // chooseStop sets.
  async function onArrivedConfirm() {
    if (!(await form.current?.getValues())) return;
    if (stopSeq) setArrivingAt(stopSeq);
    else showAlert(CHOOSE_STOP);
  }

  // Without a stop both flags are false, which leaves the buttons live so that a press can ask for
  // one.
  const disabled = disableBtnStatus(order, stop);
  // Another press might clock a second time what the last one has clocked.
  const isUnknown = loading || isLost;
  return {
    order,
    lookUps: [orderLoad, lostIf(areRecordsLost, loadRecords)],
    form,
    isOpening,
    chooseStop,
    arrivingAt,
    punch,
    closeDrawer: () => setArrivingAt(undefined),
    arrive: {
      onPress: useThrottled(onArrivedConfirm, THROTTLE_MS),
      disabled: disabled.arrive || isUnknown || departing,
    },
    depart: {
      onPress: useThrottled(onDepartConfirm, THROTTLE_MS),
      disabled: disabled.depart || isUnknown,
      loading: departing,
    },
  };
}
