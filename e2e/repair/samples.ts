/*
 * Pairs repair screens with the parameters, and where needed the account, to open them with.
 * Orders are picked by the REPAIR ids that the backend shares, so a sample shows an order in a
 * chosen state.
 */
import { deviceRepairIdOf } from '../../devserver/features/repair/devices';
import { REPAIR } from '../../devserver/features/repair/state';
import { defineSamples } from '../support/samples';

/**
 * Entries without an account leave that choice to defineSamples. The service and fleet screens
 * name theirs.
 */
export const samples = defineSamples({
  AddRepair: { as: 'service' },
  RepairTask: { as: 'service' },
  RepairTaskDetail: { as: 'service', params: { repairId: REPAIR.LEDGER_REJECT, rejectRemark: '维修后照片不清晰' } },
  RepairCarInfo: { as: 'service', params: { carTrailerId: '沪DA1286' } },
  ApplyRepair: { params: { type: 'update', repairId: REPAIR.scatter } },
  FleetRepair: { as: 'leader' },
  CreateFleetRepair: { as: 'leader', params: { type: 'add' } },
  FleetRepairDetail: { as: 'leader', params: { repairId: REPAIR.STAY_AUDIT } },
  TireService: {},
  AnnualList: { as: 'service' },
  AnnualDetail: { as: 'service', params: { type: 'edit', id: 3 } },
  DeviceWarrantyList: {},
  DeviceWarrantyCreate: { needsNoAnswer: true },
  DeviceWarrantyDetail: { params: { order: { deviceRepairId: deviceRepairIdOf(2) } } },
});
