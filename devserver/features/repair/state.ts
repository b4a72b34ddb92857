/*
 * Holds the repair workflow's enums, partners and seed data, from which the order endpoints work.
 * The seeds are layered: assigned adds a partner, quoted adds a price to that, and single orders
 * add their own remarks. Repair ids follow from the position in the seed list, and the ledgers are
 * then built for the orders that have reached the ledger stage.
 */
import type { RepairLedger, RepairOrder, RepairStatus } from '@/features/repair/orders/types';
import { drivers } from '../../fleet/people';
import { centres, serviceStation } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { defineEnum, whether } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle } from '../../framework/rows';
import { natures } from '../maintenance/reportState';

export const repairStatus = defineEnum(70700, {
  STAY_DEAL: '待处理',
  REJECT_DECLARE: '申报驳回',
  STAY_QUOTED: '待报价',
  STAY_AUDIT: '待审核',
  REJECT_QUOTED_PRICE: '报价驳回',
  FINISH: '待维修',
  LEDGER_WAIT_AUDIT: '台账待审核',
  LEDGER_REJECT: '台账驳回',
  END: '已完结',
  THROW: '已废弃',
});

/**
 * The keys are the repair types a fleet submits, and its handler indexes this enum with them.
 */
export const repairMode = defineEnum(70800, {
  FACTORY_THREE: '厂家三包',
  FACTORY_MONTH: '厂家月结',
  SCATTER: '零散维修',
  TOGETHER_SERVICER: '合作服务商',
});

export const businessNature = defineEnum(70900, { NATURE_REPAIR: '维修', NATURE_UPKEEP: '保养', NATURE_TYRE: '轮胎' });

/**
 * The first partner and its first site are also the ones named in the seeds and in every blank
 * ledger.
 */
export const partners = [
  {
    id: 501,
    name: '上海顺达汽车服务有限公司',
    sites: [
      { id: serviceStation.id, servicerSiteName: serviceStation.name },
      { id: 900002, servicerSiteName: '嘉定顺达汽车服务站' },
    ],
  },
  { id: 502, name: '苏州恒通汽修有限公司', sites: [{ id: 900011, servicerSiteName: '望亭恒通汽修厂' }] },
] as const;

/**
 * Serial 11 becomes WX2026060011. blankLedger swaps the WX prefix for TZ, so an order and its
 * ledger share their digits.
 */
export const repairIdOf = (serial: number) => `WX202606${String(serial).padStart(4, '0')}`;

/** The seeded orders: one in each status, and one at an occasional workshop that still lacks its photos. */
export const REPAIR = {
  STAY_DEAL: repairIdOf(11),
  REJECT_DECLARE: repairIdOf(10),
  scatter: repairIdOf(9),
  STAY_QUOTED: repairIdOf(8),
  STAY_AUDIT: repairIdOf(7),
  REJECT_QUOTED_PRICE: repairIdOf(6),
  FINISH: repairIdOf(5),
  LEDGER_WAIT_AUDIT: repairIdOf(4),
  LEDGER_REJECT: repairIdOf(3),
  END: repairIdOf(2),
  THROW: repairIdOf(1),
};

/**
 * Assigned in rotation, so the fifth order repeats the first text.
 */
const FAULTS = [
  '左前大灯不亮，夜间行车受影响',
  '气管漏气，刹车气压上升慢',
  '空调不制冷',
  '离合器打滑，起步无力',
] as const;

/** The ledger that the server opens once a quotation has passed. */
export const blankLedger = (order: RepairOrder): RepairLedger => ({
  accountNo: order.repairId.replace('WX', 'TZ'),
  targetId: order.repairId,
  servicerId: partners[0].id,
  servicerName: partners[0].name,
  servicerZoneId: serviceStation.id,
  servicerSiteName: serviceStation.name,
  servicerSiteAddress: serviceStation.address,
  servicerSitePersonCharge: '王守义',
  servicerSitePhone: '13800002001',
  carTrailerId: order.carTrailerId,
  relationCarTrailerId: order.relationCarTrailerId,
  carBrand: order.carBrand,
  fleetName: order.fleetName,
  mileage: 286410,
  repairPosition: { key: 1, name: 'IN_STATION', value: '站内' },
  maintainItemCategory: { key: 1, name: 'REPAIR', value: '维修' },
});

export const repairState = defineState(({ clock, files }) => {
  const photo = (caption: string) => files.picture('truck', caption);
  const faultPhotos = [photo('故障部位'), photo('车头全景')];
  // 680 + 120.5 = 800.5, the figure used both as the estimate and as the ledger total. Change all
  // three together.
  const items = [
    { serviceContent: '更换左前大灯总成', cost: 680 },
    { serviceContent: '线路检修工时', cost: 120.5 },
  ];

  // What an order gains when a fleet hands it to a partner. Without servicerName it would be
  // missing from the partner's list.
  const assigned = {
    repairType: repairMode.TOGETHER_SERVICER,
    servicerName: partners[0].name,
    servicerSiteName: serviceStation.name,
  };
  const quoted = {
    ...assigned,
    estimatedCost: 800.5,
    quoteTime: clock.time(-2, 'day'),
    quotedList: items.map((item) => ({ ...item, businessNature: businessNature.NATURE_REPAIR, faultPhotos })),
  };
  // The order of this list must match the serials in REPAIR. Ids count down from the length: entry
  // 0 of 11 gets 11, the occasional workshop at index 2 gets 9, and the last gets 1. Inserting or
  // removing an entry shifts the ids, so REPAIR has to be adjusted as well.
  const seeds: [RepairStatus, Partial<RepairOrder>?][] = [
    ['STAY_DEAL'],
    ['REJECT_DECLARE', { handleRemark: '请写明故障位置' }],
    [
      'FINISH',
      {
        repairType: repairMode.SCATTER,
        estimatedCost: 350,
        scatterServicer: '老周汽修',
        scatterServicerName: '周大海',
        scatterServicerPhone: '13912345678',
      },
    ],
    ['STAY_QUOTED', assigned],
    ['STAY_AUDIT', quoted],
    ['REJECT_QUOTED_PRICE', { ...quoted, handleRemark: '配件价格高于协议价' }],
    ['FINISH', quoted],
    ['LEDGER_WAIT_AUDIT', quoted],
    ['LEDGER_REJECT', { ...quoted, remark: '', maintainAuditRemark: '维修后照片不清晰' }],
    ['END', quoted],
    ['THROW', assigned],
  ];
  // The seed's own fields are spread last and override the defaults. Each order is a day older
  // than the one before, which keeps the list newest first.
  const orders = seeds.map(
    ([status, fields], index): RepairOrder => ({
      repairId: repairIdOf(seeds.length - index),
      repairStatus: repairStatus[status],
      photosStatus: whether.WHETHER_NO,
      carTrailerId: tractors[0].id,
      relationCarTrailerId: trailers[0].id,
      fleetName: tractors[0].fleetName,
      carBrand: '解放',
      faultAddess: centres.shanghai.address,
      faultDesc: cycle(FAULTS, index),
      faultPhotos,
      createTime: clock.time(-index - 1, 'day'),
      driverName: drivers[0].driverName,
      driverPhone: drivers[0].driverPhone,
      ...fields,
    }),
  );

  // Turns the quoted items into ledger lines with photos from before and after the work. The same
  // lines array is used in all the seeded ledgers.
  const lines = items.map(({ serviceContent, cost }, index) => ({
    id: index + 1,
    createTime: clock.time(-1, 'day'),
    serviceContent,
    totalCost: cost,
    carCostApplyConfigId: natures[0].id,
    carCostApplyConfigName: natures[0].costItemName,
    beforePhotos: [{ before_photo: photo('维修前') }],
    afterPhotos: [{ after_photo: photo('维修后') }],
    maintainFaultType: {
      key: index + 1,
      name: cycle(['LIGHTING', 'CIRCUIT'], index),
      value: cycle(['灯光', '电路'], index),
    },
    isOldRecycle: whether.WHETHER_NO,
  }));
  // Only these orders start with a filled ledger; for the others the endpoint answers with a blank
  // one. The ids come from REPAIR, so a wrong serial there would give the ledger to another order.
  const reported = [REPAIR.LEDGER_WAIT_AUDIT, REPAIR.LEDGER_REJECT, REPAIR.END];
  const ledgers = new Map<string, RepairLedger>(
    orders
      .filter(({ repairId }) => reported.includes(repairId))
      .map((order) => [order.repairId, { ...blankLedger(order), maintainCost: 800.5, accountMaintainDetails: lines }]),
  );
  // Both collections are changed in place by the endpoints, which take hold of them once at
  // set-up, so neither should be replaced by a new object.
  return { orders, ledgers };
});
