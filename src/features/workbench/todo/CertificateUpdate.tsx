import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { common } from '@/components/theme';
import { useLoading, useModel } from '@/core/store/hooks';
import { LegacyForms } from '@/forms/LegacyForms';
import { useForm } from '@/forms/useForm';
import { QelButton } from '@/newcomponents/QelButton';
import { type Certificate, type CertificateValues, formItems, reportOf, valuesOf } from './certificateForm';
import { certificateUpdate } from './model';
import { isRejected } from './rules';
import type { ReminderRecord } from './types';

/** The report of one certificate. It is mounted anew for each opening of the drawer. */
export function CertificateUpdate({ item, certificate }: { item: ReminderRecord; certificate: Certificate }) {
  const earlier = useModel(certificateUpdate, (state) => state.queryData);
  const sending = useLoading(certificateUpdate, 'insertCertificateReport');
  const {
    control,
    trigger,
    reset,
    handleSubmit,
    formState: { errors },
  } = useForm<CertificateValues>({ mode: 'all' });
  const fields = useMemo(() => formItems(certificate), [certificate]);

  useMount(() => {
    if (isRejected(item)) void certificateUpdate.selectById({ id: item.id });
  });
  useEffect(() => reset(valuesOf(certificate, earlier)), [reset, certificate, earlier]);

  const submit = handleSubmit((values) =>
    certificateUpdate.insertCertificateReport(reportOf(item, certificate, values)),
  );

  return (
    <View style={common.flex1}>
      <LegacyForms datas={fields} control={control} errors={errors} trigger={trigger} />
      <QelButton rounded={4} loading={sending} onPress={submit} style={styles.button}>
        确认上传
      </QelButton>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { margin: 16 },
});
