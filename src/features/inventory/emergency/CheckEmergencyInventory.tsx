/*
 * Shows and sends the kit count of the task whose id the model holds. Mounting asks for the stored
 * record, and the form is drawn only once that record has replaced the empty placeholder, so its
 * initial values come from the task. After that a missing address is filled in from the phone's
 * position, and each changed count rewrites the text of the missing items. Submitting joins the
 * form's values with the photos, which live in the model.
 */
import { useEffect, useRef } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { LoadAgain } from '@/components/LoadAgain';
import { LoadingCover } from '@/components/Loading';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useEvent } from '@/core/hooks/useEvent';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import { useMap } from '@/core/location/useMap';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { fetchCarTrailerInventoryById, updateInventory } from '../api';
import { reloadList } from '../modelParts';
import { BUSINESS_STATUS_GROUP, NO_OPEN_TASK } from '../rules';
import type { KitInventoryBody } from '../types';
import { kitFields } from './kitFields';
import { emergencyInventory as model } from './model';
import { buildKitBody, KIT, type KitValues, missingItems } from './rules';

const sendCount = (body: KitInventoryBody) => updateInventory(body);

/** The count of one vehicle's emergency kit. */
export function CheckEmergencyInventory() {
  const form = useRef<QuickFormHandle<KitValues>>(null);
  const state = useModel(model, (all) => all);
  const { id, queryInfo: task } = state;
  // Compares by reference: opening a task puts this very placeholder object back, so a copy with
  // equal contents would pass for a loaded task.
  const isLoaded = task !== NO_OPEN_TASK.queryInfo;
  const statuses = useEnumLookUp([BUSINESS_STATUS_GROUP]);
  const stored = useLookUp(model.fetchCarTrailerInventoryById, id === null ? undefined : { id }, { fillsForm: true });
  const { getCurrentLocation } = useMap();

  // The inner function runs on unmount. The photos are kept in the model and would otherwise
  // outlast the form.
  useMount(() => () => model.resetState('uploadedIdx'));

  const locate = useEvent(() =>
    getCurrentLocation(({ address }) => form.current?.setValue('inventoryAddress', address)),
  );
  // Waits for the record because the form is not drawn before it, and an address found earlier
  // would have no form to go into.
  useEffect(() => {
    if (isLoaded && !task.inventoryAddress) locate();
  }, [isLoaded, task, locate]);

  async function followCount(name: string, value: unknown) {
    if (!KIT.some(({ field }) => field === name)) return;
    // The new value is laid over the form's own, so the text is right whether or not the form
    // holds it yet. Setting `missObject` cannot start another round, as it is not a field of
    // `KIT`.
    const values = await form.current?.getValuesWithoutTrigger();
    form.current?.setValue('missObject', missingItems({ ...values, [name]: value }));
  }

  async function prepare() {
    const values = await form.current?.getValues();
    return values && id !== null ? buildKitBody(id, values, model.getState().uploadedIdx) : undefined;
  }

  const [submit, submitting] = useSend(sendCount, {
    prepare,
    about: id,
    reread: () => reloadList(model),
    mark: itsFiles((count) => fetchCarTrailerInventoryById({ id: count.id }), { isReplaced: true }),
    // The place and the time are left out, since neither is typed in by the driver.
    entriesOf: ({ inventoryAddress, inventoryTime, ...entered }) => entered,
    onDone: () => model.update({ drawVisible: false }),
  });

  return (
    <>
      <LoadAgain lookUps={[stored, statuses]} />
      {isPending(stored) ? <LoadingCover /> : null}
      {isLoaded ? (
        <QuickForm
          ref={form}
          data={kitFields(state, statuses.enumDatas, locate)}
          onItemChange={followCount}
          buttons={[{ label: '完成盘点', loading: submitting, disable: submitting, onPress: submit }]}
        />
      ) : null}
    </>
  );
}
