/*
 * Loads the questions configured for a kind, shows them as a form and saves the answers as one
 * draft. The kind follows from the route name; the plate of a vehicle arrives in the route params.
 * The rows read are used twice, to build the questionnaire and, together with the form values, to
 * make the body in `draftBody`.
 */
import { useMemo } from 'react';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { isPending, lostIf, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { itsNewRecord } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { Button } from '@/forms/nested/fields/Button';
import { MForm } from '@/forms/nested/MForm';
import { useForm } from '@/forms/useForm';
import { checkConfigSelectPage, insertTempOne } from '../api';
import { isOfSameObject } from '../drafts/rules';
import { useRereadDrafts } from '../drafts/useDrafts';
import { type KindRoute, kindOf } from '../kinds';
import type { QuestionnaireValues } from './answers';
import { buildQuestions, withExtrasShown } from './buildQuestions';
import { PlateHeading } from './PlateHeading';
import { configQuery, draftBody } from './rules';

/** Fills in a kind's questionnaire and saves it as a draft. */
export default function QuestionnaireScreen({ navigation, route }: ScreenProps<KindRoute<'form'>>) {
  const kind = kindOf(route.name);
  const carTrailerId = route.params?.carTrailerId;
  const config = useLookUp(checkConfigSelectPage, configQuery(kind, carTrailerId));
  const rows = config.data?.rows;
  // An answer without rows counts as lost, since there would be no questions to fill in.
  const reading = isPending(config) || rows ? config : lostIf(true, config.reload);
  const questionnaire = useMemo(() => rows && buildQuestions[kind.id]({ data: rows }), [kind, rows]);
  const form = useForm<QuestionnaireValues>({ mode: 'all' });
  // Watching all fields renders the screen on each change, so that `withExtrasShown` can follow
  // the current answers. The memoised questionnaire is not rebuilt for that.
  const values = form.watch();

  // Serves two ends below: finding a stored draft of the same object, and refreshing the list if
  // the user has already left this form.
  const reread = useRereadDrafts(kind);
  const [save, saving] = useSend(insertTempOne, {
    async prepare() {
      // Without questions, or with a field that breaks its rule, this ends without a body.
      if (rows && (await form.trigger())) return draftBody(kind, rows, form.getValues(), carTrailerId);
    },
    needs: [reading],
    about: kind.id,
    // The drafts are the user's own.
    mark: itsNewRecord(reread, (row, draft) => isOfSameObject(kind, row, draft)),
    tell: '',
    // He may be back at the drafts already, which then lack this one.
    onArrived: () => void (navigation.isFocused() || reread()),
    onDone: navigation.goBack,
  });

  return (
    <ScreenRoot title={kind.title} loading={isPending(config) || saving}>
      {kind.id === 'car' ? <PlateHeading plate={carTrailerId} /> : null}
      <LoadAgain lookUps={[reading]} />
      <MForm formMethods={form} formDatas={questionnaire ? withExtrasShown(questionnaire, values) : null} />
      <Button onPress={() => save()} />
    </ScreenRoot>
  );
}
