/*
 * Shows the open trailer move as a read-only form with a departure and an arrival button, of which
 * at most one can be pressed. A press passes the throttle into send, for which recordOf takes the
 * position and builds the body that updateClock posts. The order is read again through
 * rereadClockOrder, and from its new times dueMoveClock works out which button is next.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { showAlert } from '@/core/alerts';
import { useThrottled } from '@/core/hooks/useThrottled';
import { isAnswered } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import { useSend } from '@/core/send/useSend';
import { withOrder } from '@/features/tasks/shared/withOrder';
import { QuickForm, type QuickFormButton } from '@/forms/QuickForm';
import { device } from '@/platform/device';
import { NO_COORDINATES } from '../drawer/ClockInMachine';
import type { ClockType } from '../drawer/types';
import { updateClock } from './api';
import { moveFormItems } from './formItems';
import { rereadClockOrder } from './model';
import { dueMoveClock } from './rules';
import { useClockOrder } from './useClockOrder';

const THROTTLE_MS = 1000;

/** Clocks the departure and the arrival of a trailer move. */
function TrailerAttendanceScreen() {
  const { order, orderLoad, isLost, form, loading, isOpening } = useClockOrder();
  const { getCurrentLocationPromise } = useMap('position');

  async function recordOf(clockType: ClockType) {
    const { id, carId } = order;
    // The hook has shown a failure; a cancellation needs no word.
    const fix = await getCurrentLocationPromise().catch(() => undefined);
    // Without a fix the function gives undefined, so there is no record to post.
    if (!fix) return;
    const { latitude, longitude } = fix;
    const record = { businessType: 'MOVE_BUSINESS', clockType, phoneDeviceNo: device.uniqueId, carId, id } as const;
    // A coordinate of 0 counts as missing, just as undefined does, and ends in the alert.
    if (latitude && longitude) return { ...record, latitude, longitude };
    showAlert(NO_COORDINATES);
  }

  const [send, busy] = useSend(updateClock, {
    // The key holds the clock type beside the order, which keeps the departure and the arrival of
    // one move apart.
    record: (clockType: ClockType) => [order.id, clockType],
    prepare: recordOf,
    entriesOf: () => undefined,
    reread: rereadClockOrder,
    // A refusal that came from the server also rereads the order, so that the buttons follow its
    // times. Without an answer no reread is started.
    onFailed: (answer, move) => isAnswered(answer) && rereadClockOrder(move),
  });
  const clock = useThrottled(send, THROTTLE_MS);

  // An order with no actualLeaveTime is due for DEPART_APP, so the arrival button stays off until
  // a reread brings that time.
  const button = (label: string, clockType: ClockType): QuickFormButton => ({
    label,
    type: 'primary',
    freezeTime: 1,
    loading: busy,
    disabled: busy || loading || isLost || dueMoveClock(order) !== clockType,
    onPress: () => clock(clockType),
  });

  return (
    <FloatTemplateLayout title="考勤打卡" loading={isOpening}>
      <LoadAgain lookUps={[orderLoad]} />
      <QuickForm
        ref={form}
        data={moveFormItems(order)}
        buttons={[button('发车确认', 'DEPART_APP'), button('到达确认', 'ARRIVE_APP')]}
      />
    </FloatTemplateLayout>
  );
}

export default withOrder(TrailerAttendanceScreen, () => ({ title: '考勤打卡' }));
