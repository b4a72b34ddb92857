import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { showAlert } from '@/core/alerts';
import { useThrottled } from '@/core/hooks/useThrottled';
import { useMap } from '@/core/location/useMap';
import { useOwnLoading } from '@/core/store/hooks';
import { withOrder } from '@/features/tasks/shared/withOrder';
import { QuickForm, type QuickFormButton } from '@/forms/QuickForm';
import { device } from '@/platform/device';
import { NO_COORDINATES } from '../drawer/ClockInMachine';
import type { ClockType } from '../drawer/types';
import { moveFormItems } from './formItems';
import { attendance } from './model';
import { dueMoveClock } from './rules';
import { useClockOrder } from './useClockOrder';

const THROTTLE_MS = 1000;

/** Clocks the departure and the arrival of a trailer move. */
function TrailerAttendanceScreen() {
  const { order, orderLoad, form, loading } = useClockOrder();
  const { getCurrentLocation, loading: locating } = useMap('position');
  const busy = useOwnLoading(attendance, 'updateClock') || locating;

  const clock = useThrottled((clockType: ClockType) => {
    const { id, carId } = order;
    const record = { businessType: 'MOVE_BUSINESS', clockType, phoneDeviceNo: device.uniqueId, carId, id } as const;
    getCurrentLocation(({ latitude, longitude }) => {
      if (latitude && longitude) void attendance.updateClock({ ...record, latitude, longitude });
      else showAlert(NO_COORDINATES);
    });
  }, THROTTLE_MS);

  const button = (label: string, clockType: ClockType): QuickFormButton => ({
    label,
    type: 'primary',
    freezeTime: 1,
    loading: busy,
    disabled: busy || loading || dueMoveClock(order) !== clockType,
    onPress: () => clock(clockType),
  });

  return (
    <FloatTemplateLayout title="考勤打卡" loading={loading}>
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
