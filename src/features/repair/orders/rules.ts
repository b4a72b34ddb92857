import { isTrailerNumber } from '@/features/tasks/rules';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { Fault, OrderAction, RepairOrder } from './types';

export const actionOn = ({ repairId, repairStatus }: RepairOrder): OrderAction => ({
  repairId,
  repairStatus: repairStatus?.name,
});

/** The fault as it is sent, without whatever else the form holds. */
export const toFault = ({ carTrailerId, relationCarTrailerId, faultAddess, faultDesc, faultPhotos }: Fault): Fault => ({
  carTrailerId,
  relationCarTrailerId,
  faultAddess,
  faultDesc,
  faultPhotos: finishedFileIds(faultPhotos),
});

/** The fields that every role's form shows as the order has them. */
export const faultValues = (order: RepairOrder) => ({
  carTrailerId: order.carTrailerId ?? undefined,
  relationCarTrailerId: order.relationCarTrailerId,
  faultAddess: order.faultAddess ?? undefined,
  faultDesc: order.faultDesc ?? undefined,
  faultPhotos: order.faultPhotos ?? [],
});

/** The kind that two plates share, which a tractor and its trailer never do. */
export function sharedKind(plate: string | null | undefined, related: string | null | undefined) {
  if (!plate || !related || isTrailerNumber(plate) !== isTrailerNumber(related)) return undefined;
  return isTrailerNumber(plate) ? 'trailer' : 'tractor';
}
