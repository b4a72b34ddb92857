import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { common } from '@/components/theme';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useOverlay } from '@/core/navigation/shownAgain';
import { useIsBeingSent, useSendMark } from '@/core/send/SendBoundary';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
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
  useOverlay();
  const {
    control,
    trigger,
    getValues,
    reset,
    formState: { errors },
  } = useForm<CertificateValues>({ mode: 'all' });
  const fields = useMemo(() => formItems(certificate), [certificate]);

  const rejected = useLookUp(certificateUpdate.selectById, isRejected(item) ? { id: item.id } : undefined, {
    fillsForm: true,
  });
  useEffect(() => {
    // The rejected report may come late, and must not take the place of a new photo or date.
    const entered = Object.entries(getValues()).filter(([, value]) => value);
    reset({ ...valuesOf(certificate, earlier), ...Object.fromEntries(entered) });
  }, [getValues, reset, certificate, earlier]);

  const markSend = useSendMark();
  const mounted = useMounted();
  const sending = useIsBeingSent();
  const [submit] = useSend(certificateUpdate.insertCertificateReport, {
    prepare: async () => ((await trigger()) ? reportOf(item, certificate, getValues()) : undefined),
    about: item.id,
    async onArrived() {
      const reading = certificateUpdate.rereadList();
      if (mounted.current) {
        // The list beneath is up to date before the drawer closes.
        const end = markSend();
        await reading;
        end();
        if (!mounted.current) return;
      }
      // He may have opened the drawer of another certificate meanwhile, or of this one anew.
      if (certificateUpdate.getState().rowData?.id === item.id) certificateUpdate.update({ drawVisible: false });
    },
  });

  return (
    <View style={common.flex1}>
      <LoadAgain lookUps={[rejected]} />
      <LegacyForms datas={fields} control={control} errors={errors} trigger={trigger} />
      <QelButton rounded={4} loading={sending} onPress={() => submit()} style={styles.button}>
        确认上传
      </QelButton>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { margin: 16 },
});
