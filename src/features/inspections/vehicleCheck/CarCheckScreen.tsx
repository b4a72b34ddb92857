/*
 * Shows the vehicle check as one form. `useCarCheck` supplies the form ref, the questionnaire, the
 * look-ups and the submit handler, and `formItems` turns the questionnaire into fields. Answers
 * stay in the form; the screen steps in just for the exception checkbox, whose value it may
 * replace.
 */
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { withOrder } from '@/features/tasks/shared/withOrder';
import { QuickForm } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import { formItems } from './formItems';
import { useCarCheck } from './useCarCheck';
import { resolveExceptions } from './validators';

function CarCheckScreen(props: ScreenProps<'CarCheck'>) {
  const { form, questionnaire, lookUps, submit, busy } = useCarCheck(props);

  function onItemChange(name: string, value: string[]) {
    if (name !== 'whichException') return;
    const resolved = resolveExceptions(value);
    // Writes the value back even when nothing was resolved, so that `shouldValidate` runs the
    // rules at once on this change. The warning below appears just when the selection was
    // replaced.
    form.current?.setValue(name, resolved ?? value, { shouldValidate: true });
    if (resolved) toast.warning('【无异常】不可以与其他异常同时选择！');
  }

  return (
    <ScreenRoot title={props.route.params.title || '车辆检查'} loading={busy} containerStyle={styles.page}>
      <LoadAgain lookUps={lookUps} />
      <QuickForm
        ref={form}
        layout="vertical"
        enableResetScrollToCoords={false}
        data={formItems(questionnaire)}
        onItemChange={onItemChange}
        buttons={[{ label: '提交', type: 'primary', styles: styles.submit, onPress: submit }]}
      />
    </ScreenRoot>
  );
}

/**
 * `optional` is true for the service provider check alone, a type that sets no flags on an order
 * in the `carCheck` model.
 */
export default withOrder(CarCheckScreen, ({ route: { params } }) => ({
  title: params.title || '车辆检查',
  orderId: params.orderId,
  optional: params.checkType === 'SERVICE_PROVIDER_CHECK',
}));

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
  submit: { marginTop: 30, marginBottom: 10 },
});
