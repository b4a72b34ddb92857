/*
 * Shows the inventory form of one vehicle and keeps it in step with the model. The form mounts
 * only once the task is ready, and from then on three effects write into it through the ref: the
 * task's presets, the plate, and the text of the photos row. Plate and photos stay out of the
 * presets because they change on their own. useCheckActions gets the same ref and supplies the
 * actions for submitting and for opening the photos.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { AdvanceTemplateLayout } from '@/components/cards/AdvanceTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useLoading, useModel } from '@/core/store/hooks';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { BUSINESS_STATUS_GROUP } from '../rules';
import { checkFields } from './checkFields';
import { hasAnyPhoto } from './heldPhotos';
import { checkCarTrailerInventory as model } from './model';
import type { CheckValues } from './rules';
import { useCheckActions } from './useCheckActions';
import { type CheckParams, useVehicle } from './useVehicle';

/** These follow the scan and the photo screen instead of the task. */
const OWN_FIELDS = ['carTrailerId', 'photos'];

/** The monthly inventory of one tractor or trailer. */
export function CheckCarTrailerInventory({ params }: { params?: CheckParams }) {
  const form = useRef<QuickFormHandle<CheckValues>>(null);
  const state = useModel(model, (all) => all);
  const { queryInfo: task, photoList, inventoryImgRange } = state;
  const vehicle = useVehicle(params);
  const isLoading = useLoading(model, 'fetchCarTrailerInventoryById');
  const loading = isLoading || vehicle.isWaiting;
  // The task overwrites the fields, so they show only once it is there. Without an id there is none to wait for.
  const isReady = !loading && Boolean(task.id || !state.id);
  const statuses = useEnumLookUp([BUSINESS_STATUS_GROUP]);
  const enums = statuses.enumDatas;
  const { lookUps, openPhotos, submit, submitting, locating } = useCheckActions(form, vehicle);
  const handleFormSearch = useDebounced((scheduleName: string) => model.selectAllScheduleName({ scheduleName }));

  const fields = checkFields({ state, enums, vehicle, onSearchLine: handleFormSearch, onOpenPhotos: openPhotos });

  // As an effect event this reads the latest fields without being a reason to run again. Were the
  // fields a dependency, each render would build new ones and overwrite what the driver has
  // entered.
  const showPresets = useEffectEvent(() => {
    for (const { name, initValue } of fields) {
      // A field without a preset is set to the empty text, which clears what the previous task
      // left there; a preset of 0 is kept.
      if (!OWN_FIELDS.includes(name)) form.current?.setValue(name, initValue ?? '');
    }
  });
  useEffect(() => {
    if (isReady && task) showPresets();
  }, [isReady, task]);

  // Needs isReady as a dependency too: a plate known before the form is mounted has no ref to go
  // to, and is written once the form is there.
  useEffect(() => {
    if (isReady && vehicle.plate) form.current?.setValue('carTrailerId', vehicle.plate);
  }, [isReady, vehicle.plate]);

  useEffect(() => {
    // The field holds only a text that stands for the photos. One held photo is enough for it, and
    // the empty text leaves the row's required rule unmet.
    const text = hasAnyPhoto({ photoList, inventoryImgRange }) ? '修改照片' : '';
    if (isReady) form.current?.setValue('photos', text);
  }, [isReady, photoList, inventoryImgRange]);

  return (
    <AdvanceTemplateLayout title="车辆盘点" cardTitle={task.status?.value} loading={loading}>
      <LoadAgain lookUps={[...lookUps, statuses]} />
      {isReady ? (
        <QuickForm
          ref={form}
          data={fields}
          buttonLayout="vertical"
          buttons={[
            {
              label: '提交盘点',
              loading: submitting,
              // Until a scanned plate has been checked, the form shows it over another vehicle's task.
              disabled: submitting || locating || vehicle.isChecking,
              styles: styles.submit,
              onPress: submit,
            },
          ]}
        />
      ) : null}
    </AdvanceTemplateLayout>
  );
}

const styles = StyleSheet.create({ submit: { marginVertical: 15 } });
