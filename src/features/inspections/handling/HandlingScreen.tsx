/*
 * Loads one stored inspection, turns it into form items and, in `PENDING` mode, sends what the
 * user enters about its problems. Viewing and handling share this screen: `checkStatus` in the
 * route params sets the mode, and a `VIEW_PENDING` view offers a button that pushes the same route
 * as `PENDING`. `reading` stands for the state of the record, both for `LoadAgain` and as what the
 * sending needs.
 */
import { useMemo } from 'react';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { PENDING, VIEW_PENDING } from '@/core/enums';
import { isPending, lostIf, useLookUp } from '@/core/hooks/useLookUp';
import { useUser } from '@/core/hooks/useUser';
import { isAnswered } from '@/core/http/envelope';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { itsNewRecord } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { Button } from '@/forms/nested/fields/Button';
import { MForm } from '@/forms/nested/MForm';
import { useForm } from '@/forms/useForm';
import { toast } from '@/platform/toast';
import { checkVehicleSelectOne, checkVehicleUpdateHandle } from '../api';
import { type KindRoute, kindOf } from '../kinds';
import type { QuestionnaireValues } from '../questionnaire/answers';
import { PlateHeading } from '../questionnaire/PlateHeading';
import { buildHandleQuestions } from './buildHandleQuestions';
import { handlingBody, isOf, latestHandlings } from './rules';

/** Shows a stored inspection and, opened as `PENDING`, takes the handling of its problems. */
export default function HandlingScreen({ navigation, route }: ScreenProps<KindRoute<'handle'>>) {
  const kind = kindOf(route.name);
  const { checkId, checkStatus: mode } = route.params;
  const query = { checkId, dataType: kind.recordDataType };
  const isHandling = mode.name === PENDING.name;
  const stored = useLookUp(checkVehicleSelectOne, query, { fillsForm: isHandling });
  const record = stored.data;
  const isLoading = isPending(stored);
  // An answer that brought no record is turned into a lost one, rather than passing for a
  // successful read with nothing to show.
  const reading = isLoading || record ? stored : lostIf(true, stored.reload);
  // Gives no items until the record is there, and keeps the same ones across renders while record
  // and mode stay the same.
  const formDatas = useMemo(() => record && buildHandleQuestions[kind.id](record, mode), [kind, record, mode]);
  const form = useForm<QuestionnaireValues>({ mode: 'all' });
  const userName = useUser()?.userName;

  const [submit, submitting] = useSend(checkVehicleUpdateHandle, {
    async prepare() {
      // There is no body to send without a record or while a field breaks its rule.
      if (!record || !(await form.trigger())) return undefined;
      return handlingBody(kind, checkId, record.checkOptionPojoList ?? [], form.getValues());
    },
    needs: [reading],
    about: checkId,
    mark: itsNewRecord(
      async () => {
        // Reads the inspection again and keeps the latest handling of each question if this user
        // made it, for `isOf` to compare with the body sent. Without the filter by name, a
        // colleague's handling with the same text could pass for this one. A missing answer is
        // handed on as it is, so that it does not look like an empty list.
        const answer = await stored.reread();
        const own = latestHandlings(answer?.data).filter(({ handleName }) => handleName === userName);
        return answer && { ...answer, data: own };
      },
      isOf,
      ({ handleTime }) => handleTime,
    ),
    tell: (message) => toast.info(message ?? ''),
    onFailed(answer) {
      toast.error(answer?.message ?? '');
      // Somebody else may have handled it meanwhile.
      if (isAnswered(answer)) return stored.reread();
    },
    // Goes to the list and not one step back, because the view that pushed this form may lie
    // beneath it, still showing the problem as open.
    onDone: () => popToIfExistsElseNavigate(navigation, kind.routes.list),
  });

  function startHandling() {
    // The second press of a double tap would open a second form.
    if (navigation.isFocused()) navigation.push(route.name, { checkStatus: PENDING, checkId });
  }

  return (
    <ScreenRoot title={isHandling ? '处理' : kind.title} loading={isLoading}>
      {kind.id === 'car' ? <PlateHeading plate={record?.carTrailerId} /> : null}
      <LoadAgain lookUps={[reading]} />
      <MForm formMethods={form} formDatas={formDatas} />
      {!isLoading && mode.name === VIEW_PENDING.name ? <Button title="去处理" onPress={startHandling} /> : null}
      {!isLoading && isHandling ? <Button loading={submitting} onPress={() => submit()} /> : null}
    </ScreenRoot>
  );
}
