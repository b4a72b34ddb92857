/*
 * Opens a stored pick-up in the shared editor. The record and the editor's options are looked up
 * side by side, and both look-ups are handed to LoadAgain. Until there is a record, MissingRecord
 * takes the editor's place.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import type { ScreenProps } from '@/core/navigation/types';
import { HandoverEditor } from '../editor/HandoverEditor';
import { useEditorOptions } from '../editor/useEditorOptions';
import { PICK_UP_DETAIL } from '../editor/variants';
import { carHandover } from '../model';
import { hasStatus } from '../rules';
import { MissingRecord } from './MissingRecord';
import { useStoredRecord } from './useStoredRecord';

/** A pick-up can be changed until it is finished, whichever action of its card opened it. */
export default function PickUpDetailScreen({ route }: ScreenProps<'RedavozurCarHandoverDetail'>) {
  // Used here only for LoadAgain; the editor gets none of it through its props.
  const contents = useEditorOptions();
  const { record, opening } = useStoredRecord(carHandover, route.params.carHandoverId);
  // The record may still be null here, but the flag is used only once there is one.
  const isView = hasStatus(record, 'finished');

  return (
    <ScreenRoot title="车辆交接" headerRight={<Text>{record?.handoverStatus?.value}</Text>}>
      <LoadAgain lookUps={[opening, contents]} />
      {record ? (
        <HandoverEditor record={record} model={carHandover} variant={PICK_UP_DETAIL} isView={isView} />
      ) : (
        <MissingRecord status={opening.status} />
      )}
    </ScreenRoot>
  );
}
