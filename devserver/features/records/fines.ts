/*
 * Seeds and serves two kinds of driver fines, for lateness and for conduct, each with a list, a
 * detail and an appeal call. The records are built once from the shared drivers and tractors, with
 * ids and times that step back from the newest. An appeal writes into the stored record, so the
 * next detail or list call returns it. The two kinds use different id fields and therefore
 * different lookups.
 */
import type { Appeal, ConductFine, ShipmentMonitor, TimelinessFine } from '@/features/records/fines/types';
import type { PageRequest } from '@/features/records/types';
import { drivers } from '../../fleet/people';
import { tractors } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEnum, whether } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { byId, cycle, paged, times } from '../../framework/rows';

const parentType = defineEnum(94100, { ABNORMAL_PARENT_TYPE_AGING_CHECK: '时效考核' });
const cause = defineEnum(94200, { ON_WAY_DELAY: '在途延误', LATE_DEPARTURE: '发车晚点' });
const status = defineEnum(94300, { APPEAL: '申诉期', CAPTAIN_CHECK: '车队长审核', CONFIRMED: '已确认' });

/**
 * The first two drivers are the ones fined in the seeded records, so signing in as another driver
 * gives an empty timeliness list.
 */
const [main, second] = drivers;
const LINE = '上海-苏州-南京';

/**
 * The reason is typed as a key of cause, so a misspelt one fails to compile. One amount fills the
 * standard, actual and reconsidered fine, as if no appeal had lowered it.
 */
const section = (id: number, from: string, to: string, reason: keyof typeof cause, fine: number): ShipmentMonitor => ({
  id,
  fineReason: cause[reason],
  clockLoss: whether.WHETHER_NO,
  gpsMonitor: whether.WHETHER_NO,
  firstLocationName: from,
  lastLocationName: to,
  milesDistanceUpward: 156,
  planRunDuration: '150分钟',
  actualOnWayDuration: '192分钟',
  onWayDelayDuration: '42分钟',
  stdAgingFineAmount: fine,
  actualAgingFineAmount: fine,
  agingFineInfo: '未上报在途异常',
  reconsiderFineAmount: fine,
  reconsiderDesc: '维持初审结果',
});

/**
 * Indexes count back from the newest record: timeliness ids run from 70312 down to 70301, and the
 * first two are still open to appeal. Amounts agree within a record: the sections' 50 and 150 add
 * up to the 200 of the fine, as do the drivers' 120 and 80. When editing one figure, adjust the
 * others with it.
 */
export const fineState = defineState(({ clock }) => ({
  locks: { appealLock: whether.WHETHER_YES, conductAppealLock: whether.WHETHER_YES },
  timeliness: times(12, (index): TimelinessFine & { id: number } => ({
    id: 70312 - index,
    abnormalParentType: parentType.ABNORMAL_PARENT_TYPE_AGING_CHECK,
    abnormalChildType: index % 2 === 0 ? cause.ON_WAY_DELAY : cause.LATE_DEPARTURE,
    syncStatus: index < 2 ? status.APPEAL : status.CONFIRMED,
    driverEmpId: main.empId,
    driverSecondEmpId: second.empId,
    driverFineCost: 120,
    driverSecondFineCost: 80,
    occurrenceTime: clock.time(-2 - index * 9),
    shipmentId: `YS2026${6120 - index * 37}`,
    carId: tractors[0].id,
    carType: '17.5米厢式半挂',
    mileage: 312,
    actualLineName: LINE,
    stdAgingFineAmount: 200,
    vqDutyFine: 200,
    ultimatelyFineCost: 200,
    appealPhone: drivers[2].driverPhone,
    shipmentMonitorList: [
      section(1, '上海分拨中心', '苏州分拨中心', 'LATE_DEPARTURE', 50),
      section(2, '苏州分拨中心', '南京分拨中心', 'ON_WAY_DELAY', 150),
    ],
  })),
  conduct: times(
    3,
    (index): ConductFine => ({
      conductFineId: 5203 - index,
      auditStatus: index === 0 ? status.CAPTAIN_CHECK : status.CONFIRMED,
      exceptionSubclass: cycle(['行车中接打电话', '未系安全带', '违规停车'], index),
      exceptionDescription: '车载监控抓拍，经安全员复核属实',
      fineDriverCode1: main.empId,
      fineDriverName1: main.driverName,
      fineDriverCode2: second.empId,
      fineDriverName2: second.driverName,
      penalty: 300,
      deductionPenalty: 100,
      penalty1: 200,
      penalty2: 0,
      occurTime: clock.time(-4 - index * 20),
      orderId: 260611 - index * 100,
      carId: tractors[0].id,
      lineName: LINE,
    }),
  ),
}));

export const fineEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { locks, timeliness, conduct } = use(fineState);
  // Conduct fines are keyed by conductFineId and compared as text, so an id from a form and one
  // from JSON both match.
  const conductFine = (id: unknown) =>
    conduct.find((fine) => String(fine.conductFineId) === String(id)) ?? refuse('记录不存在');

  none('/api/fine/selectCanAppeal', () => locks);
  // A user sees a fine when their login name equals the employee id of either driver.
  json<PageRequest>('/api/fine/selectPage', (query, { user }) =>
    paged(
      timeliness.filter((fine) => [fine.driverEmpId, fine.driverSecondEmpId].includes(user.loginName)),
      query,
    ),
  );
  form('/api/fine/selectById', ({ id }) => byId(timeliness, id));
  json<Appeal>('/api/fine/appeal', ({ fineId, appealContent }) => {
    // Stores the text and time but leaves syncStatus alone, so the fine keeps its present stage. A
    // second appeal overwrites the first.
    Object.assign(byId(timeliness, fineId), { appealContent, appealedTime: clock.time() });
  });

  // Despite its name, fineDriverName is matched against the two driver codes, which hold employee
  // ids. It comes from the query, not from the signed-in user.
  json<PageRequest<{ fineDriverName: string }>>('/api/conductFine/selectPage', (query) =>
    paged(
      conduct.filter((fine) => [fine.fineDriverCode1, fine.fineDriverCode2].includes(query.queryData.fineDriverName)),
      query,
    ),
  );
  form('/api/conductFine/selectOne', ({ conductFineId }) => conductFine(conductFineId));
  // The conduct id arrives as fineId here, and the time goes to appealTime, where timeliness fines
  // use appealedTime.
  json<Appeal>('/api/conductFine/appeal', ({ fineId, appealContent }) => {
    Object.assign(conductFine(fineId), { appealContent, appealTime: clock.time() });
  });
});
