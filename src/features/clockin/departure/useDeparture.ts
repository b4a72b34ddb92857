/*
 * Gathers what the departure screen needs: the leg, the state of each step, the true mileage, and
 * the handlers that open drawers or other screens. useLegSteps provides the leg, whose stepInfo
 * gives the states and whose drawers tell useTrueMileage when they are all closed. From these
 * follow the conditions under which a step opens without a press. The clock-in comes last, held
 * back by a required mileage that has not passed.
 */
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { requireAnswers } from '@/core/hooks/useLookUp';
import type { Navigation } from '@/core/navigation/types';
import { CLOCK_TYPE_MAP } from '../drawer/types';
import { isAwaitingAudit } from '../makeUp/rules';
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
  const { scanVehicles, scanWaits } = useVehicleScan(leg, params, navigation);

  // An unread record would pass for none: its form would open empty, and a passed audit would count as missing.
  const requireMileage = () => !mileage.required || mileage.answered || requireAnswers(mileage.lookUp);
  const openMileage = useEvent(() => {
    if (!requireMileage()) return;
    navigation.navigate('VentingMileage', {
      orderId,
      businessType,
      orderSectionId,
      emptyTrueMileageData: mileage.record,
    });
  });
  const openDrivers = () => drawers.open('drivers');
  const openClockIn = () => drawers.open('clockIn');

  const working = !leg.isView;
  // A recorded leave time means that the clock-in is no longer due, even if its state still says
  // unfinished.
  const clockInDue = working && states.clockIn === 'NOT_FINISHED' && !stepInfo.appLeaveTimeStr;
  // Unread, pending and refused mileage all block; a run that requires none is never blocked.
  const mileageBlocks = mileage.required && !mileage.passed;

  // Where mileage is required the drivers' drawer does not open by itself, so it cannot compete
  // with the mileage form.
  useOpenWhen(working && states.drivers === 'NOT_FINISHED' && !mileage.required, openDrivers);
  useOpenWhen(working && mileage.answered && !mileage.submitted, openMileage);
  useOpenWhen(clockInDue && !mileageBlocks, openClockIn);
  // Waiting for the answer keeps the alert from appearing over a record that is merely unread.
  useOpenWhen(clockInDue && mileageBlocks && mileage.answered, () => showAlert(MILEAGE_NOT_PASSED, openMileage));

  return {
    leg,
    states,
    mileage,
    mileageBlocks,
    mayClockIn: clockInDue && !isAwaitingAudit(leg.makeUp),
    openMileage,
    openDrivers,
    scanVehicles,
    scanWaits,
    // With the mileage still unread, requireMileage returns a falsy value and the refusal is not
    // shown, since the audit may in fact have passed.
    pressClockIn() {
      if (!mileageBlocks) openClockIn();
      else if (requireMileage()) showAlert(MILEAGE_NOT_PASSED);
    },
  };
}

export type Departure = ReturnType<typeof useDeparture>;
