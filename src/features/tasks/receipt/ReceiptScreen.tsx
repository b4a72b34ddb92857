/*
 * Shows the receipt photos stored for an order and lets the driver change them. The look-up comes
 * first, and its list is put into the form by an effect. Before a successful answer there is no
 * form and the button is disabled; a failed look-up is offered for loading again. The button calls
 * the form's submit, which hands the validated values to save, and a finished save leads back to
 * the screen before.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { cardSurface } from '@/components/theme';
import { isPending, lostIf, useLookUp } from '@/core/hooks/useLookUp';
import { isSuccess } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import type { XFormSchema } from '@/forms/schema/types';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { selectOrderToReceiptAnnex, updateOrderReceiptAnnex } from './api';

/**
 * The form holds the photos alone; the order's id is added when the body is prepared.
 */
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
  const receipt = useLookUp(selectOrderToReceiptAnnex, { id: orderId }, { fillsForm: true });
  // Goes by the answer and not by the photos: an order that has none yet answers successfully with
  // an empty or null list, and its form must still open.
  const isLoaded = isSuccess(receipt.answer);
  const stored = receipt.data?.receiptAnnex;
  // Runs again whenever the look-up yields another list, and then overwrites what the form holds.
  useEffect(() => {
    // An empty list would be scolded at once.
    if (stored?.length) form.setValues({ receiptAnnex: stored });
  }, [form, stored]);

  // The values come from the form's own validation, so prepare need not check for an empty list.
  const [save, saving] = useSend(updateOrderReceiptAnnex, {
    prepare: ({ receiptAnnex }: Values) => ({ orderId, receiptAnnex: finishedFileIds(receiptAnnex) }),
    about: orderId,
    // The form's own look-up would put the stored photos over his.
    mark: itsFiles(() => selectOrderToReceiptAnnex({ id: orderId }), { isReplaced: true }),
    onDone: () => navigation.goBack(),
  });

  return (
    <ScreenRoot title="回单图片" loading={isPending(receipt)}>
      <LoadAgain lookUps={[lostIf(!isLoaded && !isPending(receipt), receipt.reload)]} />
      <ScrollView contentContainerStyle={styles.page}>
        {/* The stored photos would replace any that were added before they came. */}
        {isLoaded ? <TulvForm form={form} schema={schema} onValidateSubmit={save} style={styles.card} /> : null}
        {/* A save replaces the whole list, so it would wipe photos that never loaded. */}
        <QelButton disable={!isLoaded} loading={saving} onPress={form.submit}>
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
