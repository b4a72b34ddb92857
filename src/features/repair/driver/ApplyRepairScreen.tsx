import { useEffect, useState } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import type { DrawerButton } from '@/components/NewDrawer';
import { requireAnswers } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useIsBeingSent } from '@/core/send/SendBoundary';
import { useSend } from '@/core/send/useSend';
import { useOwnLoading } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useFormValue, useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { driverSelectPage, insertRepair } from '../orders/api';
import { findApplication } from '../orders/findApplication';
import { repairTask } from '../orders/model';
import { hasMovedOn } from '../orders/rules';
import type { Fault } from '../orders/types';
import { useOpenOrder } from '../orders/useOpenOrder';
import { ButtonBar } from '../shared/ButtonBar';
import { useAddressPrefill } from '../shared/faultFields';
import { FinishRepairDrawer } from './FinishRepairDrawer';
import { isCompletionDue, isTurnedBack, orderValues, platePairWarning, toApplication } from './rules';
import { readSchema, schema } from './schemas';

export default function ApplyRepairScreen({ route }: ScreenProps<'ApplyRepair'>) {
  const { type, repairId } = route.params;
  // Returning to the route with other parameters must not carry the form of one order into the next.
  return <ApplyRepair key={`${type}/${repairId}`} isNew={type === 'add'} repairId={repairId} />;
}

function ApplyRepair({ isNew, repairId }: { isNew: boolean; repairId?: string }) {
  const form = useXForm<Fault>();
  const navigation = useAppNavigation();
  const { order, orderLoad } = useOpenOrder('driverCarInfo', isNew ? undefined : repairId);
  const loading = useOwnLoading(repairTask, 'driverSelectId');
  const sending = useIsBeingSent();
  const [readOnly, setReadOnly] = useState(!isNew);

  useAddressPrefill(form, isNew);
  useEffect(() => {
    if (order && readOnly) form.setValues(orderValues(order));
  }, [order, form, readOnly]);

  const [apply] = useSend(insertRepair, {
    find: (application) => findApplication(application, driverSelectPage),
    isDone: hasMovedOn,
    refresh: () => repairTask.driverRepairSelectPage({ page: 1 }),
    onDone: () => navigation.goBack(),
  });

  const plate = useFormValue(form, 'carTrailerId');
  const relatedPlate = useFormValue(form, 'relationCarTrailerId');
  useEffect(() => {
    const warning = platePairWarning(plate, relatedPlate);
    if (warning) toast.error(warning);
  }, [plate, relatedPlate]);

  const buttons: DrawerButton[] = [];
  const addStep = (title: string, take: () => void) =>
    buttons.push({ title, onPress: () => requireAnswers(orderLoad) && take() });
  if (!readOnly) buttons.push({ title: '申请维修', onPress: form.submit });
  else if (isTurnedBack(order)) addStep('编辑', () => setReadOnly(false));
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
