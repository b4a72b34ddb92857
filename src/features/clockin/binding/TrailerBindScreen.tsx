/*
 * Lays out the confirmation page for binding a tractor or a trailer. The number, photo, warnings
 * and actions come from useTrailerBind; this component only picks the expected number and connects
 * the two overlays, the inventory prompt and the battery warning.
 */
import { useRef } from 'react';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { type InventoryPromptHandle, InventoryPromptModal } from '@/features/tasks/shared/InventoryPromptModal';
import { withOrder } from '@/features/tasks/shared/withOrder';
import { BindConfirmation } from '../shared/BindConfirmation';
import { referenceLine } from '../shared/expectedTrailer';
import { BatteryWarning } from './BatteryWarning';
import { useTrailerBind } from './useTrailerBind';

function TrailerBindScreen(props: ScreenProps<'TrailerBind'>) {
  const inventoryPrompt = useRef<InventoryPromptHandle>(null);
  // The prompt is opened through its ref, so the hook gets a callback for it. Before the modal is
  // mounted the call does nothing.
  const bind = useTrailerBind(props, () => inventoryPrompt.current?.show());
  const { leg, isCarHead } = bind;
  // For an order with tractor 沪A1 and trailer 沪B2挂, the page compares with 沪A1 when a tractor is
  // being bound, else with the trailer the leg expects.
  const expected = isCarHead ? leg.order.carId : leg.expectedTrailerNo;

  // Declining the inventory goes on to nextStep and does not end the binding. The battery warning
  // is mounted only while it is due, so its timer starts afresh each time.
  return (
    <ScreenRoot title="车挂绑定" pageType="modal" loading={bind.loading}>
      <LoadAgain lookUps={bind.lookUps} />
      <BindConfirmation
        number={bind.number}
        isCarHead={isCarHead}
        mismatched={bind.mismatched}
        photo={bind.evidence.photo}
        onPhoto={bind.setPhoto}
        photoHint={bind.evidence.hint ?? false}
        routeLine={leg.routeLine}
        warning={bind.warning}
        referenceLine={referenceLine(isCarHead, expected, leg.startStop?.trailerNoField?.value)}
        actionLabel={bind.isBindStep ? '绑定' : '下一步'}
        actionDisabled={!bind.isReady}
        onAction={bind.goNextOrBind}
        onCancel={bind.leave}
      />
      <InventoryPromptModal
        ref={inventoryPrompt}
        carId={bind.number}
        onOkPress={bind.takeInventory}
        onCancelPress={bind.nextStep}
      />
      {bind.batteryWarning ? <BatteryWarning onClose={bind.finishBatteryWarn} /> : null}
    </ScreenRoot>
  );
}

export default withOrder(TrailerBindScreen, () => ({ title: '车挂绑定' }));
