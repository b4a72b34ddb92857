import { NewDrawer } from '@/components/NewDrawer';
import { type Awaiting, requireAnswers } from '@/core/hooks/useLookUp';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useFormValue, useXForm } from '@/forms/schema/useXForm';
import { updateAuditQuoted, updateDealRepair } from '../orders/api';
import { repairTask } from '../orders/model';
import type { Audit, Handling, RepairOrder } from '../orders/types';
import { ButtonBar } from '../shared/ButtonBar';
import { type DecisionValues, decisionOf, toAudit, toHandling } from './rules';
import { approveSchema, resolveSchema } from './schemas';

/**
 * Tells the two bodies apart by whether the key exists, not by its value. A Handling must
 * therefore carry servicerId even when it is undefined, and an Audit must not have it at all, or
 * the body would go to the wrong endpoint.
 */
const sendDecision = (body: Audit | Handling) =>
  'servicerId' in body ? updateDealRepair(body) : updateAuditQuoted(body);

/** The button and the drawer with which the fleet handles an application or audits its quotation. */
export function Decision({ order, orderLoad }: { order: RepairOrder; orderLoad: Awaiting }) {
  const form = useXForm<DecisionValues>();
  // These two answers are watched because resolveSchema picks the fields of the handling form from
  // them; the audit form uses a fixed schema.
  const auditResult = useFormValue(form, 'auditResult');
  const repairType = useFormValue(form, 'repairType');
  const isOpen = useModel(repairTask, (state) => state.fleetDrawerVisible);

  // Resets the form on opening as well as on closing, so each round starts blank. The visibility
  // flag lives in repairTask, not in this component.
  const setOpen = (fleetDrawerVisible: boolean) => {
    form.resetFields();
    repairTask.update({ fleetDrawerVisible });
  };
  const [decide] = useSend(sendDecision, {
    about: order.repairId,
    isOpen,
    // The body just sent doubles as the key for reading the order again.
    reread: (decided) => repairTask.rereadOrder('fleetCarInfo', decided),
    onDone: () => setOpen(false),
  });

  // Must stay below the hooks: returning earlier would change the number of hooks between renders
  // once the order's state changes.
  const decision = decisionOf(order);
  if (!decision) return null;
  // Chooses both the schema and the conversion below. The two must agree, since each conversion
  // expects the fields of its own form.
  const isAudit = decision === '审核';

  return (
    <>
      <ButtonBar buttons={[{ title: decision, onPress: () => requireAnswers(orderLoad) && setOpen(true) }]} />
      <NewDrawer
        isOpen={isOpen}
        drawerTitle={decision}
        drawerHeight="80%"
        closeDrawer={() => setOpen(false)}
        btns={[{ title: '确定', onPress: form.submit }]}
      >
        <TulvForm
          form={form}
          schema={isAudit ? approveSchema : resolveSchema(auditResult, repairType)}
          // A site belongs to the servicer for which it was chosen.
          watch={{ servicerName: () => form.setValues({ servicerSiteName: undefined }) }}
          onValidateSubmit={(values) => decide(isAudit ? toAudit(values, order) : toHandling(values, order))}
        />
      </NewDrawer>
    </>
  );
}
