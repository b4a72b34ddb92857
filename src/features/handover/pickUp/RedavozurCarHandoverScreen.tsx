/*
 * Shows the pick-up screen: it resumes or creates the pick-up on opening, then edits the record
 * that this leaves in the store. The opening's own result serves only for its status, because the
 * editor takes the record from the store.
 */
import { useOpening } from '@/components/hooks/useOpening';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { isPending } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { HandoverEditor } from '../editor/HandoverEditor';
import { useEditorOptions } from '../editor/useEditorOptions';
import { PICK_UP } from '../editor/variants';
import { carHandover } from '../model';
import { RecordsLink } from '../RecordsLink';
import { Spinner } from '../Spinner';
import { openPickUp } from './openPickUp';

export default function RedavozurCarHandoverScreen({ route }: ScreenProps<'RedavozurCarHandover'>) {
  const { handoverType } = route.params;
  const contents = useEditorOptions();
  const opening = useOpening((isWanted) => openPickUp(handoverType, isWanted));
  // The store can still hold the record of an earlier visit, so the editor waits until the opening
  // has ended, and not merely until there is a record.
  const isOpening = isPending(opening);
  const record = useModel(carHandover, (state) => state.redavozurData);

  return (
    <ScreenRoot title="常山提车交接" headerRight={<RecordsLink />}>
      <LoadAgain lookUps={record ? [contents] : [opening, contents]} />
      {isOpening ? <Spinner /> : null}
      {record && !isOpening ? (
        <HandoverEditor record={record} model={carHandover} variant={PICK_UP} handoverType={handoverType} />
      ) : null}
    </ScreenRoot>
  );
}
