/*
 * Seeds the batch repairs that the provider's endpoints list and change. Each seed joins a
 * tractor, a batch name and a status; the items come from WORK by that name. The names offered for
 * search are the keys of WORK, so they can't drift from the seeds.
 */
import type { QuotedRepairItem } from '@/features/maintenance/batch/types';
import { tractors } from '../../fleet/vehicles';
import { defineState } from '../../framework/feature';

export const batchStatus = {
  WAIT_MAINTENANCE: { key: 1, name: 'WAIT_MAINTENANCE', value: '待维修' },
  WAIT_PUT_FORWARD: { key: 2, name: 'WAIT_PUT_FORWARD', value: '进行中' },
  FINISH: { key: 3, name: 'FINISH', value: '已完成' },
};

/**
 * cost is number times unitPrice plus hourCost: 2 × 45.1 + 30 = 120.2. It can be a number or text.
 */
const WORK = {
  夏季空调检修: [
    { detail: '更换空调滤芯', number: 1, unitPrice: 60.1, hourCost: 20, cost: 80.1 },
    { detail: '加注制冷剂', number: 2, unitPrice: 45.1, hourCost: 30, cost: '120.2' },
  ],
  反光标识更换: [{ detail: '更换车身反光条', number: 12, unitPrice: 5, hourCost: 40, cost: 100 }],
};

export const batchNames = Object.keys(WORK);

export const batchState = defineState(({ clock, files }) => {
  const photos = {
    beforePhoto: [{ beforePhoto: files.picture('truck', '维修前') }],
    afterPhoto: [{ afterPhoto: files.picture('truck', '维修后') }],
  };
  const seeds = [
    [tractors[0], '夏季空调检修', 'WAIT_MAINTENANCE'],
    [tractors[0], '反光标识更换', 'WAIT_MAINTENANCE'],
    [tractors[1], '夏季空调检修', 'WAIT_MAINTENANCE'],
    [tractors[2], '夏季空调检修', 'WAIT_PUT_FORWARD'],
    [tractors[4], '反光标识更换', 'FINISH'],
  ] as const;

  // Ids combine repair and row: the second item of the first repair is 12. They stay distinct up
  // to ten items a batch. Photos go only to the first item of a repair that is past waiting.
  const repairs = seeds.map(([{ id: carId }, batchRepairName, status], index) => ({
    carId,
    batchRepairName,
    repairStatus: batchStatus[status],
    createTime: clock.time(-index - 1, 'day'),
    createName: '王守义',
    /** The provider has opened the list since it was assigned. */
    isSeen: status !== 'WAIT_MAINTENANCE',
    items: WORK[batchRepairName].map(
      (work, row): QuotedRepairItem => ({
        ...work,
        quotedId: (index + 1) * 10 + row + 1,
        ...(status !== 'WAIT_MAINTENANCE' && row === 0 && photos),
      }),
    ),
  }));
  return { repairs };
});
