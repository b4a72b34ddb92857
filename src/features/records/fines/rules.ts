/*
 * Turns raw fines into cards and label and value rows, and decides which kind a fine is and
 * whether it can be appealed. All functions are pure; the viewer's login name is passed in where a
 * result depends on the seat. Both kinds share the `Fine` type but fill different fields, so each
 * has its own card and row builder, while the appeal rules below work on either.
 */
import type { DetailRow, Fine, FineCard, FineKindName, ShipmentMonitor } from './types';

/**
 * Besides being shown as a tab title, this text is compared exactly with a route's title in
 * `kindOf`, so changing it changes which kind is looked up.
 */
export const TIMELINESS = '时效考核';
export const CONDUCT = '行为考核';

/**
 * Status names, not display texts. Both kinds are checked against this one list.
 */
const APPEALABLE = ['RECONSIDER', 'APPEAL', 'CAPTAIN_CHECK', 'HEADQUARTERS_CHECK'];

/** The title is a display text of the server, so it decides only for a caller that names no kind. */
export const kindOf = (kind: FineKindName | undefined, title: string | undefined): FineKindName =>
  kind ?? (title === TIMELINESS ? 'hourlyFine' : 'behaviorFine');

/** The first value for the main driver, the second for the second driver, none for anybody else. Codes may be numbers. */
function bySeat<Value>(loginName: string | undefined, codes: (string | null | undefined)[], values: [Value, Value]) {
  // Comparing as strings lets a numeric code 7 match the login "7". With codes 5 and 7 that login
  // has index 1 and gets the second value. An unknown login gives index -1, and `values[-1]` is
  // undefined. A person in both seats gets the first value.
  return loginName ? values[codes.map(String).indexOf(String(loginName))] : undefined;
}

const timelinessDrivers = (fine: Fine) => [fine.driverEmpId, fine.driverSecondEmpId];

/**
 * Shared by the card and the detail rows, so both show the same person's amount.
 */
const timelinessShare = (fine: Fine, loginName?: string) =>
  bySeat(loginName, timelinessDrivers(fine), [fine.driverFineCost, fine.driverSecondFineCost]);

/**
 * The status text falls back to `handleStatus`, but `statusName` comes from `syncStatus` alone. A
 * fine with only a handling status thus shows it without being open to appeal.
 */
export function timelinessCard(fine: Fine, loginName?: string): FineCard {
  // Any falsy share, be it 0, "", null or undefined, leaves the price blank, while 120 becomes
  // "-120".
  const share = timelinessShare(fine, loginName);
  return {
    id: fine.id,
    type: fine.abnormalParentType?.value,
    status: fine.syncStatus?.value || fine.handleStatus?.value,
    statusName: fine.syncStatus?.name,
    subclass: fine.abnormalChildType?.value,
    price: share ? `-${share}` : '',
    appealedTime: fine.appealedTime,
    appealContent: fine.appealContent,
  };
}

export function conductCard(fine: Fine, loginName?: string): FineCard {
  // Unlike in the timeliness card, the number 0 counts as an amount here and gives "-0"; "", null
  // and undefined still give a blank price.
  const share = bySeat(loginName, [fine.fineDriverCode1, fine.fineDriverCode2], [fine.penalty1, fine.penalty2]);
  return {
    id: fine.conductFineId,
    type: CONDUCT,
    status: fine.auditStatus?.value,
    statusName: fine.auditStatus?.name,
    subclass: fine.exceptionSubclass,
    price: share || share === 0 ? `-${share}` : '',
    appealedTime: fine.appealTime,
    appealContent: fine.appealContent,
  };
}

/**
 * A missing status name defaults to "", which is not in the list, so the answer is false. A
 * recorded appeal time rules out a second appeal even in an appealable status.
 */
export const awaitsAppeal = ({ statusName = '', appealedTime }: FineCard) =>
  APPEALABLE.includes(statusName) && !appealedTime;

/**
 * Drops rows with any falsy value, so it suits the contact texts but would also remove an amount
 * of 0.
 */
const filledRows = (rows: DetailRow[]) => rows.filter(([, value]) => value);

/**
 * The rows up to the fine reason stay even when their value is missing; only the two contacts are
 * filtered. Reasons are numbered from 1 and joined, so one section with reason A and one without
 * read "1. A；2. ".
 */
export const timelinessRows = (fine: Fine, loginName?: string): DetailRow[] => [
  ['处理状态', fine.syncStatus?.value],
  ['计划发车时间', fine.occurrenceTime],
  ['运输凭单号', fine.shipmentId],
  ['车牌号', fine.carId],
  ['主副驾', bySeat(loginName, timelinessDrivers(fine), ['主驾', '副驾'])],
  ['车型', fine.carType],
  ['里程', fine.mileage],
  ['实际线路', fine.actualLineName],
  ['标准罚款金额', fine.stdAgingFineAmount],
  ['初审定责金额', fine.vqDutyFine],
  ['复议后罚款金额', fine.ultimatelyFineCost],
  ['最终罚款金额', timelinessShare(fine, loginName)],
  [
    '罚款原因',
    fine.shipmentMonitorList?.map(({ fineReason }, index) => `${index + 1}. ${fineReason?.value ?? ''}`).join('；'),
  ],
  ...filledRows([
    ['申诉电话', fine.appealPhone],
    ['申诉微信号', fine.appealWeChat],
  ]),
];

/**
 * Lists both drivers with their penalties whoever is looking, so it needs no login name; the extra
 * argument the detail screen passes is simply ignored.
 */
export const conductRows = (fine: Fine): DetailRow[] => [
  ['处理状态', fine.auditStatus?.value],
  ['发生时间', fine.occurTime],
  ['任务号', fine.orderId],
  ['流水ID', fine.conductFineId],
  ['车牌号', fine.carId],
  ['实际线路', fine.lineName],
  ['异常子类', fine.exceptionSubclass],
  ['异常描述', fine.exceptionDescription],
  ['罚款金额', fine.penalty],
  ['总部减免金额', fine.deductionPenalty],
  ['主驾', fine.fineDriverName1],
  ['主驾罚款金额', fine.penalty1],
  ['副驾', fine.fineDriverName2],
  ['副驾罚款金额', fine.penalty2],
];

export function appealItems({ appealedTime, appealTime, appealContent }: Fine): DetailRow[] {
  // The kinds store the appeal time under different names, as their cards show; taking whichever
  // is filled lets one function serve both.
  const time = appealedTime || appealTime;
  return time && appealContent
    ? [
        ['申诉时间', time],
        ['申诉内容', appealContent],
      ]
    : [];
}

/**
 * Works on the model's initial empty record too: the labels remain and the values are undefined.
 */
export const monitorRows = (record: ShipmentMonitor): DetailRow[] => [
  ['打卡遗失', record.clockLoss?.value],
  ['GPS异常', record.gpsMonitor?.value],
  ['始发站', record.firstLocationName],
  ['目的站', record.lastLocationName],
  ['路段公里数', record.milesDistanceUpward],
  ['标准在途', record.planRunDuration],
  ['实际在途', record.actualOnWayDuration],
  ['在途延误', record.onWayDelayDuration],
  ['标准罚款', record.stdAgingFineAmount],
  ['初审罚款', record.actualAgingFineAmount],
  ['初审说明', record.agingFineInfo],
  ['罚款原因', record.fineReason?.value],
  ['复议罚款', record.reconsiderFineAmount],
  ['复议说明', record.reconsiderDesc],
];
