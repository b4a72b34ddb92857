/*
 * Lists the hand-over routes with parameters under which each can be opened, and passes them to
 * `defineSamples`. Record ids come from the dev server's own constants, so a route that needs a
 * record finds one in the state its mode calls for.
 */
import { HANDOVER } from '../../devserver/features/handover/state';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  VehicleHandover: {},
  CarHandover: { params: { handoverType: 'CHANGE' }, needsNoAnswer: true },
  DimissionCarHandover: { params: { handoverType: 'QUIT' }, needsNoAnswer: true },
  VehicleHandoverRecords: {},
  CarHandoverTurnoverDetail: { params: { carHandoverId: HANDOVER.finished, mode: 'view' } },
  DimissionHandoverTurnoverDetail: { params: { carHandoverId: HANDOVER.leadersTask, mode: 'updateInfo' } },
  CarHandoverRecipientDetail: { params: { carHandoverId: HANDOVER.toConfirm, mode: 'confirmInfo' } },
  DimissionHandoverRecipientDetail: { params: { carHandoverId: HANDOVER.departureToConfirm, mode: 'view' } },
  RedavozurCarHandover: { params: { handoverType: 'PICK_CAR' } },
  RedavozurCarHandoverDetail: { params: { carHandoverId: HANDOVER.pickUp } },
});
