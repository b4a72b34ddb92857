/**
 * Which service owns which paths. Kept apart from the app's host table on purpose:
 * a mistake in either one shows as a call under the wrong prefix.
 */
const PATHS_BY_SERVICE = {
  '/tms/basicData': `App/ basicDataPub carCheck carCostApply carIdleGasConfig carIdlingOilConsumeConfig carLoadGasConfig
    courseZone driverSchemeSalary fleet forgetPwd loadOilConfig location order standardOilPriceConfig`,
  '/gateway': 'access',
  '/tmsDriver/rtk-user': 'user',
  '/tms/basicData/file-system': 'fileSystem',
  '/tms/basicData/rtk-micro-district': 'micro',
  '/tms/rtk-micro-station': 'micro/station',
  '/tms/interface': 'App/selectPdaAppUpdate App/selectCheckAppUpdateVersion App/updateJgRemoveAlias',
  '/tms/vela-cms-news': 'version/appCodeSelect',
  '/tms/payment': 'bankConfig',
  '/tms/taskMonitor': 'carCheckConfig',
  '/tms/carTrailer': 'carTrailer/ check driverApp/ taskRoute',
  '/tms/mobile': `App/trafficReport/ appBindTrailer appCourse appTodolist bindTrailer/ car/ carCostBill carHandover
    carMaintainMonitor carMaintainStock carRepair carTrailerInventory carViolationMobile characterReport checkConfig
    checkVehicle clock conductFine dailyCostApply deviceRepairApp/ driverAppAttendance/ driverAppPub/ driverBankInfo
    driverPersonInfo/ driverResignApplyMobile/ driverSalary/ fine fraudReport inductionTraining maintainReport
    moveTrailerRecord newsManage orderCarTrailer orderMileage orderModify outCarStageClock policy proclamation/
    taskRouteApp terminalDeviceInfo trailerBatteryWarnMobile/ tyreReport ureaScanAddRecord version/getCurrent
    version/getSystemInfo`,
};

const owners = Object.entries(PATHS_BY_SERVICE)
  .flatMap(([prefix, starts]) => starts.split(/\s+/).map((start) => ({ prefix, start: `/api/${start}` })))
  .sort((a, b) => b.start.length - a.start.length);

/** The prefix under which a path is served. Paths outside "/api/" belong to third parties and have none. */
export function servicePrefix(path: string) {
  if (!path.startsWith('/api/')) return '';
  const owner = owners.find(({ start }) => path.startsWith(start));
  if (!owner)
    throw new Error('belongs to no service: name it in devserver/framework/services.ts and core/http/hostTable.ts');
  return owner.prefix;
}

export function splitAddress(pathname: string) {
  const [, prefix = '', path = pathname] = /^(\/(?:tms|gateway).*?)(\/api\/.*)$/.exec(pathname) ?? [];
  return { prefix, path };
}
