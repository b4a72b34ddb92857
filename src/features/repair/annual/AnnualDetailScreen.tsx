/*
 * Serves adding, correcting and viewing an inspection, chosen by the route's `type`. Adding shows
 * an empty form at once, while the other two wait for the stored record.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { isPending, lostWithout, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { ReadForm } from '../shared/ReadForm';
import { AnnualForm } from './AnnualForm';
import { getAnnualDetailApi } from './api';
import { getFormSchema } from './getFormSchema';
import { Inspection } from './Inspection';
import { recordValues, titleMap } from './rules';

export default function AnnualDetailScreen({ route }: ScreenProps<'AnnualDetail'>) {
  const { type, id } = route.params;
  // A new inspection has nothing to look up, so it passes undefined in place of the parameters.
  const stored = useLookUp(getAnnualDetailApi, type === 'add' ? undefined : { id }, { fillsForm: type === 'edit' });
  const record = stored.data;

  // The edit form is mounted only once the record is there, because it builds its initial values
  // from it.
  return (
    <ScreenRoot title={titleMap[type]} loading={isPending(stored)}>
      {type === 'add' ? null : <LoadAgain lookUps={[lostWithout(record, stored)]} />}
      {type === 'add' ? <AnnualForm /> : null}
      {type === 'edit' && record ? <AnnualForm id={id} record={record} /> : null}
      {type === 'view' && record ? (
        <Inspection record={record}>
          <ReadForm schema={getFormSchema('view')} values={recordValues(record)} readOnly />
        </Inspection>
      ) : null}
    </ScreenRoot>
  );
}
