import type { IsCurrent } from '@/core/async/latestOnly';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { toast } from '@/platform/toast';
import { carHandover } from '../model';
import type { HandoverType } from '../types';

const role = 'redavozur';

const currentId = () => carHandover.getState().curRedavozurHandoverId;
const load = (carHandoverId: string) => carHandover.selectCarHandoverById({ role, carHandoverId });

async function create(handoverType: HandoverType, isWanted: IsCurrent) {
  const carHandoverId = await carHandover.selectInsertId({ role });
  if (!carHandoverId || !isWanted()) return carHandoverId;
  const user = users.getState().userData;
  const inserted = await carHandover.insertCarHandover({
    carHandoverId,
    receiverName: user?.userName,
    receiverCode: user?.loginName,
    handoverType,
  });
  if (!isWanted()) return null;
  // An insert whose answer was lost may have got through all the same.
  const record = await load(carHandoverId);
  if (record !== null || isSuccess(inserted) || !isWanted()) return record;
  await carHandover.clearRedavozurData();
  return isAnswered(inserted) ? null : undefined;
}

/** Resumes the current pick-up, or creates one with the driver as its receiver. Undefined when a call was lost. */
export async function openPickUp(handoverType: HandoverType, isWanted: IsCurrent) {
  if (!currentId()) return create(handoverType, isWanted);
  const record = await load(currentId());
  // The store forgets an id whose record was never inserted, or is finished.
  if (record === undefined || currentId() || !isWanted()) return record;
  if (record) toast.info('上次的交接已完成');
  return create(handoverType, isWanted);
}
