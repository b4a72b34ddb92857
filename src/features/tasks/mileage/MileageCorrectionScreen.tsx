/*
 * Lets the driver apply for a corrected mileage, or shows his existing application read-only. The
 * record starts from what the previous screen handed over and is looked up by order id; whatever
 * it holds is copied into the form. Whether an application exists decides the schema, the status
 * badge and what the button does. On submit the values pass through prepare and apply, and success
 * leads back to the previous screen.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { isPending, useHandedRecord } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { insertModify, selectApplyInfo } from '../api';
import { ORDER_MISSING } from '../rules';
import { applyInfoQuery } from '../shared/applyInfoQuery';
import type { MileageApplication, MileageApplyInfo } from '../types';
import { applicationOf, type CorrectionValues, correctionValues, hasApplication, StatusColor } from './rules';
import { schema } from './schema';

/**
 * One constant object, so a visit without parameters keeps the same record on every render; a new
 * object each time would look like a changed one.
 */
const NOTHING_HANDED: MileageApplyInfo = {};

/**
 * The answer carries its text under messge. It is copied to message, which onFailed reads; an
 * empty answer is passed on unchanged.
 */
async function apply(application: MileageApplication) {
  const answer = await insertModify(application);
  return answer && { ...answer, message: answer.messge };
}

/** Applies for a correction of an order's mileage, or shows the application that exists. */
export default function MileageCorrectionScreen({ navigation, route }: ScreenProps<'MileageCorrection'>) {
  const handed = route.params?.applyInfo ?? NOTHING_HANDED;
  const { orderId } = handed;
  const { record: applyInfo, reading } = useHandedRecord(handed, selectApplyInfo, { orderId });
  const audit = applyInfo.modifyMileageAuditStatus;
  const isView = hasApplication(applyInfo);
  const form = useXForm<CorrectionValues>();
  const queryClient = useQueryClient();
  // Runs again when the record changes and then sets the form's values anew. The order id is added
  // from the route's record, as the one read may lack it and prepare depends on it.
  useEffect(() => form.setValues(correctionValues({ ...applyInfo, orderId })), [form, applyInfo, orderId]);

  // Without an order id the driver gets a warning, and there is nothing to send.
  function prepare(values: CorrectionValues) {
    if (values.orderId) return applicationOf(values);
    toast.warning(ORDER_MISSING);
  }

  // Submitting depends on the reading as well, since that tells whether an application exists
  // already. The reread is for a late answer only, and it fetches once without retries.
  const [submit, submitting] = useSend(apply, {
    prepare,
    needs: [reading],
    about: orderId,
    // He may be back at the order already, which would offer him a second application.
    reread: ({ orderId }, isLate) =>
      isLate && orderId && queryClient.fetchQuery({ ...applyInfoQuery(orderId), retry: false }),
    mark: itsFiles(({ orderId }) => selectApplyInfo({ orderId })),
    onDone: () => navigation.goBack(),
    // A failure without a message shows no toast here.
    onFailed: (answer) => answer?.message && toast.error(answer.message),
  });

  // The colour is looked up by the status's name, while the text shown is its value.
  const status = isView ? (
    <Text style={[styles.status, { backgroundColor: StatusColor[audit?.name ?? ''] }]}>{audit?.value}</Text>
  ) : null;

  // The button submits the form, whose validation then calls submit with the values. For an
  // existing application it just goes back.
  return (
    <ScreenRoot title="里程调整" loading={submitting || isPending(reading)} headerRight={status}>
      <LoadAgain lookUps={[reading]} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <TulvForm form={form} schema={schema(isView)} onValidateSubmit={submit} style={styles.card} />
      </ScrollView>
      <QelButton style={styles.button} onPress={isView ? () => navigation.goBack() : form.submit}>
        {isView ? '返回' : '确认'}
      </QelButton>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  status: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    fontSize: size.tips,
    color: color.font.textInBg,
  },
  card: { ...cardSurface, margin: 16, paddingHorizontal: 8 },
  button: { margin: 16 },
});
