import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { deleteTemp, insertBatch } from '../api';
import { type KindRoute, kindOf } from '../kinds';
import { batchBody, type SubmissionValues, submissionSchema } from './rules';

/** Turns the listed drafts into one batch of inspections. */
export default function SubmissionScreen({ navigation, route }: ScreenProps<KindRoute<'submit'>>) {
  const kind = kindOf(route.name);
  const { tempIdList } = route.params;
  const form = useXForm<SubmissionValues>();

  const [send, sending] = useSingleFlight(async (values: SubmissionValues) => {
    const answer = await insertBatch(batchBody(kind.dataType, values, tempIdList));
    if (!answer) return toast.error('提交失败！');
    const text = answer.messge ?? '';
    if (!isSuccess(answer)) return toast.error(text);
    const removal = deleteTemp(tempIdList);
    toast.success(text);
    if (navigation.isFocused()) popToIfExistsElseNavigate(navigation, kind.routes.list);
    await removal;
  });

  return (
    <ScreenRoot title={kind.title} loading={sending} containerStyle={styles.page}>
      <TulvForm form={form} schema={submissionSchema} onValidateSubmit={send} />
      <QelButton style={styles.button} onPress={form.submit}>
        确认
      </QelButton>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: color.background.blockBg }, button: { margin: 16 } });
