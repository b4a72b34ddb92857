/*
 * Checks the app's menus from tables: each entry is a label, the route it opens and, for a tile
 * with a badge, the path its number comes from. MENUS joins these tables to a role and, where
 * needed, to the tab that has to be pressed first. The loop at the end makes one test of each
 * menu, which presses every entry, expects its route and goes back to where it started. A new tile
 * therefore needs only a line in the right table.
 */
import type { RouteName } from '@/core/navigation/types';
import type { Role } from '../../devserver/fleet/people';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

/** What is pressed and where it leads; for a tile with a badge, also the path that gives its number. */
type Entry = [label: string | RegExp, route: RouteName, counter?: string];

const DRIVER_TILES: Entry[] = [
  ['待办', 'Task'],
  ['报销记录', 'ManageCost'],
  ['加油确认', 'ManageCofirm', '/api/App/selectDriverConfirmCount'],
  ['车辆盘点', 'CarTrailerInventory'],
  ['新闻管理', 'ManagerNews'],
  ['维修保养', 'DriverMaintenance'],
  ['应急物资', 'EmergencyInventory'],
  ['违章查询', 'ViolationQuery', '/api/carViolationMobile/selectViolationCount'],
  ['尿素记录', 'AddUreaList'],
  ['车辆保险', 'CarInsurance'],
  ['培训', 'Training'],
  ['日常报销', 'DailyReportAdd'],
  ['车辆交接', 'VehicleHandover'],
  ['挪挂登记', 'TransferRegistration'],
  ['轮胎服务', 'TireService'],
  ['挂车信息', 'TrailerInfo'],
  ['挪挂任务', 'MoveTrailerTask'],
  ['出勤打卡', 'DriverAttendance'],
  ['设备报修', 'DeviceWarrantyList', '/api/deviceRepairApp/selectCount'],
];

const LEADER_TILES: Entry[] = [
  ['车队维修保养', 'FleetRepair'],
  ['新增订单', 'AddOrder'],
  ['巡检', 'Inspection'],
];

const EXTERNAL_TILES: Entry[] = [['我的任务', 'NewMineTask']];

const SERVICE_TILES: Entry[] = [
  ['上报加油费', 'ManageCost'],
  ['费用补录', 'Supplement'],
  ['维保', 'Maintenance', '/api/maintainReport/selectRejectCount'],
  ['批量维修', 'BatchMaintenance', '/api/carRepair/service/receiveStayMaintain'],
  ['维修任务', 'RepairTask'],
  ['打黄油', 'BeatButter', '/api/maintainReport/selectButterRejectCount'],
  ['账单', 'ServiceBill'],
  ['保养任务', 'MaintenanceTask', '/api/carMaintainMonitor/selectStayNum'],
  ['备货通知', 'StockingNotice'],
  ['轮胎服务', 'TireService'],
  ['维修保养', 'DriverMaintenance'],
  ['车辆年审', 'AnnualList'],
];

/**
 * Two of the labels are patterns, because the text after the space is not fixed.
 */
const AROUND_THE_TILES: Entry[] = [
  ['廉洁举报', 'FraudReport'],
  ['公告', 'NotificationDetail'],
  ['应急管理', 'EmergencyManagement'],
  ['隐患举报', 'DocumentViewPage'],
  ['我要举报', 'TipOff'],
  [/^培训签到 /, 'Training'],
  [/^去评价 /, 'TrainingCommit'],
];

const ACCOUNT: Entry[] = [
  ['修改密码', 'EditPassWord'],
  ['分享APP', 'ShareAPP'],
];

const MINE_TILES: Entry[] = [
  ['我的工资', 'Wage'],
  ['罚款', 'Penalty'],
  ['问题反馈', 'TipOff'],
  ['舞弊举报', 'FraudReport'],
  ...ACCOUNT,
  ['我的信息', 'PersonalInfo'],
  ['离职申请', 'ResignationApply'],
];

const TODO_BUTTONS: Entry[] = [
  ['去完成', 'Training'],
  ['查看详情', 'DriverMaintenanceDetail'],
  ['去盘点物资', 'EmergencyInventory'],
];

/**
 * via is pressed after the sign-in to reach the menu, and without lists entries which that role
 * must not see. Two menus share a name, so it is the role that keeps the test titles apart.
 */
const MENUS: { name: string; role: Role; via?: string; entries: Entry[]; without?: Entry[] }[] = [
  { name: 'tiles', role: 'driver', entries: DRIVER_TILES, without: LEADER_TILES },
  { name: 'further tiles', role: 'leader', entries: LEADER_TILES },
  { name: 'menu', role: 'service', entries: SERVICE_TILES, without: EXTERNAL_TILES },
  { name: 'menu', role: 'external', entries: EXTERNAL_TILES, without: [...DRIVER_TILES, ...SERVICE_TILES] },
  { name: 'banner, footer and strips', role: 'driver', entries: AROUND_THE_TILES },
  { name: 'mine tab', role: 'driver', via: '我的', entries: MINE_TILES },
  { name: 'to-do list', role: 'driver', via: '待办', entries: TODO_BUTTONS },
  { name: 'user centre', role: 'service', via: '用户中心', entries: ACCOUNT },
];

/**
 * exact keeps 维修保养 from also matching 车队维修保养. Playwright ignores it when the name is a regular
 * expression.
 */
const entry = ({ page }: Phone, name: Entry[0]) => page.getByRole('button', { name, exact: true });

for (const { name, role, via, entries, without = [] } of MENUS) {
  test(`${role}: each entry of the ${name} opens its screen, and the back key returns`, async ({ signIn, backend }) => {
    // Triples the time limit, since a long menu opens and leaves many screens in one test.
    test.slow();
    // Keeps only the entries with a path and gives each a number of its own by its place in the
    // list: 加油确认 at index 2 gets 52, 违章查询 at index 7 gets 57. A badge that showed another tile's
    // number would fail.
    const badges = entries.flatMap(([label, , path], index) => (path ? [{ label, path, count: 50 + index }] : []));
    // Set before the sign-in, so the numbers are in place when the screen first asks for them.
    for (const { path, count } of badges) backend.faults.answer(path, count);
    const phone = await signIn(role);
    if (via) await phone.tap(via);
    await phone.settle();
    // Read after via has been pressed, so it is the menu's own screen that the back key has to
    // return to.
    const start = await phone.firstRoute();

    for (const { label, count } of badges) await expect(entry(phone, label)).toContainText(String(count));
    for (const [label, , path] of without) {
      await expect(entry(phone, label)).toBeHidden();
      // A tile that is not shown must not have its number fetched either. The path is passed as
      // the message, so a failure names it.
      if (path) expect(backend.sent(path), path).toEqual([]);
    }
    for (const [label, route] of entries) {
      // A label can appear more than once on a screen, and the first one is pressed.
      await phone.tap(entry(phone, label).first());
      await phone.expectRoute(route);
      await phone.settle();
      // Each round has to end on the starting screen, or the next entry would not be found.
      await phone.back();
      await phone.expectRoute(start);
    }
  });
}
