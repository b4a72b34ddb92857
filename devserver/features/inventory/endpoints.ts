/*
 * Answers the inventory requests of the vehicle app out of the task list in inventoryState. Lists
 * and lookups read that list, while claiming, submitting, changing a plate and handing over write
 * into the same task objects, so the next request sees the change. A vehicle is found by plate
 * through currentOf, a known task by its id through byId. The handlers count on refuse not
 * returning: the code after it uses the value that was just checked. A few lookups of fleets,
 * drivers and chassis numbers sit at the end.
 */
import type { Transfer } from '@/features/inventory/transfer/api';
import type { KitInventoryBody, VehicleInventoryBody } from '@/features/inventory/types';
import { drivers } from '../../fleet/people';
import { fleets, tractors, trailers } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { enumOf, whether } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { byId, like, paged } from '../../framework/rows';
import { businessStatus, inventoryState, inventoryStatus, isKit, plateSource, type Task } from './state';

/**
 * Accepts a missing task and counts it as not taken, so callers can pass the result of currentOf
 * unchecked.
 */
const isTaken = (task?: Task) => task?.status?.name === 'AUDITSTATUS_WAIT';
/**
 * Turns '2' into 2 and keeps an unanswered field as null instead of NaN.
 */
const numberOf = (value?: number | string) => (value === undefined ? null : Number(value));

/**
 * Turns the submitted form values into the shape a task is read in: names become enum records,
 * numeric text becomes numbers. The photos arrive by group; annexList is the same photos in one
 * flat list.
 */
const vehicleAnswers = (body: VehicleInventoryBody) => ({
  annexList: Object.values(body.inventoryImgRange).flat(),
  carIdPhoto: body.inventoryImgRange.carPlatePhoto?.[0],
  carIdGetType: enumOf(plateSource, body.carIdGetType),
  whetherSimplify: enumOf(whether, body.whetherSimplify),
  headDrivingLicense: enumOf(whether, body.headDrivingLicense),
  headOperateLicense: enumOf(whether, body.headOperateLicense),
  headSpareKey: enumOf(whether, body.headSpareKey),
  spareTireNum: numberOf(body.spareTireNum),
  meterKilometers: numberOf(body.meterKilometers),
});

export const inventoryEndpoints = defineEndpoints(({ json, form, use }) => {
  const base = '/api/carTrailerInventory';
  const { tasks, currentOf } = use(inventoryState);

  // Any inventoryType other than EMERGENCY_SUPPLIES, or none, lists the vehicle tasks.
  form(`${base}/selectPage`, (query, { user }) => {
    const wantsKits = query.inventoryType === 'EMERGENCY_SUPPLIES';
    const own = tasks.filter((task) => task.empId === user.loginName && isKit(task) === wantsKits);
    return paged(own, query);
  });
  form(`${base}/selectOne`, ({ id }) => byId(tasks, id));
  // Plates without a vehicle task this month drop out, so the answer can be shorter than the list
  // asked for.
  form(`${base}/checkCarTrailer`, ({ carTrailerIdList = '' }) =>
    carTrailerIdList.split(',').flatMap((plate) => currentOf(plate) ?? []),
  );

  // Claiming changes only the owner; the task keeps its status and then shows up in the user's own
  // selectPage.
  form(`${base}/updateActiveScanInventory`, ({ carTrailerId }, { user }) => {
    const task = currentOf(carTrailerId) ?? refuse('该车辆本月没有盘点任务');
    if (isTaken(task)) refuse('该车辆本月已盘点，无需认领');
    return Object.assign(task, { empId: user.loginName });
  });

  // Tells whether a scanned plate belongs to the opened task. For another plate the answer carries
  // that vehicle's task of this month, or undefined if it has none.
  form(`${base}/checkInventoryCarTrailer`, ({ id, carTrailerId }) => {
    if (id && byId(tasks, id).carTrailerId === carTrailerId) return { carIdsIsSame: true };
    const carTrailerInventory = currentOf(carTrailerId);
    if (isTaken(carTrailerInventory)) refuse('该车已提交盘点');
    return { carIdsIsSame: false, carTrailerInventory };
  });

  json<VehicleInventoryBody | KitInventoryBody>(`${base}/updateInventory`, (body) => {
    // Later sources win, so the converted answers and the fixed status must follow the raw body.
    // The id goes back to a number because Task needs one. A kit body has no inventoryImgRange;
    // the resulting false adds nothing.
    Object.assign(byId(tasks, body.id), body, 'inventoryImgRange' in body && vehicleAnswers(body), {
      id: Number(body.id),
      businessStatus: enumOf(businessStatus, body.businessStatus),
      status: inventoryStatus.AUDITSTATUS_WAIT,
    });
    return success({ message: '盘点成功' });
  });

  form(`${base}/updateInventoryCarTrailer`, ({ id, carTrailerId }) => {
    // A blank plate is refused before the assignment happens, so the old one stays.
    byId(tasks, id).carTrailerId = carTrailerId || refuse('车牌号不能为空');
    return success({ message: '修改成功' });
  });

  json<Transfer>(`${base}/updateTurnToDo`, ({ id, noticeUserEmpId }, { user }) => {
    if (noticeUserEmpId === user.loginName) refuse('不能转办给自己');
    // The new empId moves the task from the sender's list to the receiver's.
    Object.assign(byId(tasks, id), { empId: noticeUserEmpId, status: inventoryStatus.TURNED_OVER });
    return success({ message: '转办成功' });
  });

  form('/api/basicDataPub/fleet/selectEffChoiceList', ({ fleetName }) => like(fleets, fleetName, 'fleetName'));
  // Form values are text, hence the fleet id is compared as a string.
  form('/api/basicDataPub/driver/selectOnDutyDriverListByNameLikeAndFleetId', ({ fleetId, driverName }) =>
    like(drivers, driverName, 'driverName').filter((driver) => String(driver.fleetId) === fleetId),
  );
  // Needs the full chassis number and answers with the plate, which is the id of a vehicle.
  json<{ underpanNo: string }>(
    '/api/carTrailer/selectTrailerByPda',
    ({ underpanNo }) =>
      [...tractors, ...trailers].find(({ vin }) => vin === underpanNo)?.id ?? refuse('未找到该车架号'),
  );
});
