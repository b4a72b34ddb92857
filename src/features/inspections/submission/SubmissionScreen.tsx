/*
 * Collects the fleet, companions, signatures and site photo for a set of drafts and sends them as
 * one batch. The button submits the form, the form hands its values to send, and prepare joins
 * them with the draft ids from the route. When the sending is done, the screen leaves for the
 * kind's list of submitted inspections.
 */
import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { inspectionDrafts } from '../drafts/model';
import { useRereadDrafts } from '../drafts/useDrafts';
import { type KindRoute, kindOf } from '../kinds';
import { areTaken, batchBody, type SubmissionValues, submissionSchema } from './rules';

/** Turns the listed drafts into one batch of inspections. */
export default function SubmissionScreen({ navigation, route }: ScreenProps<KindRoute<'submit'>>) {
  // One component serves the submit route of every kind, so the route name has to tell which kind
  // this is.
  const kind = kindOf(route.name);
  const { tempIdList } = route.params;
  const form = useXForm<SubmissionValues>();
  // Used in two places below: by the mark on the drafts, and when the answer arrives after the
  // user has left this screen.
  const reread = useRereadDrafts(kind);

  const [send, sending] = useSend(inspectionDrafts.insertBatch, {
    // The ids come from the route and not from the form, so the batch names the drafts this screen
    // was opened with.
    prepare: (values: SubmissionValues) => batchBody(kind.dataType, values, tempIdList),
    about: tempIdList,
    // They leave his list with the batch that has taken them.
    mark: itsChange(reread, { rows: tempIdList.map((checkId) => ({ checkId })) }, areTaken, { isReplaced: false }),
    onFailed: (answer) => toast.error(answer ? (answer.messge ?? '') : '提交失败！'),
    // He may be back at the drafts already, which would go out a second time.
    onArrived: () => void (navigation.isFocused() || reread()),
    onDone: () => popToIfExistsElseNavigate(navigation, kind.routes.list),
  });

  // The button does not call send itself: sending starts from onValidateSubmit, after the form has
  // checked its rules.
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
