import type { TaskStep } from '@/core/enums';
import { Step, StepLine } from './Step';
import { StepButton } from './StepButton';
import type { LegSteps } from './useLegSteps';

/** The vehicle check. On arrival it is the last step, and has no button. */
export function CarCheckStep({ leg, state }: { leg: LegSteps; state: TaskStep }) {
  const arriving = leg.type === 'ARRIVE_APP';
  const enabled = !leg.isView && state === 'NOT_FINISHED';
  return (
    <Step label="确认车辆安全" state={state} enabled={enabled} last={arriving} onPress={leg.openCarCheck}>
      {enabled && !arriving ? <StepButton onPress={leg.openCarCheck}>去完成</StepButton> : null}
      {state === 'ALREADY_FINISHED' ? <StepLine>已提交车辆安全检查数据</StepLine> : null}
    </Step>
  );
}
