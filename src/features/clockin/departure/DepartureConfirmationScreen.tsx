/*
 * Lays out the steps of a departure as one list, with the route buttons as its footer and the
 * drawers and report dialog beside it. useDeparture supplies the leg, the step states and the
 * handlers, and useLegRoute works on that same leg. The step components receive the whole
 * departure object and pick what they need. Loading of the leg, the route and the vehicle scan is
 * merged into one flag, and their look-ups, with that of the mileage, into one LoadAgain.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { NaviErrorReportModal } from '@/features/navigation/shared/NaviErrorReportModal';
import { DriverDrawers } from '@/features/tasks/shared/drivers/DriverDrawers';
import { CarCheckStep } from '../steps/CarCheckStep';
import { ClockInStep, ClockInStepDrawers } from '../steps/ClockInStep';
import { departureLines } from '../steps/rules';
import { StepLine, StepList } from '../steps/Step';
import { DriversStep, TrueMileageStep, VehiclesStep } from './preparationSteps';
import { RouteActions } from './RouteActions';
import { useDeparture } from './useDeparture';
import { useLegRoute } from './useLegRoute';

export default function DepartureConfirmationScreen({ route, navigation }: ScreenProps<'DepartureConfirmation'>) {
  const { orderId, orderSectionId, intermediateSiteFlag } = route.params;
  const departure = useDeparture(route.params, navigation);
  const { leg, states } = departure;
  // This must come after useDeparture, whose leg it takes, so that both share one set of drawers
  // and one order.
  const legRoute = useLegRoute(orderId, leg);

  // A section that is missing or has no number counts as the first, so VehiclesStep is left out
  // only from section 2 on. The car check is left out at an intermediate site.
  return (
    <ScreenRoot title="发车确认" loading={leg.loading || legRoute.loading || departure.scanWaits}>
      <LoadAgain lookUps={[...leg.lookUps, departure.mileage.lookUp, legRoute.lookUp]} />
      <StepList footer={<RouteActions {...legRoute} />}>
        {departure.mileage.required ? <TrueMileageStep {...departure} /> : null}
        <DriversStep {...departure} />
        {(leg.section?.sectionNum ?? 1) > 1 ? null : <VehiclesStep {...departure} />}
        {intermediateSiteFlag ? null : <CarCheckStep leg={leg} state={states.carCheck} />}
        <ClockInStep last leg={leg} label="考勤打卡" enabled={departure.mayClockIn} onPress={departure.pressClockIn}>
          {departureLines(leg.stepInfo, states.clockIn).map((line) => (
            <StepLine key={line}>{line}</StepLine>
          ))}
        </ClockInStep>
      </StepList>
      <DriverDrawers
        keepChoice
        orderId={orderId}
        orderSectionId={orderSectionId}
        visible={leg.drawers.isOpen.drivers}
        onClose={() => leg.drawers.close('drivers')}
      />
      <ClockInStepDrawers leg={leg} isEmptyAuditNoPass={departure.mileageBlocks} />
      {leg.order.id ? (
        <NaviErrorReportModal
          orderId={orderId}
          orderSectionId={orderSectionId}
          visible={legRoute.reporting}
          toggleVisible={legRoute.endReport}
        />
      ) : null}
    </ScreenRoot>
  );
}
