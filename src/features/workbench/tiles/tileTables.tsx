/*
 * Builds three tile grids, each narrowed to what the user's permissions allow. The exported
 * functions lay out their rows in display order, with the given counts already in place, and hand
 * them to permitted, which turns rows into grid items and filters them by path. Nothing is kept
 * between calls, so new counts or permissions need a new call.
 */
import { Icons } from '@/components/Icons';
import { filterAuth } from '@/core/helpers/lists';
import type { UserData } from '@/core/user';
import {
  userEditPasswordSvg,
  userLogoutSvg,
  userRefreshPremissionSvg,
  userResignationSvg,
  userShareAppSvg,
} from '@/icons/userCentre';
import type { GridItem } from './GridItem';
import { minePictures } from './minePictures';
import { tilePictures as pictures } from './tilePictures';

type User = Pick<UserData, 'permissions'> | null;
type Count = GridItem['tipNum'];
/**
 * The path is the permission that the tile needs; a row without one is shown to everybody. The
 * slots are positional, so a row with a count but no permission must spell out undefined in
 * between, as 设备报修 does.
 */
type Row = [text: string, url: GridItem['url'], picture: string, path?: string, tipNum?: Count];

/**
 * A null user or missing permissions count as an empty list, which leaves just the rows without a
 * path. The result keeps the order of the rows, whatever order the permissions come in.
 */
function permitted(user: User, iconSize: number, rows: Row[]): GridItem[] {
  const tiles = rows.map(([text, url, picture, path, tipNum]) => ({
    text,
    url,
    path,
    tipNum,
    icon: <Icons xml={picture} size={iconSize} />,
  }));
  return filterAuth(user?.permissions ?? [], tiles);
}

/**
 * The three counts share one type, so the compiler will not notice two of them swapped. 车辆盘点 and
 * 应急物资 hang on the same path and thus appear or vanish together.
 */
export const getDriverAuths = (user: User, fuelConfirmCount: Count, violationCount: Count, deviceRepairCount: Count) =>
  permitted(user, 40, [
    ['待办', 'Task', pictures.todo],
    ['报销记录', 'ManageCost', pictures.expenses, '/app/costManagement'],
    ['加油确认', 'ManageCofirm', pictures.fuel, '/app/costConfirm', fuelConfirmCount],
    ['车辆盘点', 'CarTrailerInventory', pictures.inventory, '/app/carTrailerInventory'],
    ['新闻管理', 'ManagerNews', pictures.news, '/app/ManagerNews'],
    ['维修保养', 'DriverMaintenance', pictures.repair, '/app/upKeep'],
    ['车队维修保养', 'FleetRepair', pictures.fleetRepair, '/app/fleetRepair'],
    ['应急物资', 'EmergencyInventory', pictures.emergencyKit, '/app/carTrailerInventory'],
    ['违章查询', 'ViolationQuery', pictures.violation, '/app/violationQuery', violationCount],
    ['尿素记录', 'AddUreaList', pictures.urea, '/app/AddUreaList'],
    ['车辆保险', 'CarInsurance', pictures.insurance, '/app/CarInsurance'],
    ['培训', 'Training', pictures.training, '/app/Training'],
    ['日常报销', 'DailyReportAdd', pictures.dailyExpenses, '/app/dailyReport'],
    ['车辆交接', 'VehicleHandover', pictures.handover, '/app/carHandover'],
    ['挪挂登记', 'TransferRegistration', pictures.trailerTransfer, '/app/TransferRegistration'],
    ['轮胎服务', 'TireService', pictures.tyre, '/app/TireService'],
    ['新增订单', 'AddOrder', pictures.newOrder, '/app/AddOrder'],
    ['巡检', 'Inspection', pictures.inspection, '/app/inspection'],
    ['挂车信息', 'TrailerInfo', pictures.trailer, '/app/trailerInfo'],
    ['挪挂任务', 'MoveTrailerTask', pictures.trailerMove, '/app/moveTrailerTask'],
    ['出勤打卡', 'DriverAttendance', pictures.attendance, '/app/driverAttendance'],
    ['设备报修', 'DeviceWarrantyList', pictures.device, undefined, deviceRepairCount],
  ]);

/**
 * Each row here has a path, so a user without permissions gets an empty grid. The parameters do
 * not follow the order of the rows: the first count belongs to 保养任务, near the end, and the third
 * to 维保.
 */
export const getServiceAuths = (
  user: User,
  upkeepTaskCount: Count,
  batchRepairCount: Count,
  rejectedMaintenanceCount: Count,
  rejectedGreasingCount: Count,
) =>
  permitted(user, 42, [
    ['我的任务', 'NewMineTask', pictures.todo, '/app/externalTask'],
    ['上报加油费', 'ManageCost', pictures.fuel, '/app/costManagement'],
    ['费用补录', 'Supplement', pictures.supplement, '/app/supplement'],
    ['维保', 'Maintenance', pictures.maintenance, '/app/maintenance', rejectedMaintenanceCount],
    ['批量维修', 'BatchMaintenance', pictures.batchRepair, '/app/BatchMaintenance', batchRepairCount],
    ['维修任务', 'RepairTask', pictures.repairTask, '/app/RepairTask'],
    ['打黄油', 'BeatButter', pictures.greasing, '/app/beatButter', rejectedGreasingCount],
    ['账单', 'ServiceBill', pictures.bill, '/app/ServiceBill'],
    ['保养任务', 'MaintenanceTask', pictures.upkeep, '/app/MaintenanceTask', upkeepTaskCount],
    ['备货通知', 'StockingNotice', pictures.stocking, '/app/StockingNotice'],
    ['轮胎服务', 'TireService', pictures.tyre, '/app/TireService'],
    ['维修保养', 'DriverMaintenance', pictures.repair, '/app/upKeep'],
    ['车辆年审', 'AnnualList', pictures.annualAudit, '/app/annualAudit'],
  ]);

/**
 * The rows without a path, from 舞弊举报 to 我的信息, stay available to a user with no permissions at all,
 * so logging out does not depend on them.
 */
export const getDriverMineAuths = (user: User) =>
  permitted(user, 35, [
    ['我的工资', 'Wage', minePictures.wages, '/app/wage'],
    ['罚款', 'Penalty', minePictures.fine, '/app/penalty'],
    ['问题反馈', 'TipOff', minePictures.feedback, '/app/tipOff'],
    ['舞弊举报', 'FraudReport', minePictures.report],
    ['刷新权限', 'RefreshPremission', userRefreshPremissionSvg],
    ['修改密码', 'EditPassWord', userEditPasswordSvg],
    ['分享APP', 'ShareAPP', userShareAppSvg],
    ['退出登录', 'Logout', userLogoutSvg],
    ['我的信息', 'PersonalInfo', minePictures.profile],
    ['离职申请', 'ResignationApply', userResignationSvg, '/app/driverResignApply'],
  ]);
