/*
 * Renders the clock-in step of a leg and, as a separate component, the drawers that belong to it.
 * The two meet in `leg.drawers`: the step's make-up button opens a drawer there, and
 * `ClockInStepDrawers` reads the same state to show and close it. Both therefore need the leg from
 * the same `useLegSteps` call, or the button would open nothing.
 */
import type { ComponentProps } from 'react';
import { loadOnUse } from '@/core/navigation/loadOnUse';
import { ClockInDrawer } from '../drawer/ClockInDrawer';
import { useLegPunch } from '../drawer/useLegPunch';
import { PatchClockButton } from '../makeUp/PatchClockButton';
import { mayApply } from '../makeUp/rules';
import { APP_CARD_STATUS } from '../makeUp/types';
import { Step, StepLine } from './Step';
import type { LegSteps } from './useLegSteps';

// It brings the whole schema form with it, for which the steps need not wait.
const PatchClockDrawer = loadOnUse(async () => ({
  default: (await import('../makeUp/PatchClockDrawer')).PatchClockDrawer,
}));

/**
 * `state` and `trailing` are left out because the step derives them from the leg. The rest goes on
 * to `Step` as it is.
 */
type Props = Omit<ComponentProps<typeof Step>, 'state' | 'trailing'> & { leg: LegSteps };

/** The clock-in step, with the offer to make up for it and the state of such an application. */
export function ClockInStep({ leg: { clockState, internal, makeUp, drawers }, children, ...step }: Props) {
  // The offer needs an internal order, a clock-in that is due and not just waiting its turn, and a
  // make-up record that `mayApply` accepts.
  const offered = internal && clockState === 'NOT_FINISHED' && mayApply(makeUp);
  return (
    <Step
      {...step}
      state={clockState}
      trailing={offered ? <PatchClockButton onPress={() => drawers.open('makeUp')} /> : null}
    >
      {makeUp && clockState !== 'ALREADY_FINISHED' ? (
        <>
          <StepLine>补卡{makeUp.appCardAuditStatus?.value}</StepLine>
          <StepLine>{makeUp.appCardAuditRemark}</StepLine>
        </>
      ) : null}
      {children}
    </Step>
  );
}

/** The two drawers that the step opens. */
export function ClockInStepDrawers({ leg, isEmptyAuditNoPass }: { leg: LegSteps; isEmptyAuditNoPass?: boolean }) {
  const { type, order, orderSectionId, drawers, forceQRScan } = leg;
  const end = { type, orderData: order, orderSectionId };
  const punch = useLegPunch(end, leg);
  // This return has to stay below `useLegPunch`, because hooks must run in the same order on every
  // render, also before the order is known.
  if (!order.id) return null;
  // The clock-in drawer stays mounted and is told whether it is visible. The make-up drawer is
  // mounted only while open, so it starts afresh each time.
  return (
    <>
      <ClockInDrawer
        {...end}
        punch={punch}
        visible={drawers.isOpen.clockIn}
        setVisible={() => drawers.close('clockIn')}
        forceQRScan={forceQRScan}
        isEmptyAuditNoPass={isEmptyAuditNoPass}
      />
      {drawers.isOpen.makeUp ? (
        <PatchClockDrawer
          type={APP_CARD_STATUS[type]}
          orderData={order}
          orderSectionId={orderSectionId}
          setVisible={() => drawers.close('makeUp')}
        />
      ) : null}
    </>
  );
}
