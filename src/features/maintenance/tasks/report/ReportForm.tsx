/*
 * Builds the report form from the task: one photo field for each planned part, then the odometer
 * photos, the service site and the remark. A change to a photo field starts a debounced autosave,
 * which reads the whole form, decides whether a save is due, sends the body and rereads the task
 * after success. The parent holds the form's ref and uses it for its own save and submission.
 */
import { type RefObject, useEffect, useState } from 'react';
import { LoadAgain } from '@/components/LoadAgain';
import { useAutosave } from '@/core/autosave/useAutosave';
import type { SelectOption } from '@/core/helpers/options';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useUser } from '@/core/hooks/useUser';
import { isSuccess } from '@/core/http/envelope';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { maintenanceDetails } from '../../ledger/model';
import { useProvider } from '../../reports/reportFields';
import { storedSiteOption } from '../../shared/idName';
import { workPhotoSettings } from '../../shared/workPhotoSettings';
import { maintenanceTask } from '../model';
import { taskSaves } from '../sending';
import type { Photos } from '../types';
import { type LoadedTask, needsAutosave, partFieldName, type ReportValues, saveBody, storedEntries } from './rules';

const AUTOSAVE_PAUSE_MS = 1000;
const SITE_FIELD = 'servicerSiteConfig';

type FormRef = RefObject<QuickFormHandle<ReportValues> | null>;

/** A user with one service site need not choose it. */
function useOnlySitePreset(form: FormRef, [site, ...others]: SelectOption[]) {
  // No sites and several sites both give undefined, so the effect acts on a single site alone.
  const onlySite = others.length === 0 ? site?.value : undefined;
  useEffect(() => {
    if (!onlySite) return;
    // The form is read first, so a site that is stored or already chosen is kept. The length test
    // treats undefined, null, an empty text and an empty list alike as no choice.
    void form.current?.getValuesWithoutTrigger().then((values) => {
      if (!values[SITE_FIELD]?.length) form.current?.setValue(SITE_FIELD, [onlySite]);
    });
  }, [form, onlySite]);
}

/** Lives for one opening of the report drawer. */
export function ReportForm({ form, task, disabled }: { form: FormRef; task: LoadedTask; disabled: boolean }) {
  const { onlyCamera, newOptions } = workPhotoSettings(useUser()?.siteName);
  const sites = useModel(maintenanceDetails, (state) => state.servicerZoneOptions);
  // A default option that followed the reloads of the autosave would overwrite a site chosen since.
  const [storedSite] = useState(storedSiteOption(task));
  const provider = useProvider();
  useOnlySitePreset(form, sites);

  const saveChanges = useAutosave({
    autosaves: taskSaves,
    id: task.carMaintainId,
    async read() {
      // A read-only report yields no values and therefore no save.
      const values = disabled ? undefined : await form.current?.getValuesWithoutTrigger();
      // The second condition is needed because the parent lays unsaved entries over the task.
      // After a lost save the form then equals `task`, and the comparison alone would find nothing
      // to do.
      const isDue = values && (needsAutosave(task, values) || taskSaves.unsaved(task.carMaintainId));
      return isDue ? saveBody(task, values) : undefined;
    },
    async save(body) {
      // The reread waits for success, so that it brings back a task which already has these
      // photos. A failed save is not followed by one.
      if (isSuccess(await taskSaves.save(body))) await maintenanceTask.rereadTask(body);
    },
  });
  // Only photo fields call this. A changed site or remark starts no save by itself, but goes along
  // with the next one, since `saveBody` covers the whole form.
  const autosave = useDebounced(saveChanges, AUTOSAVE_PAUSE_MS);

  const photoField = (
    name: keyof ReportValues,
    label: string,
    initValue: Photos | null | undefined,
  ): FormFieldItem<ReportValues> => ({
    type: 'muilityUpload',
    name,
    label,
    initValue,
    limit: 30,
    rules: { required: `请上传${label}照片` },
    disabled,
    onlyCamera,
    newOptions,
    onValueChange: autosave,
  });

  // Lined up with `maintainDetailList`, which is why the same position serves for both below.
  // Parts without stored photos have undefined in their place.
  const stored = storedEntries(task);
  const fields: FormFieldItem<ReportValues>[] = [
    ...(task.maintainDetailList ?? []).map((part, position) =>
      photoField(partFieldName(part), part.partName ?? '', stored[position]?.pic),
    ),
    photoField('timerAttach', '码表公里数', task.attachInfo?.timerAttach),
    {
      type: 'select',
      name: SITE_FIELD,
      label: '服务站点',
      options: sites,
      initValue: storedSite && [storedSite.value],
      defaultOption: storedSite,
      rules: { required: '请选择服务站点' },
      disabled,
    },
    {
      type: 'textarea',
      name: 'remark',
      label: '备注',
      placeholder: '请输入备注',
      maxLength: 300,
      initValue: task.remark,
      disabled,
    },
  ];

  // A read-only report passes no look-ups, so there is nothing to load again.
  return (
    <>
      <LoadAgain lookUps={disabled ? [] : [provider]} />
      <QuickForm ref={form} layout="vertical" data={fields} />
    </>
  );
}
