/*
 * Holds the resignation requests and emergency contacts that the account endpoints read and
 * change. The samples belong to the first driver, and their dates are offsets from the clock, so
 * they keep their distance from today.
 */
import type { EmergencyContact } from '@/features/account/personal/types';
import type { DriverResignApply } from '@/features/account/resignation/types';
import { drivers } from '../../fleet/people';
import { defineEnum } from '../../framework/enums';
import { defineState } from '../../framework/feature';

export const resignStatus = defineEnum(89700, {
  RESIGN_APPLY_WAIT: '待审核',
  RESIGN_APPLY_PASS: '已通过',
  RESIGN_APPLY_REJECT: '已驳回',
  RESIGN_APPLY_WITHDRAW: '已撤回',
});

/**
 * `empId` names the owner, by which the endpoints pick out a user's own requests.
 */
type Resignation = DriverResignApply & { id: number; empId: string };

export const accountState = defineState(({ clock }) => {
  // The sample is already withdrawn, which leaves its driver free to submit a new request.
  const resignations: Resignation[] = [
    {
      id: 1,
      empId: drivers[0].empId,
      applyNo: 'LZ0001',
      applyTime: clock.time(-200),
      expectedResignDate: clock.date(-170),
      realResignReason: '家中老人需要照顾，希望调到离家近的线路。',
      applyStatus: resignStatus.RESIGN_APPLY_WITHDRAW,
    },
  ];
  return {
    resignations,
    /** By login name. */
    contacts: new Map<string, EmergencyContact>([
      [drivers[0].empId, { emergencyContact: '王秀兰', emergencyPhone: '13900001234' }],
    ]),
  };
});
