/*
 * Holds the seeded maintenance reports and the master data they draw on: the provider with its
 * sites, the natures of work and the materials. Ordinary and greasing reports share one list and
 * one range of ids, told apart by isGreasing. Vehicle, account number, times and item ids all
 * derive from the report's id, so a seed needs just an id, a status and its kind.
 */
import type { MaintainItem, MaintainReport } from '@/features/maintenance/reports/types';
import { serviceStation } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { defineEnum, whether } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';

export const reportStatus = defineEnum(70000, {
  MAINTAIN_REPORT_DRAFT: '待提报',
  MAINTAIN_REPORT_AUDITING: '待审核',
  MAINTAIN_REPORT_PASSED: '审核通过',
  MAINTAIN_REPORT_REJECTED: '已驳回',
});

/** The second site has a stock of its own; the third has none. */
export const servicer = {
  serviceId: 71,
  servicerName: serviceStation.name,
  servicerZoneList: [
    { id: 711, servicerSiteName: '青浦维修站', warehouseArea: 'QP01' },
    { id: 712, servicerSiteName: '嘉定维修站', warehouseArea: 'JD01' },
    { id: 713, servicerSiteName: '昆山流动服务点', warehouseArea: '' },
  ],
} as const;

export const natures = [
  { id: 31, costItemName: '维修' },
  { id: 32, costItemName: '保养' },
  { id: 33, costItemName: '救援' },
] as const;

/**
 * warehouseArea ties a material to the site with the same code: three belong to QP01, two to JD01.
 * The seeds take the brake pads by position, so keep them third.
 */
export const materials = [
  { matId: 5001, partName: '机油', partBrand: '顺驰', partModel: '15W-40', unit: '升', warehouseArea: 'QP01' },
  { matId: 5002, partName: '机油滤芯', partBrand: '恒力', partModel: 'JX0818', unit: '个', warehouseArea: 'QP01' },
  { matId: 5003, partName: '刹车片', partBrand: '安达', partModel: 'F4707', unit: '副', warehouseArea: 'QP01' },
  { matId: 5101, partName: '防冻液', partBrand: '顺驰', partModel: '-35℃', unit: '升', warehouseArea: 'JD01' },
  { matId: 5102, partName: '空气滤芯', partBrand: '恒力', partModel: 'K2841', unit: '个', warehouseArea: 'JD01' },
] as const;

/**
 * isGreasing decides which of the two lists shows a report and is set when the report is created.
 */
export type StoredReport = MaintainReport & { id: number; isGreasing: boolean };

/** Seeded ids. */
export const REPORT = { draft: 1, otherDraft: 2, auditing: 3, rejected: 25, greasingDraft: 31, greasingRejected: 34 };

/**
 * Pads to four digits: id 3 gives TZ26060003. Longer ids are not cut.
 */
export const accountNoOf = (id: number) => `TZ2606${String(id).padStart(4, '0')}`;

export const reportState = defineState(({ clock, files }) => {
  const before = files.picture('truck', '维修前');
  const after = files.picture('truck', '完工');
  // A report's material line carries no warehouse area, so it is split off here.
  const { warehouseArea: _, ...brakePads } = materials[2];
  // Item ids start at a hundred times the report's id: report 25 has 2500 and 2501. Saving
  // continues that numbering. The totals, 160 and 220.5, add up to the 380.5 that the report
  // states as its cost, so change them together.
  const items = (id: number): MaintainItem[] => [
    {
      id: id * 100,
      accountNo: accountNoOf(id),
      serviceContent: '更换后桥刹车片',
      carCostApplyConfigId: natures[0].id,
      carCostApplyConfigName: natures[0].costItemName,
      totalCost: 160,
      materialDetailList: [
        { ...brakePads, id: id * 1000, ifOwnMat: whether.WHETHER_YES, partNum: 2, hourCost: 160, sumCost: 160 },
      ],
      beforePhotos: [{ before_photo: before }],
      afterPhotos: [{ after_photo: after }],
    },
    {
      id: id * 100 + 1,
      accountNo: accountNoOf(id),
      serviceContent: '清洗燃油系统',
      carCostApplyConfigId: natures[1].id,
      carCostApplyConfigName: natures[1].costItemName,
      totalCost: 220.5,
      materialDetailList: [],
      afterPhotos: [{ after_photo: after }],
    },
  ];

  // The id picks the vehicles, starting with the first for id 1 and going round when they run out.
  // A draft has no reportTime; the others lie as many days back as their id, so higher ids are
  // older. A greasing report has a flat cost and photos but neither mileage nor items. Report 3
  // shows 120 less than its tractor's mileage.
  const report = (id: number, status: keyof typeof reportStatus, isGreasing = false): StoredReport => ({
    id,
    isGreasing,
    accountNo: accountNoOf(id),
    maintainReportStatus: reportStatus[status],
    repairPosition: { key: 48701, name: 'REPAIR_POSITION_CAR', value: '车头' },
    carTrailerId: cycle(tractors, id - 1).id,
    relationCarTrailerId: cycle(trailers, id - 1).id,
    crFleetName: cycle(tractors, id - 1).fleetName,
    servicerId: servicer.serviceId,
    servicerName: servicer.servicerName,
    servicerZoneId: servicer.servicerZoneList[0].id,
    servicerSiteName: servicer.servicerZoneList[0].servicerSiteName,
    reportTime: status === 'MAINTAIN_REPORT_DRAFT' ? null : clock.time(-id, 'day'),
    ...(status === 'MAINTAIN_REPORT_REJECTED' && { rejectBy: '周敏', remark: '照片看不清车牌，请重新拍摄' }),
    ...(isGreasing
      ? { cost: 60, afterPhotos: [{ after_photo: after }] }
      : { cost: 380.5, mileage: cycle(tractors, id - 1).mileage - id * 40, accountMaintainDetails: items(id) }),
  });

  // The ids must agree with REPORT and stay unique across both kinds. Drafts are 1 and 2, reports
  // under audit 3 to 22, passed ones 23 and 24; the greasing reports take 31 to 34.
  return {
    reports: [
      ...times(22, (index) => report(index + 1, index < 2 ? 'MAINTAIN_REPORT_DRAFT' : 'MAINTAIN_REPORT_AUDITING')),
      ...times(2, (index) => report(23 + index, 'MAINTAIN_REPORT_PASSED')),
      report(REPORT.rejected, 'MAINTAIN_REPORT_REJECTED'),
      report(REPORT.greasingDraft, 'MAINTAIN_REPORT_DRAFT', true),
      report(32, 'MAINTAIN_REPORT_AUDITING', true),
      report(33, 'MAINTAIN_REPORT_PASSED', true),
      report(REPORT.greasingRejected, 'MAINTAIN_REPORT_REJECTED', true),
    ],
  };
});
