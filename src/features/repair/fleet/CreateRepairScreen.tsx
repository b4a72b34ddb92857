import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import type { ScreenProps } from '@/core/navigation/types';
import { useOwnLoading } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { repairTask } from '../orders/model';
import { ButtonBar } from '../shared/ButtonBar';
import { useAddressPrefill } from '../shared/faultFields';
import { type CreationValues, toFleetApplication } from './rules';
import { schema } from './schemas';

export default function CreateRepairScreen({ route }: ScreenProps<'CreateFleetRepair'>) {
  const form = useXForm<CreationValues>();
  const sending = useOwnLoading(repairTask, 'fleetInsertRepair');
  useAddressPrefill(form, route.params.type === 'add');

  return (
    <FloatTemplateLayout title="申请维修" loading={sending}>
      <TulvForm
        form={form}
        schema={schema}
        onValidateSubmit={(values) => repairTask.fleetInsertRepair(toFleetApplication(values))}
      />
      <ButtonBar buttons={[{ title: '提交', onPress: form.submit }]} />
    </FloatTemplateLayout>
  );
}
