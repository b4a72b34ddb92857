import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { isPending, requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { ButtonBar } from '../shared/ButtonBar';
import { AuditRecord } from './AuditRecord';
import { getAnnualDetailApi, submitAnnualApi } from './api';
import { getFormSchema } from './getFormSchema';
import { reloadAnnualList } from './queries';
import { ANNUAL_ORANGE, NEW_VALUES, objectionTo, recordValues, titleMap, toSubmission } from './rules';
import type { AnnualValues } from './types';

export default function AnnualDetailScreen({ navigation, route }: ScreenProps<'AnnualDetail'>) {
  const { type } = route.params;
  const isNew = type === 'add';
  const id = isNew ? undefined : route.params.id;
  const form = useXForm<AnnualValues>(() => (isNew ? NEW_VALUES : {}));

  const stored = useLookUp(getAnnualDetailApi, isNew ? undefined : { id }, { fillsForm: type !== 'view' });
  const record = stored.data;
  useEffect(() => {
    if (record) form.setValues(recordValues(record));
  }, [record, form]);

  const backToList = () => navigation.navigate('AnnualList');
  const [submit, submitting] = useSingleFlight(async (values: AnnualValues) => {
    const objection = objectionTo(values);
    if (objection) return toast[objection.kind](objection.text);
    if (!isSuccess(await submitAnnualApi({ ...toSubmission(values), id }))) return;
    if (navigation.isFocused()) backToList();
    reloadAnnualList();
  });

  return (
    <ScreenRoot title={titleMap[type]} loading={isPending(stored)}>
      <LoadAgain lookUps={[stored]} />
      <ScrollView>
        {isNew ? null : (
          <Text style={[styles.white, styles.number]}>{`年审单编码：${record?.inspectionNo ?? ''}`}</Text>
        )}
        <TulvForm
          form={form}
          schema={getFormSchema(type)}
          readOnly={type === 'view'}
          style={styles.white}
          onValidateSubmit={submit}
        />
        <AuditRecord list={record?.auditRemark?.remarks} />
      </ScrollView>
      {type === 'view' ? null : (
        <ButtonBar
          buttons={[
            { title: '取消', type: 'cancel', style: styles.cancel, textStyle: styles.cancelText, onPress: backToList },
            {
              title: '提交',
              style: styles.submit,
              loading: submitting,
              onPress: () => requireAnswers(stored) && form.submit(),
            },
          ]}
        />
      )}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: color.background.blockBg },
  number: { marginBottom: 10, padding: 16 },
  cancel: { borderColor: '#d9d9d9' },
  cancelText: { color: '#222' },
  submit: { backgroundColor: ANNUAL_ORANGE },
});
