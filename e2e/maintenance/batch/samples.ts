/*
 * Opens the three batch repair screens as a service provider, two of them on the same repair.
 */
import { defineSamples } from '../../support/samples';

const repair = { carId: '沪DC3915', batchRepairName: '夏季空调检修' };

export const samples = defineSamples({
  BatchMaintenance: { as: 'service' },
  EditBatchMaintenance: { as: 'service', params: repair },
  ViewBatchMaintenance: { as: 'service', params: { ...repair, detail: ['更换空调滤芯', '加注制冷剂'] } },
});
