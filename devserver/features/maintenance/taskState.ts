/*
 * Seeds the upkeep tasks of the provider and holds the rules shared around them: how a stage maps
 * to two statuses and how parts add up to a cost. STAGES drives it all: a stage's position gives
 * the task its id, tractor, driver and times, and the stage itself decides which photos and fields
 * are already there.
 */
import type { MaintainTask } from '@/features/maintenance/tasks/types';
import { drivers } from '../../fleet/people';
import { tractors } from '../../fleet/vehicles';
import { defineEnum, type EnumRecord, yesNo } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';
import { servicer } from './reportState';

export const servicerStatus = defineEnum(70400, {
  STAY_RECEIVED: '待领取',
  STAY_MAINTAIN: '待保养',
  STAY_REPORT: '待提报',
  FLEET_CHECKING: '车队审核中',
  FLEET_REJECT: '车队驳回',
  MANAGE_CHECKING: '管理审核中',
  MANAGE_REJECT: '管理驳回',
  MAINTAIN_FINISHED: '已完成',
  MAINTAIN_RETURNED: '已退回',
});

export type TaskStage = keyof typeof servicerStatus;

const maintainStatus = defineEnum(65800, {
  MAINTAIN_NEW: '待领取',
  MAINTAIN_RECEIVED: '已领取',
  MAINTAIN_END: '已完成',
});

/** The provider's screens read one status of a task, the upkeep screens a coarser one. */
export function statusesAt(stage: TaskStage) {
  // Only the exceptions are listed. Every other stage, a rejected one too, reads as
  // MAINTAIN_RECEIVED, while a returned task counts as new again.
  const coarse: Partial<Record<TaskStage, EnumRecord>> = {
    STAY_RECEIVED: maintainStatus.MAINTAIN_NEW,
    MAINTAIN_RETURNED: maintainStatus.MAINTAIN_NEW,
    MAINTAIN_FINISHED: maintainStatus.MAINTAIN_END,
  };
  return { servicerStatus: servicerStatus[stage], maintainStatus: coarse[stage] ?? maintainStatus.MAINTAIN_RECEIVED };
}

export const plannedParts = [
  { partName: '机油', partBrand: '顺驰', partModel: '15W-40', partNum: 36, unitPrice: 22.5, hourCost: 80 },
  { partName: '机油滤芯', partBrand: '恒力', partModel: 'JX0818', partNum: 2, unitPrice: 65, hourCost: 20 },
];

/**
 * Keyed by partName; a name without an entry gives undefined.
 */
export const partModels: Partial<Record<string, string[]>> = {
  机油: ['15W-40', '10W-40', '20W-50'],
  机油滤芯: ['JX0818', 'JX1016'],
};

/**
 * hourCost counts once per part, not per piece. For plannedParts: 36 × 22.5 + 80 = 890, plus 2 ×
 * 65 + 20 = 150, makes 1040. A missing price or list counts as 0.
 */
export const costOf = (parts: MaintainTask['maintainDetailList']) =>
  (parts ?? []).reduce((cost, part) => cost + Number(part.partNum) * (part.unitPrice ?? 0) + (part.hourCost ?? 0), 0);

/** Seeded ids. */
export const TASK = { received: 1, waiting: 2, otherWaiting: 3, saved: 4, rejected: 5, checking: 6, finished: 13 };

/**
 * The position plus 1 is the task's id, so the order must agree with TASK. Ids 6 to 12 alternate
 * between the two checking stages, 13 to 15 are finished.
 */
const STAGES: TaskStage[] = [
  'STAY_MAINTAIN',
  'STAY_RECEIVED',
  'STAY_RECEIVED',
  'STAY_REPORT',
  'FLEET_REJECT',
  ...times(7, (index) => cycle<TaskStage>(['FLEET_CHECKING', 'MANAGE_CHECKING'], index)),
  ...times(3, (): TaskStage => 'MAINTAIN_FINISHED'),
];

export type StoredTask = MaintainTask & ReturnType<typeof statusesAt> & { id: number };

export const maintainTaskState = defineState(({ clock, files }) => {
  const odometer = files.picture('dashboard', '码表');
  // Kept in the order of plannedParts, since task picks a photo by row.
  const partPhotos = plannedParts.map(({ partName }) => files.picture('truck', partName));
  const configAttach = [files.picture('receipt', '保养配置单')];
  const [site] = servicer.servicerZoneList;
  const [, , captain] = drivers;

  function task(stage: TaskStage, index: number): StoredTask {
    const id = index + 1;
    const tractor = cycle(tractors, index);
    // The index wraps at the number of tractors, so a tractor that comes round again keeps its
    // driver.
    const driver = cycle(drivers, index % tractors.length);
    // Detail ids are ten times the task's id plus the row: task 4 has 40 and 41.
    const parts = plannedParts.map((part, row) => ({ ...part, maintainDetailId: id * 10 + row, carMaintainId: id }));
    // Before the report there are no odometer or part photos, no site and no remark.
    const isReported = stage !== 'STAY_RECEIVED' && stage !== 'STAY_MAINTAIN';
    // slice gives a list with the one photo of this part, as pic holds a list.
    const afterAttach = parts.map((part, row) => ({
      name: part.partName,
      id: String(part.maintainDetailId),
      pic: partPhotos.slice(row, row + 1),
    }));
    const attachInfo = { configAttach, ...(isReported && { timerAttach: [odometer], afterAttach }) };
    // Times count back from now: task 1 was notified a day ago and received 22 hours ago, two
    // hours later. totalMileage is in units of ten thousand with two decimals: 312345 becomes
    // 31.23.
    return {
      id,
      carMaintainId: id,
      ...statusesAt(stage),
      carId: tractor.id,
      noticeTime: clock.time(-id, 'day'),
      adviceTime: clock.time(7 - id, 'day'),
      receiveTaskTime: stage === 'STAY_RECEIVED' ? undefined : clock.time(2 - id * 24, 'hour'),
      isOvertime: yesNo(id === TASK.otherWaiting),
      carSubBrand: '远航 H7',
      fleetName: tractor.fleetName,
      driverName: driver.driverName,
      driverPhone: driver.driverPhone,
      captainName: captain.driverName,
      captainPhone: captain.driverPhone,
      totalMileage: Math.round(tractor.mileage / 100) / 100,
      maintainMileage: 30,
      servicerId: servicer.serviceId,
      servicerName: servicer.servicerName,
      managerName: '王守义',
      managerPhoneNo: '13800002001',
      cost: costOf(parts),
      maintainDetailList: parts,
      attachInfo,
      nextPlanRange: [
        { partName: '空气滤芯', partNum: 1, remark: '多尘线路提前更换', nextMileage: 36 },
        { partName: '齿轮油', partNum: 14, nextMileage: 36 },
      ],
      ...(isReported && { servicerZoneId: site.id, servicerSiteName: site.servicerSiteName, remark: '已按计划更换' }),
    };
  }

  // map passes the stage and its index, which are the parameters of task in that order.
  return { tasks: STAGES.map(task) };
});
