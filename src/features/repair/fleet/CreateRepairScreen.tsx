/*
 * Lets the fleet apply for a repair. The validated values pass through toFleetApplication to
 * fleetInsertRepair, and success goes back to the previous screen. The list is not refreshed from
 * here but told of the change through isInsertSuccess in repairTask, while the mark reads the
 * first page straight from the API.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { fleetInsertRepair, fleetSelectPage } from '../orders/api';
import { FIRST_PAGE, repairTask } from '../orders/model';
import { ButtonBar } from '../shared/ButtonBar';
import { useAddressPrefill } from '../shared/faultFields';
import { type CreationValues, toFleetApplication } from './rules';
import { schema } from './schemas';

export default function CreateRepairScreen({ navigation, route }: ScreenProps<'CreateFleetRepair'>) {
  const form = useXForm<CreationValues>();
  useAddressPrefill(form, route.params.type === 'add');

  const [apply, applying] = useSend(fleetInsertRepair, {
    // Just raises the flag; PageListScreen watches it, clears it and does the refresh. `void`
    // makes the function return undefined and not the result of update.
    reread: () => void repairTask.update({ isInsertSuccess: true }),
    mark: itsFiles(() => fleetSelectPage(FIRST_PAGE)),
    onDone: () => navigation.goBack(),
  });

  return (
    <FloatTemplateLayout title="申请维修" loading={applying}>
      <TulvForm form={form} schema={schema} onValidateSubmit={(values) => apply(toFleetApplication(values))} />
      <ButtonBar buttons={[{ title: '提交', onPress: form.submit }]} />
    </FloatTemplateLayout>
  );
}
