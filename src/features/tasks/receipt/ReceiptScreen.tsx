import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { cardSurface } from '@/components/theme';
import { lostIf } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { SUCCESS } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import type { XFormSchema } from '@/forms/schema/types';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { receipt } from './model';

type Values = { receiptAnnex: string[] };

const schema: XFormSchema = {
  type: 'object',
  properties: {
    receiptAnnex: {
      type: 'array',
      label: '回单图片',
      widgetName: 'multiUpload',
      direction: 'vertical',
      rules: { required: '请上传回单图片' },
      props: { limit: 10 },
    },
  },
};

export default function ReceiptScreen({ route, navigation }: ScreenProps<'Receipt'>) {
  const orderId = route.params?.orderId ?? '';
  const form = useXForm<Values>();
  const record = useModel(receipt, (state) => state.detailInfo);
  const loading = useLoading(receipt, 'selectOrderToReceiptAnnex');

  const load = () => void receipt.selectOrderToReceiptAnnex({ id: orderId });
  // The photos of the order opened before must never show.
  useBeforePaint(load, [orderId]);
  useEffect(() => form.setValues({ receiptAnnex: record?.receiptAnnex ?? [] }), [form, record]);

  const [save, saving] = useSingleFlight(async ({ receiptAnnex }: Values) => {
    const code = await receipt.updateOrderReceiptAnnex({ orderId, receiptAnnex: finishedFileIds(receiptAnnex) });
    if (code === SUCCESS && navigation.isFocused()) navigation.goBack();
  });

  return (
    <ScreenRoot title="回单图片" loading={loading}>
      <LoadAgain lookUps={[lostIf(!record && !loading, load)]} />
      <ScrollView contentContainerStyle={styles.page}>
        {/* The stored photos would replace any that were added before they came. */}
        {record ? <TulvForm form={form} schema={schema} onValidateSubmit={save} style={styles.card} /> : null}
        {/* A save replaces the whole list, so it would wipe photos that never loaded. */}
        <QelButton disable={!record} loading={saving} onPress={form.submit}>
          确 认
        </QelButton>
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 24 },
  card: { ...cardSurface, paddingHorizontal: 16 },
});
