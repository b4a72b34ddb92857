/*
 * Builds the inventory tasks that the endpoints work on, along with the enums and lookups they
 * need. Seeding runs in a fixed order: four open tasks first, then a finished one for each vehicle
 * still without a task this month, then five months of history. Every task is made by add, which
 * layers vehicle data, the untaken state and the caller's fields. The returned tasks array is the
 * live one, so currentOf and makeDue see whatever the endpoints change.
 */
import type { InventoryTask } from '@/features/inventory/types';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { fleets, tractors, trailers } from '../../fleet/vehicles';
import { defineEnum, whether, yesNo } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { nextId } from '../../framework/rows';

export const inventoryStatus = defineEnum(46200, {
  SENT: '待盘点',
  TURNED_OVER: '已转办',
  AUDITSTATUS_WAIT: '已盘点',
  AUDITSTATUS_REJECT: '已驳回',
});
export const inventoryType = defineEnum(46300, { HEAD: '车头', HANGING: '车挂', EMERGENCY_SUPPLIES: '应急物资' });
export const businessStatus = defineEnum(46400, { IN_SERVICE: '运营中', UNDER_REPAIR: '维修中', LAID_UP: '停运' });
export const plateSource = defineEnum(46500, {
  QR_CODE_SCAN: '扫码',
  OCR_RECOGNITION: '图片识别',
  MANUAL_FILL_IN: '手动填写',
});
const carKind = defineEnum(46600, { CAR_KIND1: '厢式货车', CAR_KIND2: '牵引车', CAR_KIND3: '挂车' });

/**
 * Fixes the types of the fields that lookups compare: id is a number and carTrailerId holds the
 * plate.
 */
export interface Task extends InventoryTask {
  id: number;
  carTrailerId: string;
  /** Who is to take the inventory. */
  empId: string;
}

/** The open tasks. The to-do list points to the first two. */
export const TASK = { tractor: 1, kit: 2, trailer: 3, unclaimed: 4 };

/**
 * A kit task carries the plate of a tractor, so the plate alone can't tell it from a vehicle task.
 */
export const isKit = (task: InventoryTask) => task.inventoryType?.name === 'EMERGENCY_SUPPLIES';

/**
 * Tasks share this one annexList and this one inventoryImgRange. Replace them on a task, don't
 * push into them, or the other untaken tasks change too.
 */
const NOT_TAKEN: Partial<Task> = {
  status: inventoryStatus.SENT,
  inventoryTime: null,
  inventoryAddress: null,
  carIdGetType: null,
  annexList: [],
  inventoryImgRange: {},
};

/**
 * A plate that is not among the tractors counts as a trailer and gets the first fleet.
 */
function vehicleOf(plate: string): Partial<Task> {
  const tractor = tractors.find(({ id }) => id === plate);
  if (!tractor)
    return { inventoryType: inventoryType.HANGING, carKind: carKind.CAR_KIND3, fleetName: fleets[0].fleetName };
  // Only a length of exactly 9.6 makes a box truck; every other tractor entry is a towing unit.
  const kind = tractor.length === 9.6 ? carKind.CAR_KIND1 : carKind.CAR_KIND2;
  return { inventoryType: inventoryType.HEAD, carKind: kind, fleetName: tractor.fleetName };
}

export const inventoryState = defineState(({ clock, files }) => {
  const tasks: Task[] = [];
  // month() counts from 0, hence the + 1. Going back crosses the year: three months before
  // February gives 11. The number holds no year, so the history must stay shorter than twelve
  // months to keep currentOf unambiguous.
  const monthOf = (monthsAgo: number) => clock.now().subtract(monthsAgo, 'month').month() + 1;

  // Later spreads win: fields can override the default owner, the month, the vehicle type and the
  // untaken state. That is how a kit replaces the type found by vehicleOf.
  function add(carTrailerId: string, fields: Partial<Task> = {}) {
    const owner = { id: nextId(tasks), empId: drivers[0].empId, month: monthOf(0) };
    tasks.push({ ...owner, carTrailerId, ...vehicleOf(carTrailerId), ...NOT_TAKEN, ...fields });
  }

  // The time offset is -2 days for this month and -32 days for the month before.
  const taken = (monthsAgo: number): Partial<Task> => ({
    month: monthOf(monthsAgo),
    status: inventoryStatus.AUDITSTATUS_WAIT,
    inventoryTime: clock.time(-30 * monthsAgo - 2, 'day'),
    inventoryAddress: centres.shanghai.address,
    businessStatus: businessStatus.IN_SERVICE,
  });

  // The plate character 挂 marks a trailer. The two spare tyre photos agree with the spareTireNum
  // of 2 in addTaken.
  const photosOf = (plate: string) =>
    plate.includes('挂')
      ? { spareTire: [files.picture('tyre'), files.picture('tyre')], carPlatePhoto: [files.picture('trailer', plate)] }
      : { carPlatePhoto: [files.picture('truck', plate)], instrumentCluster: [files.picture('dashboard')] };

  // annexList is flattened from the very photos in inventoryImgRange, so both views agree. A
  // trailer has no mileage and leaves meterKilometers undefined.
  function addTaken(plate: string, monthsAgo: number, fields: Partial<Task> = {}) {
    const inventoryImgRange = photosOf(plate);
    add(plate, {
      ...taken(monthsAgo),
      whetherSimplify: whether.WHETHER_YES,
      carIdGetType: plateSource.QR_CODE_SCAN,
      meterKilometers: tractors.find(({ id }) => id === plate)?.mileage,
      hubNum: 0,
      spareTireNum: 2,
      inventoryImgRange,
      annexList: Object.values(inventoryImgRange).flat(),
      ...fields,
    });
  }

  const kit = { inventoryType: inventoryType.EMERGENCY_SUPPLIES };
  const fullKit = { fireExtinguisherNum: 2, tripodNum: 1, reflectiveVestNum: 2, triangleWoodStopNum: 2, bucketNum: 2 };
  const rejected = (auditRemark: string) => ({ status: inventoryStatus.AUDITSTATUS_REJECT, auditRemark });

  // These four calls must stay first and in this order, as TASK names their ids 1 to 4.
  add(tractors[4].id, { whetherSimplify: yesNo(false) });
  add(tractors[0].id, kit);
  add(trailers[4].id, { whetherSimplify: yesNo(true), status: inventoryStatus.TURNED_OVER });
  // Belongs to another driver than the default, so it has to be claimed first.
  add(trailers[3].id, { empId: drivers[4].empId });

  /** The vehicle's task of this month. */
  const currentOf = (plate?: string) =>
    tasks.find((task) => task.carTrailerId === plate && task.month === monthOf(0) && !isKit(task));

  const ownPlates: string[] = [tractors[0].id, trailers[0].id];
  for (const { id } of [...tractors, ...trailers]) {
    // The first tractor has only a kit task so far, which currentOf skips, so it still gets a
    // vehicle task here. Vehicles outside ownPlates go to the second driver.
    if (!currentOf(id)) addTaken(id, 0, ownPlates.includes(id) ? {} : { empId: drivers[1].empId });
  }
  // Adds two vehicle tasks and one kit a month, 15 in all. Only last month's are rejected.
  for (const monthsAgo of [1, 2, 3, 4, 5]) {
    for (const plate of ownPlates)
      addTaken(plate, monthsAgo, monthsAgo === 1 ? rejected('车牌照片模糊，请重新拍摄') : {});
    const annexList = [files.picture('truck', '应急物资')];
    const outcome = monthsAgo === 1 ? rejected('照片中未见灭火器压力表') : {};
    // The outcome comes last because it has to override the status set by taken.
    add(tractors[0].id, { ...kit, ...fullKit, ...taken(monthsAgo), annexList, ...outcome });
  }

  /** Takes back this month's inventory of the vehicles. */
  function makeDue(...plates: string[]) {
    // A plate without a task writes into a throwaway object. Owner, month and vehicle data stay as
    // they were.
    for (const task of plates.map(currentOf)) Object.assign(task ?? {}, NOT_TAKEN);
  }

  return { tasks, currentOf, makeDue };
});
