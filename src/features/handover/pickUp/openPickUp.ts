import { users } from '@/core/models/users';
import { initServices } from '../editor/useOpening';
import { carHandover } from '../model';
import type { HandoverType } from '../types';

const role = 'redavozur';

async function load(carHandoverId: string) {
  await initServices();
  return carHandover.selectCarHandoverById({ role, carHandoverId });
}

/** Resumes the current pick-up, or creates one with the driver as its receiver. */
export async function openPickUp(handoverType: HandoverType) {
  const currentId = carHandover.getState().curRedavozurHandoverId;
  if (currentId) return void (await load(currentId));

  const carHandoverId = await carHandover.selectInsertId({ role });
  if (!carHandoverId) return;
  const user = users.getState().userData;
  const isInserted = await carHandover.insertCarHandover({
    carHandoverId,
    receiverName: user?.userName,
    receiverCode: user?.loginName,
    handoverType,
  });
  // An insert whose answer was lost may have got through all the same.
  const record = await load(carHandoverId);
  if (!isInserted && record === null) await carHandover.clearRedavozurData();
}
