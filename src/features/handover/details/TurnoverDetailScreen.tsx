/*
 * Opens a stored handover for the side that filled it in, to change or only to view. The route's
 * name picks the model, and that same model loads the record and is handed to the editor for
 * saving, submitting and deleting.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { HandoverEditor } from '../editor/HandoverEditor';
import { useEditorOptions } from '../editor/useEditorOptions';
import { TRANSFEROR_DETAIL } from '../editor/variants';
import { carHandover, dimissionCarHandover, type HandoverModel } from '../model';
import { hasStatus } from '../rules';
import { MissingRecord } from './MissingRecord';
import { useStoredRecord } from './useStoredRecord';

type Props = Pick<ScreenProps<'CarHandoverTurnoverDetail' | 'DimissionHandoverTurnoverDetail'>, 'route'>;

export default function TurnoverDetailScreen({ route: { name, params } }: Props) {
  const model: HandoverModel = name === 'DimissionHandoverTurnoverDetail' ? dimissionCarHandover : carHandover;
  const contents = useEditorOptions();
  const { record, opening } = useStoredRecord(model, params.carHandoverId);
  // A submitted record can still be changed here; only the view mode or the finished status locks
  // it. The title follows the same flag.
  const isView = params.mode === 'view' || hasStatus(record, 'finished');

  return (
    <ScreenRoot title={isView ? '查看交接信息' : '修改交接信息'}>
      <LoadAgain lookUps={[opening, contents]} />
      {record ? (
        <HandoverEditor record={record} model={model} variant={TRANSFEROR_DETAIL} isView={isView} />
      ) : (
        <MissingRecord status={opening.status} />
      )}
    </ScreenRoot>
  );
}
