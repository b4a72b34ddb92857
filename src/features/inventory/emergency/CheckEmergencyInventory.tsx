import { useEffect, useRef } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { LoadAgain } from '@/components/LoadAgain';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useEvent } from '@/core/hooks/useEvent';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useMap } from '@/core/location/useMap';
import { useModel } from '@/core/store/hooks';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { BUSINESS_STATUS_GROUP, NO_OPEN_TASK } from '../rules';
import { kitFields } from './kitFields';
import { emergencyInventory as model } from './model';
import { buildKitBody, KIT, type KitValues, missingItems } from './rules';

/** The count of one vehicle's emergency kit. */
export function CheckEmergencyInventory() {
  const form = useRef<QuickFormHandle<KitValues>>(null);
  const state = useModel(model, (all) => all);
  const { id, queryInfo: task } = state;
  const isLoaded = task !== NO_OPEN_TASK.queryInfo;
  const statuses = useEnumLookUp([BUSINESS_STATUS_GROUP]);
  const stored = useLookUp(model.fetchCarTrailerInventoryById, id === null ? undefined : { id }, { fillsForm: true });
  const { getCurrentLocation } = useMap();

  useMount(() => () => model.resetState('uploadedIdx'));

  const locate = useEvent(() =>
    getCurrentLocation(({ address }) => form.current?.setValue('inventoryAddress', address)),
  );
  useEffect(() => {
    if (isLoaded && !task.inventoryAddress) locate();
  }, [isLoaded, task, locate]);

  async function followCount(name: string, value: unknown) {
    if (!KIT.some(({ field }) => field === name)) return;
    const values = await form.current?.getValuesWithoutTrigger();
    form.current?.setValue('missObject', missingItems({ ...values, [name]: value }));
  }

  const [submit, submitting] = useSingleFlight(async () => {
    const values = await form.current?.getValues();
    if (values && id !== null) await model.updateInventory(buildKitBody(id, values, model.getState().uploadedIdx));
  });

  return (
    <>
      <LoadAgain lookUps={[stored, statuses]} />
      <QuickForm
        // The fields read their first values when they appear.
        key={isLoaded ? 'record' : 'blank'}
        ref={form}
        data={kitFields(state, statuses.enumDatas, locate)}
        onItemChange={followCount}
        buttons={[{ label: '完成盘点', loading: submitting, disable: submitting || !isLoaded, onPress: submit }]}
      />
    </>
  );
}
