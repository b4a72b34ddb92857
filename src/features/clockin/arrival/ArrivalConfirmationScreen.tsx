/*
 * Shows the steps of arriving at a site: clocking in and, unless the site is an intermediate one,
 * the car check. `useLegSteps` supplies the state that the steps and drawers share, so they all
 * work on the same `leg`. The screen adds when clocking in is due and when its drawer opens by
 * itself.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { CLOCK_TYPE_MAP } from '../drawer/types';
import { CarCheckStep } from '../steps/CarCheckStep';
import { ClockInStep, ClockInStepDrawers } from '../steps/ClockInStep';
import { arrivalLines, arrivalStates } from '../steps/rules';
import { StepLine, StepList } from '../steps/Step';
import { useLegSteps } from '../steps/useLegSteps';
import { useOpenWhen } from '../steps/useOpenWhen';

export default function ArrivalConfirmationScreen({
  route: { params },
  navigation,
}: ScreenProps<'ArrivalConfirmation'>) {
  const leg = useLegSteps(CLOCK_TYPE_MAP.ARRIVE_APP, params, navigation);
  const { stepInfo, clockState, makeUp, makeUpKnown } = leg;
  // At an intermediate site the clock-in is the last step and the car check is left out.
  const { intermediateSiteFlag } = params;
  // Due only if all three agree: not merely viewing, state "NOT_FINISHED", and no arrival time
  // recorded yet.
  const clockInDue = !leg.isView && clockState === 'NOT_FINISHED' && !stepInfo.appArriveTimeStr;
  const openClockIn = () => leg.drawers.open('clockIn');

  // Waits for `makeUpKnown`, as an undecided `makeUp` would look like a plain no. When it is set,
  // the drawer doesn't open by itself, but the step can still be pressed.
  useOpenWhen(clockInDue && makeUpKnown, () => {
    if (!makeUp) openClockIn();
  });

  return (
    <ScreenRoot title="到达确认" loading={leg.loading}>
      <LoadAgain lookUps={leg.lookUps} />
      <StepList>
        <ClockInStep leg={leg} label="到达打卡" enabled={clockInDue} last={intermediateSiteFlag} onPress={openClockIn}>
          {arrivalLines(stepInfo, clockState).map((line) => (
            <StepLine key={line}>{line}</StepLine>
          ))}
        </ClockInStep>
        {intermediateSiteFlag ? null : <CarCheckStep leg={leg} state={arrivalStates(stepInfo).carCheck} />}
      </StepList>
      <ClockInStepDrawers leg={leg} />
    </ScreenRoot>
  );
}
