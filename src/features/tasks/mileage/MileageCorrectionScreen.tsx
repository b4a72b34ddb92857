import { StyleSheet } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { insertModify } from '../api';
import { ORDER_MISSING } from '../rules';
import { applicationOf, type CorrectionValues, correctionValues, hasApplication, StatusColor } from './rules';
import { schema } from './schema';

/** Applies for a correction of an order's mileage, or shows the application that exists. */
export default function MileageCorrectionScreen({ navigation, route }: ScreenProps<'MileageCorrection'>) {
  const applyInfo = route.params?.applyInfo ?? {};
  const audit = applyInfo.modifyMileageAuditStatus;
  const isView = hasApplication(applyInfo);
  const form = useXForm<CorrectionValues>();
  useMount(() => form.setValues(correctionValues(applyInfo)));

  const [submit, submitting] = useSingleFlight(async (values: CorrectionValues) => {
    if (!values.orderId) return toast.warning(ORDER_MISSING);
    try {
      const answer = await insertModify(applicationOf(values));
      const accepted = isSuccess(answer);
      if (answer?.messge) toast[accepted ? 'success' : 'error'](answer.messge);
      if (accepted && navigation.isFocused()) navigation.goBack();
    } catch {
      toast.error('提交失败！');
    }
  });

  const status = isView ? (
    <Text style={[styles.status, { backgroundColor: StatusColor[audit?.name ?? ''] }]}>{audit?.value}</Text>
  ) : null;

  return (
    <ScreenRoot title="里程调整" loading={submitting} headerRight={status}>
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
