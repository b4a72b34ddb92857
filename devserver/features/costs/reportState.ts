/*
 * Seeds the cost and refuelling reports of the demo server and defines the enums their fields
 * refer to. Seeded reports are built in layers: `report` gives the shared base, and the toll, fine
 * and refuelling builders spread it first and then override what differs. The outcome is two
 * separate lists, `costs` and `refuellings`, whose items the endpoints later change in place.
 * Statuses are held as enum records and compared by identity, so a status has to be taken from the
 * enums here and not copied.
 */
import type { CostApplyRecord, CostReportBody } from '@/features/costs/report/types';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { defineEnum, type EnumRecord, enumOf, whether, yesNo } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';
import { ORDER } from '../tasks/state';

export const auditStatus = defineEnum(40200, {
  AUDITSTATUS_WAIT: '待审核',
  AUDITSTATUS_ALREADY: '已审核',
  AUDITSTATUS_LOSE: '不通过',
});
export const payStatus = defineEnum(86100, { PAY_WAIT: '未付款', PAY_ALREADY: '已付款' });
export const fuelModes = defineEnum(40400, { CASH: '现金', OIL_CARD: '油卡', CENTRALIZED_REFUELING: '集中加油' });
export const fineTypes = defineEnum(40700, { FINE_ON_SITE: '现场罚款', FINE_BY_CAMERA: '电子眼' });
export const repairPositions = defineEnum(48700, { HEAD: '车头', TRAILER: '车挂' });
export const supplementReasons = defineEnum(65000, {
  NO_NETWORK: '现场无网络',
  PHONE_OFF: '司机手机没电',
  FORGOTTEN: '忘记上报',
});
export const grades = {
  ZERO: { key: 1, name: 'ZERO', value: '0#柴油' },
  MINUS_TEN: { key: 2, name: 'MINUS_TEN', value: '-10#柴油' },
  LNG: { key: 3, name: 'LNG', value: '天然气LNG' },
};

export interface Report extends CostApplyRecord {
  id: number;
  /** The driver who reported it, or who is to confirm it. */
  confirmerCode: string;
  /**
   * Holds the whole record, not its name. Filters that arrive as text therefore compare with
   * `auditStatus.name`.
   */
  auditStatus: EnumRecord;
  payStatus?: EnumRecord;
  needsNewPictures?: boolean;
}

/** The reports that journeys open by name. */
export const REPORT = { toll: 1, rejected: 2, fine: 3, paid: 4, waiting: 101, blurred: 102, confirmed: 103 } as const;

/** A body as it is kept: enum names become records. */
export const asStored = (body: CostReportBody) => ({
  ...body,
  repairPosition: enumOf(repairPositions, body.repairPosition),
  isFull: enumOf(whether, body.isFull),
  dieselOilType: enumOf(grades, body.dieselOilType),
});

export const FUEL_FIELDS = {
  carCostApplyConfigId: 1,
  carCostApplyConfigName: '加油费',
  numberInfo: { unit: 'L' },
  unitPriceInfo: { unit: '元/升' },
};

export const reportState = defineState(({ clock, files }) => {
  const { AUDITSTATUS_WAIT: waiting, AUDITSTATUS_ALREADY: passed, AUDITSTATUS_LOSE: rejected } = auditStatus;
  const receipt = files.picture('receipt', '发票');
  const pump = files.picture('dashboard', '加油机');
  const tank = files.picture('truck', '油箱');
  // Only a passed report counts as paid, and a waiting one has no audit time. The event lies two
  // hours before the full-day offset, so with `daysAgo` 2 it is 50 hours back and its audit 48,
  // which keeps the audit after the event.
  const report = (id: number, daysAgo: number, status: EnumRecord): Report => ({
    id,
    orderId: ORDER.finished,
    carId: tractors[0].id,
    confirmerCode: drivers[0].empId,
    happenTime: clock.time(-24 * daysAgo - 2, 'hour'),
    happenPlace: centres.shanghai.address,
    auditStatus: status,
    auditTime: status === waiting ? null : clock.time(-daysAgo, 'day'),
    payStatus: status === passed ? payStatus.PAY_ALREADY : payStatus.PAY_WAIT,
  });
  // The id doubles as the age in days, so a higher id means an older toll. The cost follows it
  // too: id 1 gives 180 + 35 = 215 and id 2 gives 250.
  const toll = (id: number, status: EnumRecord): Report => ({
    ...report(id, id, status),
    carCostApplyConfigId: 2,
    carCostApplyConfigName: '路桥费',
    cost: 180 + id * 35,
    happenPlace: cycle(['沪宁高速花桥收费站', '沪昆高速枫泾收费站'], id),
    remark: status === rejected ? '发票金额与上报金额不符' : '上海西入口，南京东出口',
    annex1Id: receipt,
  });
  // Three days old and still waiting, so the base leaves it unpaid and without an audit time.
  const fine: Report = {
    ...report(REPORT.fine, 3, waiting),
    carCostApplyConfigId: 6,
    carCostApplyConfigName: '违章罚款',
    cost: 200,
    happenPlace: '江苏省-苏州市',
    punishCheckpoint: '花桥检查站',
    punishBrigade: '苏州交警支队高速二大队',
    punishReason: '其他',
    pointDeduct: 3,
    pointDeductDriver: drivers[0].id,
    pointDeductDriverEmpId: drivers[0].empId,
    pointDeductDriverName: drivers[0].driverName,
    annex5Id: files.picture('certificate', '违法详情'),
    illegalDocumentNo: '3205831900412876',
    illegalTime: clock.time(-3, 'day'),
    illegalCarId: tractors[0].id,
  };
  // `number` and `cost` repeat the same expression and must change together: one day ago gives 210
  // litres, and at a unit price of 7 a cost of 1470. `more` is spread last so that it can replace
  // any default, as the blurred report does with `annex3Id: null`.
  const refuelling = (id: number, daysAgo: number, status: EnumRecord, more: Partial<Report> = {}): Report => ({
    ...report(id, daysAgo, status),
    ...FUEL_FIELDS,
    actualSchedule: '上海-南京',
    locationCode: centres.shanghai.code,
    locationName: centres.shanghai.name,
    dieselOilType: grades.ZERO,
    unitPrice: 7,
    number: 200 + daysAgo * 10,
    cost: 7 * (200 + daysAgo * 10),
    isFull: yesNo(true),
    annex1Id: pump,
    annex2Id: receipt,
    annex3Id: tank,
    whetherSupplement: 'WHETHER_NO',
    ...more,
  });
  // Reports that carry these fields stay out of the driver's list to confirm, because that list
  // takes only 'WHETHER_NO'.
  const late = { whetherSupplement: 'WHETHER_YES', supplementReason: supplementReasons.NO_NETWORK.value } as const;

  // The costs take ids 1 to 8 and the refuellings 101 to 107, 111 and 112. A new fixed id must
  // stay clear of the runs made by `times`, which start at `REPORT.paid` and `REPORT.confirmed`.
  return {
    /** What drivers paid themselves. */
    costs: [
      toll(REPORT.toll, waiting),
      toll(REPORT.rejected, rejected),
      fine,
      ...times(5, (index) => toll(REPORT.paid + index, passed)),
    ],
    /** What service staff reported. */
    refuellings: [
      refuelling(REPORT.waiting, 0, waiting, { spareCarId: tractors[1].id }),
      refuelling(REPORT.blurred, 1, passed, { needsNewPictures: true, isFull: yesNo(false), annex3Id: null }),
      ...times(5, (index) => refuelling(REPORT.confirmed + index, 2 + index, passed)),
      refuelling(111, 1, rejected, { ...late, remark: '票据照片不清晰' }),
      refuelling(112, 6, passed, late),
    ],
  };
});

/** Pending records first, as the lists group them. */
export const grouped = (reports: Report[], isPending: (report: Report) => boolean) =>
  reports.map((report) => ({ ...report, seq: isPending(report) ? 0 : 1 })).sort((a, b) => a.seq - b.seq);

/**
 * Tests for the very record of the enum, so a report whose status was rebuilt from JSON would not
 * count as waiting.
 */
export const isWaiting = (report: Report) => report.auditStatus === auditStatus.AUDITSTATUS_WAIT;
