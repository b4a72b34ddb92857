/**
 * Builds the host entries from which a request path gets its base address. A fixed, ordered table
 * pairs pieces of a path with service prefixes, and one builder puts the base address in front of
 * each prefix, keeping the order. `resolveBaseUrl` then takes the last entry whose label occurs in
 * the path. The test builder instead gives one record with a single address, which is used without
 * comparing its label.
 */
export interface HostEntry {
  /** The entry serves every path that contains this text. */
  label: string;
  type: 'production' | 'Test';
  /**
   * The `service` identity tries `urlService` first, any other tries `urlDriver`; an empty one
   * falls back to the other, then to `url`.
   */
  urlDriver?: string;
  urlService?: string;
  url?: string;
}

/**
 * Each prefix starts with a slash and ends without one: the base goes directly in front, and
 * `resolveUrl` adds the slash before the path.
 */
const BASIC_DATA = '/tms/basicData';
const MOBILE = '/tms/mobile';
const CAR_TRAILER = '/tms/carTrailer';
const INTERFACE = '/tms/interface';
const GATEWAY = '/gateway';
const USER = '/tmsDriver/rtk-user';
/**
 * `renderUri` finds this service's production entry by the exact label `fileSystem`, not by
 * matching a path, so a renamed label would leave it without an address.
 */
const FILE_SYSTEM = '/tms/basicData/file-system';
const NEWS = '/tms/vela-cms-news';
const PAYMENT = '/tms/payment';
const TASK_MONITOR = '/tms/taskMonitor';
const DISTRICT = '/tms/basicData/rtk-micro-district';
/**
 * The path `api/micro/station/list` contains `micro`, `api/micro` and `api/micro/station`, in that
 * order of the table, so it is sent here.
 */
const STATION = '/tms/rtk-micro-station';

// The last matching label wins, so a new entry goes below every entry whose label it contains.
const ROUTING: readonly [label: string, service: string][] = [
  ['api/App/', BASIC_DATA],
  ['api/basicDataPub', BASIC_DATA],
  ['api/order', BASIC_DATA],
  ['api/loadOilConfig', BASIC_DATA],
  ['api/carLoadGasConfig', BASIC_DATA],
  ['api/standardOilPriceConfig', BASIC_DATA],
  ['api/standardOilPriceConfig', BASIC_DATA],
  ['api/carIdlingOilConsumeConfig', BASIC_DATA],
  ['api/clock', MOBILE],
  ['api/appCourse', MOBILE],
  ['api/orderModify', MOBILE],
  ['api/appTodolist', MOBILE],
  ['api/carTrailerInventory', MOBILE],
  ['api/characterReport', MOBILE],
  ['api/fine', MOBILE],
  ['api/conductFine', MOBILE],
  ['api/maintainReport', MOBILE],
  ['api/proclamation/', MOBILE],
  ['api/driverAppAttendance/', MOBILE],
  ['api/driverSalary/', MOBILE],
  ['api/App/trafficReport/', MOBILE],
  ['/api/access', GATEWAY],
  ['/api/user', USER],
  ['micro', BASIC_DATA],
  ['fileSystem', FILE_SYSTEM],
  ['/api/App/selectPdaAppUpdate', INTERFACE],
  ['/api/version/appCodeSelect', NEWS],
  ['/api/version/getCurrent', MOBILE],
  ['/api/version/getSystemInfo', MOBILE],
  ['/api/App/selectCheckAppUpdateVersion', INTERFACE],
  ['/api/App/updateJgRemoveAlias', INTERFACE],
  ['/api/appBindTrailer', MOBILE],
  ['api/newsManage', MOBILE],
  ['api/carCostBill', MOBILE],
  ['api/ureaScanAddRecord', MOBILE],
  ['api/carMaintainMonitor', MOBILE],
  ['api/carViolationMobile', MOBILE],
  ['api/policy', MOBILE],
  ['api/inductionTraining', MOBILE],
  ['api/driverBankInfo', MOBILE],
  ['api/carHandover', MOBILE],
  ['api/dailyCostApply', MOBILE],
  ['api/bankConfig', PAYMENT],
  ['api/carCheck', BASIC_DATA],
  ['api/carCheckConfig', TASK_MONITOR],
  ['api/fraudReport', MOBILE],
  ['api/carMaintainStock', MOBILE],
  ['api/moveTrailerRecord', MOBILE],
  ['api/tyreReport', MOBILE],
  ['api/carRepair', MOBILE],
  ['api/micro', DISTRICT],
  ['api/micro/station', STATION],
  ['api/orderCarTrailer', MOBILE],
  ['api/carTrailer/', CAR_TRAILER],
  ['api/check', CAR_TRAILER],
  ['api/taskRoute', CAR_TRAILER],
  ['api/fleet', BASIC_DATA],
  ['api/location', BASIC_DATA],
  ['api/checkVehicle', MOBILE],
  ['api/checkConfig', MOBILE],
  ['api/driverApp/', CAR_TRAILER],
  ['api/carRepair', MOBILE],
  ['api/driverAppPub/', MOBILE],
  ['api/outCarStageClock', MOBILE],
  ['api/courseZone', BASIC_DATA],
  ['api/taskRouteApp', MOBILE],
  ['api/orderMileage', MOBILE],
  ['api/terminalDeviceInfo', MOBILE],
  ['api/car/', MOBILE],
  ['api/deviceRepairApp/', MOBILE],
  ['api/driverPersonInfo/', MOBILE],
  ['api/trailerBatteryWarnMobile/', MOBILE],
  ['api/driverResignApplyMobile/', MOBILE],
  ['api/bindTrailer/', MOBILE],
];

export const testHostEntry = (url: string): HostEntry => ({ label: 'Test Environment', type: 'Test', url });

/**
 * Both identities get the same address, so here the label alone decides.
 */
export const productionHostEntries = (baseApi: string): HostEntry[] =>
  ROUTING.map(([label, service]) => ({
    label,
    type: 'production',
    urlDriver: baseApi + service,
    urlService: baseApi + service,
  }));
