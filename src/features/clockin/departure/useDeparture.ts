import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import type { Navigation } from '@/core/navigation/types';
import { CLOCK_TYPE_MAP } from '../drawer/types';
import { isPending } from '../makeUp/rules';
import { departureStates } from '../steps/rules';
import type { DepartureParams } from '../steps/types';
import { useLegSteps } from '../steps/useLegSteps';
import { useOpenWhen } from '../steps/useOpenWhen';
import { useTrueMileage } from './useTrueMileage';
import { useVehicleScan } from './useVehicleScan';

const MILEAGE_NOT_PASSED = '真实里程未审核通过，无法打卡！';

/** The steps of a departure, and those of them that open by themselves. */
export function useDeparture(params: DepartureParams, navigation: Pick<Navigation, 'navigate' | 'isFocused'>) {
  const { orderId, orderSectionId } = params;
  const leg = useLegSteps(CLOCK_TYPE_MAP.DEPART_APP, params, navigation);
  const { drawers, stepInfo } = leg;
  const businessType = leg.orderType?.name;
  const states = departureStates(stepInfo);
  const mileage = useTrueMileage(orderId, businessType, drawers.allClosed);
  const scanVehicles = useVehicleScan(leg, params, navigation);

  const openMileage = useEvent(() =>
    navigation.navigate('VentingMileage', {
      orderId,
      businessType,
      orderSectionId,
      emptyTrueMileageData: mileage.record,
    }),
  );
  const openDrivers = () => drawers.open('drivers');
  const openClockIn = () => drawers.open('clockIn');

  const working = !leg.isView;
  const clockInDue = working && states.clockIn === 'NOT_FINISHED' && !stepInfo.appLeaveTimeStr;
  const mileageBlocks = mileage.required && !mileage.passed;

  useOpenWhen(working && states.drivers === 'NOT_FINISHED' && !mileage.required, openDrivers);
  useOpenWhen(working && mileage.answered && !mileage.submitted, openMileage);
  useOpenWhen(clockInDue && !mileageBlocks, openClockIn);
  useOpenWhen(clockInDue && mileageBlocks && mileage.answered, () => showAlert(MILEAGE_NOT_PASSED, openMileage));

  return {
    leg,
    states,
    mileage,
    mileageBlocks,
    mayClockIn: clockInDue && !isPending(leg.makeUp),
    openMileage,
    openDrivers,
    scanVehicles,
    pressClockIn: () => (mileageBlocks ? showAlert(MILEAGE_NOT_PASSED) : openClockIn()),
  };
}

export type Departure = ReturnType<typeof useDeparture>;
