/*
 * Builds the people that the demo back end knows: a fixed table of drivers, and one log-in account
 * per demo role. Accounts are made from rows of that table, plus a mechanic who stands outside it,
 * and carry the permission paths and site of their role. An account leads back to its driver row
 * because `loginName` is copied from `empId`, and the identity given to the app is worked out from
 * the log-in name and that link.
 */
import { defineState } from '../framework/feature';
import type { User } from '../framework/User';
import { centres, type Site, serviceStation } from './sites';
import { fleets } from './vehicles';

export const DEMO_PASSWORD = '123456';
export const DEMO_SMS_CODE = '246810';

/**
 * Splits on whitespace of any length, so the lists below may wrap over lines; a space at either
 * end of a list would add a bare "/app/".
 */
const paths = (names: string) => names.split(/\s+/).map((name) => `/app/${name}`);

const DRIVER = paths(`costManagement costConfirm carTrailerInventory ManagerNews upKeep violationQuery AddUreaList
  CarInsurance Training dailyReport carHandover TransferRegistration TireService trailerInfo moveTrailerTask
  driverAttendance wage penalty tipOff driverResignApply`).concat('/fine/appeal', '/conductFine/appeal');
const LEADER = [...DRIVER, ...paths('fleetRepair AddOrder inspection')];
const SERVICE = paths(`costManagement supplement maintenance BatchMaintenance RepairTask beatButter ServiceBill
  MaintenanceTask StockingNotice TireService upKeep annualAudit`);

/**
 * The phone number is a seven-digit prefix plus the id, so an id needs four digits to make eleven:
 * 1001 gives 13800001001.
 */
const driver = (id: number, driverName: string, empId: string, fleet: (typeof fleets)[number]) => ({
  id,
  driverName,
  /** The `loginName` of the driver's account. */
  empId,
  driverPhone: `1380000${id}`,
  fleetId: fleet.id,
  fleetName: fleet.fleetName,
});

export const drivers = [
  driver(1001, '张建国', 'driver01', fleets[0]),
  driver(1002, '李卫东', 'driver02', fleets[0]),
  driver(1003, '赵永刚', 'leader01', fleets[0]),
  driver(1004, '刘志强', 'external01', fleets[2]),
  driver(1005, '陈海涛', 'driver03', fleets[1]),
  driver(1006, '周明亮', 'driver04', fleets[1]),
  driver(1007, '孙立新', 'driver05', fleets[0]),
] as const;

type Person = Pick<(typeof drivers)[number], 'id' | 'driverName' | 'empId' | 'driverPhone'>;

/**
 * The permission list is copied because two accounts share the `DRIVER` array, and a change to one
 * user must not reach the other.
 */
const user = (person: Person, userType: number, permissions: string[], site: Site = centres.shanghai): User => ({
  userId: String(person.id),
  loginName: person.empId,
  userName: person.driverName,
  code: person.empId,
  mobile: person.driverPhone,
  userType,
  siteId: String(site.id),
  siteCode: site.code,
  siteName: site.name,
  permissions: [...permissions],
  forceChangePassword: 0,
});

const mechanic = { id: 2001, driverName: '王守义', empId: 'service01', driverPhone: '13800002001' };

export const accounts = defineState(() => ({
  driver: user(drivers[0], 10, DRIVER),
  coDriver: user(drivers[1], 10, DRIVER),
  leader: user(drivers[2], 10, LEADER),
  external: user(drivers[3], 60, paths('externalTask')),
  service: user(mechanic, 1060, SERVICE, serviceStation),
}));

export type Role = keyof ReturnType<typeof accounts.seed>;

export const ROLE_TITLES: [Role, string][] = [
  ['driver', 'Internal driver'],
  ['coDriver', 'Second driver'],
  ['external', 'External driver'],
  ['service', 'Service staff'],
  ['leader', 'Fleet leader'],
];

/**
 * Undefined for the mechanic, whose `empId` is not in the table. The leader does have a row, which
 * is why `fleetIdentityOf` tests the log-in name before it calls this.
 */
export const driverOf = (user: User) => drivers.find(({ empId }) => empId === user.loginName);

/** What the app keeps under "new_identity". */
export const fleetIdentityOf = (user: User) =>
  user.loginName.startsWith('leader')
    ? { key: 2, name: 'FLEET_LEADER', value: '车队长' }
    : driverOf(user)
      ? { key: 1, name: 'DRIVER', value: '司机' }
      : { key: 3, name: 'OTHER', value: '其他' };
