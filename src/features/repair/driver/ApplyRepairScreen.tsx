/*
 * Serves the driver both to apply for a repair and to view an order already made. An existing
 * order is loaded through useOpenOrder, copied into the form and shown read-only; if it was turned
 * back, the driver can switch the same form to editing and send it again. When completion photos
 * are due, a button opens FinishRepairDrawer through the reportVisible flag in repairTask. Sending
 * goes through useSend, which is given a reread of the driver's list, and success leads back.
 */
import { useEffect, useState } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import type { DrawerButton } from '@/components/NewDrawer';
import { requireAnswers } from '@/core/hooks/useLookUp';
import type { Answer } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsFiles } from '@/core/send/marks';
import { useIsBeingSent } from '@/core/send/SendBoundary';
import { useSend } from '@/core/send/useSend';
import { useOwnLoading } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useFormValue, useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { driverSelectId, driverSelectPage, insertRepair } from '../orders/api';
import { FIRST_PAGE, repairTask } from '../orders/model';
import type { Application, Fault } from '../orders/types';
import { useOpenOrder } from '../orders/useOpenOrder';
import { ButtonBar } from '../shared/ButtonBar';
import { useAddressPrefill } from '../shared/faultFields';
import { FinishRepairDrawer } from './FinishRepairDrawer';
import { isCompletionDue, isTurnedBack, orderValues, platePairWarning, toApplication } from './rules';
import { readSchema, schema } from './schemas';

/** Past the model, whose order fills the form. */
const readSent = ({ repairId }: Application): Promise<Answer> =>
  repairId ? driverSelectId({ repairId }) : driverSelectPage(FIRST_PAGE);

export default function ApplyRepairScreen({ route }: ScreenProps<'ApplyRepair'>) {
  const { type, repairId } = route.params;
  // Returning to the route with other parameters must not carry the form of one order into the next.
  return <ApplyRepair key={`${type}/${repairId}`} isNew={type === 'add'} repairId={repairId} />;
}

function ApplyRepair({ isNew, repairId }: { isNew: boolean; repairId?: string }) {
  const form = useXForm<Fault>();
  const navigation = useAppNavigation();
  // A new application passes undefined, even if the route carries an id.
  const { order, orderLoad } = useOpenOrder('driverCarInfo', isNew ? undefined : repairId);
  const loading = useOwnLoading(repairTask, 'driverSelectId');
  const sending = useIsBeingSent();
  // A new application starts editable, an existing order read-only. Only the 编辑 step changes this,
  // and nothing here switches it back.
  const [readOnly, setReadOnly] = useState(!isNew);

  useAddressPrefill(form, isNew);
  // Copies the order in only while the form is read-only. Once the driver edits, an order that is
  // loaded again must not overwrite what has been typed.
  useEffect(() => {
    if (order && readOnly) form.setValues(orderValues(order));
  }, [order, form, readOnly]);

  const [apply] = useSend(insertRepair, {
    about: repairId,
    // Reads the first page of the driver's list through the model, whereas readSent above calls
    // the API directly.
    reread: () => repairTask.driverRepairSelectPage({ page: 1 }),
    mark: itsFiles(readSent),
    onDone: () => navigation.goBack(),
  });

  const plate = useFormValue(form, 'carTrailerId');
  const relatedPlate = useFormValue(form, 'relationCarTrailerId');
  // Runs when either plate changes, so the clash is reported while the form is being filled in and
  // not just on sending.
  useEffect(() => {
    const warning = platePairWarning(plate, relatedPlate);
    if (warning) toast.error(warning);
  }, [plate, relatedPlate]);

  const buttons: DrawerButton[] = [];
  // requireAnswers is asked at the moment of the press, not when the button is built; if it
  // returns something falsy, the step is not taken.
  const addStep = (title: string, take: () => void) =>
    buttons.push({ title, onPress: () => requireAnswers(orderLoad) && take() });
  // While editing, the button submits the form; in the read-only view, only a turned-back order
  // offers 编辑.
  if (!readOnly) buttons.push({ title: '申请维修', onPress: form.submit });
  else if (isTurnedBack(order)) addStep('编辑', () => setReadOnly(false));
  // Needs the status FINISH while 编辑 needs REJECT_DECLARE, so an order in the read-only view gets
  // at most one of the two steps.
  if (isCompletionDue(order)) addStep('维修完成', () => repairTask.update({ reportVisible: true }));

  return (
    <FloatTemplateLayout
      title={readOnly ? '工单详情' : '申请维修'}
      loading={loading || sending}
      loadingDom={order ? <FinishRepairDrawer order={order} /> : null}
    >
      <LoadAgain lookUps={[orderLoad]} />
      <TulvForm
        form={form}
        schema={readOnly ? readSchema(order) : schema}
        readOnly={readOnly}
        readOnlyVerticalLayout
        onValidateSubmit={(values) => apply(toApplication(values, order))}
      />
      <ButtonBar buttons={buttons} />
    </FloatTemplateLayout>
  );
}
