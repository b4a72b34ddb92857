/*
 * Edits and submits an inspection, either new or already stored. The submit button starts
 * `form.submit`, `TulvForm` passes the values to `submit`, and `prepare` turns them into the
 * request or objects with a toast. `record` supplies the initial values and the surrounding
 * details, while `id` ties the request to the stored inspection.
 */
import { StyleSheet } from 'react-native';
import { size } from '@/components/theme';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { ButtonBar } from '../shared/ButtonBar';
import { submitAnnualApi } from './api';
import { getFormSchema } from './getFormSchema';
import { Inspection } from './Inspection';
import { readSubmitted, reloadAnnualList } from './queries';
import { ANNUAL_ORANGE, NEW_VALUES, objectionTo, recordValues, toSubmission } from './rules';
import type { AnnualId, AnnualInspectionCost, AnnualValues } from './types';

/** A new inspection, or the correction of a rejected one. */
export function AnnualForm({ id, record }: { id?: AnnualId; record?: AnnualInspectionCost }) {
  const navigation = useAppNavigation();
  const form = useXForm<AnnualValues>(() => (record ? recordValues(record) : NEW_VALUES));
  const backToList = () => navigation.navigate('AnnualList');

  const [submit, submitting] = useSend(submitAnnualApi, {
    prepare(values: AnnualValues) {
      // `objection.kind` names the toast method to call. After an objection `prepare` returns
      // undefined, so there is no request body.
      const objection = objectionTo(values);
      // `id` is undefined for a new inspection. `readSubmitted` uses the same distinction to look
      // in the pending list instead of the detail.
      if (!objection) return { ...toSubmission(values), id };
      toast[objection.kind](objection.text);
    },
    about: id,
    // Called without a tab, this reloads all the lists and the badges, and the wrapper keeps any
    // argument from being taken for a tab.
    reread: () => reloadAnnualList(),
    mark: itsFiles(readSubmitted),
    tell: '',
    onDone: backToList,
  });

  return (
    <>
      <Inspection record={record}>
        <TulvForm form={form} schema={getFormSchema(record ? 'edit' : 'add')} onValidateSubmit={submit} />
      </Inspection>
      <ButtonBar
        buttons={[
          { title: '取消', type: 'cancel', style: styles.cancel, textStyle: styles.cancelText, onPress: backToList },
          { title: '提交', style: styles.submit, loading: submitting, onPress: form.submit },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  cancel: { borderColor: '#d9d9d9' },
  cancelText: { fontSize: size.minor, color: '#222' },
  submit: { backgroundColor: ANNUAL_ORANGE },
});
