/*
 * Shows a stored handover to its receiver, either to confirm it or only to read it. Two routes
 * share the screen, and the route's name picks the model that loads the record and is passed on to
 * the form.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { carHandover, dimissionCarHandover, type HandoverModel } from '../model';
import { ReceiverForm } from '../receiver/ReceiverForm';
import { hasStatus } from '../rules';
import { MissingRecord } from './MissingRecord';
import { useStoredRecord } from './useStoredRecord';

type Props = Pick<ScreenProps<'CarHandoverRecipientDetail' | 'DimissionHandoverRecipientDetail'>, 'route'>;

export default function RecipientDetailScreen({ route: { name, params } }: Props) {
  const model: HandoverModel = name === 'DimissionHandoverRecipientDetail' ? dimissionCarHandover : carHandover;
  const { record, opening } = useStoredRecord(model, params.carHandoverId);
  // Both conditions must hold: a record in another status opens read-only, whatever mode the route
  // asks for.
  const canConfirm = params.mode !== 'view' && hasStatus(record, 'submitted');

  return (
    <ScreenRoot title={canConfirm ? '确认交接信息' : '查看交接信息'}>
      <LoadAgain lookUps={[opening]} />
      {record ? (
        <ReceiverForm isDetail record={record} model={model} isView={!canConfirm} />
      ) : (
        <MissingRecord status={opening.status} />
      )}
    </ScreenRoot>
  );
}
