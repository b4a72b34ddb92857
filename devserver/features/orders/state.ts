/*
 * Defines the enums of order entry and seeds twelve batches for the history list. The seeds come
 * from three templates, each a main order followed by any number of empty runs. Templates hold
 * what is typical of a kind of order, while ids, times, vehicle and driver are filled in when the
 * state is built. Creation of new orders reuses the enums and the location rule, so seeded and
 * submitted records have the same form.
 */
import type { StoredOrder } from '@/features/orders/types';
import { drivers } from '../../fleet/people';
import { branches, centres, type Site } from '../../fleet/sites';
import { carTypeNameOf, tractors, trailers } from '../../fleet/vehicles';
import { defineEnum, type EnumRecord } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';
import { carFeatures, orderTypes } from '../tasks/enums';

export const siteTaskTypes = defineEnum(87300, { SITE_TASK_PICK_UP: '网点提货', SITE_TASK_DELIVER: '网点送货' });

export const emptyCategories = defineEnum(86000, {
  ORDER_VENT_DISPATCH: '调度放空',
  ORDER_VENT_EMPTY_GOODS: '放空装货',
  ORDER_VENT_OIL: '加油放空',
  ORDER_VENT_CHANGE_HANGING: '换挂放空',
  ORDER_VENT_YEAR_CHECK: '年审放空',
  ORDER_VENT_REPAIR_MAINTAIL: '维修保养放空',
});

export const idlerTypes = defineEnum(47000, { IDLER_TYPE_PLANNED: '计划放空', IDLER_TYPE_TEMPORARY: '临时放空' });

export const emptyTypes = defineEnum(87400, {
  NO: '否',
  BRANCH_BEFORE_EMPTY: '网点前放空',
  BRANCH_AFTER_EMPTY: '网点后放空',
  OUT_BEFORE_EMPTY: '外部业务前放空',
  OUT_AFTER_EMPTY: '外部业务后放空',
});

export const entryStatus = defineEnum(19100, { ENTRY_WAIT: '待发车', ENTRY_RUNNING: '运输中', ENTRY_DONE: '已完成' });

/**
 * The tuple type demands at least one order, so code can take the first as the main order without
 * a check.
 */
export interface Batch {
  batchNo: string;
  transportStatus: EnumRecord;
  orders: [StoredOrder, ...StoredOrder[]];
}

/** Stored records tell how a place was entered; sent ones only by its code. */
export const locationStatusOf = (code: unknown) => {
  // The loose comparison catches both null and undefined, giving 3 for a place without a code. A
  // centre's code gives 1 and any other code 2, including one that matches no known site.
  if (code == null) return 3;
  return Object.values(centres).some((centre) => centre.code === code) ? 1 : 2;
};

/**
 * Spells out both ends of a trip in the flat field names of a stored order. The statement mileage
 * starts equal to the planned one.
 */
const route = (from: Site, to: Site, plannedMileage: number) => ({
  firstLocationStatus: locationStatusOf(from.code),
  firstLocationCode: from.code,
  firstLocationName: from.name,
  sourceProvince: from.province,
  sourceCity: from.city,
  sourceAddress: from.address,
  lastLocationStatus: locationStatusOf(to.code),
  lastLocationCode: to.code,
  lastLocationName: to.name,
  destProvince: to.province,
  destCity: to.city,
  destAddress: to.address,
  actualSchedule: `${from.name}-${to.name}`,
  plannedMileage,
  statementMileage: plannedMileage,
});

/**
 * An empty run carries no customer or freight fields, only its route and the enums that classify
 * it.
 */
const emptyRun = (from: Site, to: Site, mileage: number) => ({
  ...route(from, to, mileage),
  businessType: orderTypes.EMPTY_BUSINESS,
  businessCategory: emptyCategories.ORDER_VENT_EMPTY_GOODS,
  idlerType: idlerTypes.IDLER_TYPE_PLANNED,
  carFeature: carFeatures.HEAD_HANGING,
});

const customer = { customerName: '宁波海天日用品', customerTelephone: '13905740218', returnCycle: 30 };

type Template = Omit<StoredOrder, 'id'>;

/**
 * Both levels are typed as non-empty, so a template set can be picked and its main order split off
 * without undefined checks.
 */
const TEMPLATES: [[Template, ...Template[]], ...[Template, ...Template[]][]] = [
  [
    {
      ...route(centres.shanghai, branches.ningbo, 186),
      ...customer,
      businessType: orderTypes.BRANCH_BUSINESS,
      siteTaskType: siteTaskTypes.SITE_TASK_DELIVER,
      siteCode: branches.ningbo.id,
      signName: branches.ningbo.name,
      signContract: 'HT315001',
      customerSubject: '宁波北仑网点有限公司',
      laborCost: 120,
      businessPerson: '吴晓峰',
      roadBridgeCostTotal: 585,
      receivableFreightExp: 3200,
      emptyType: emptyTypes.BRANCH_AFTER_EMPTY,
      remark: '到站后联系仓管卸货',
    },
    emptyRun(branches.ningbo, centres.hangzhou, 163),
  ],
  [
    {
      ...route(centres.suzhou, centres.hefei, 342),
      ...customer,
      businessType: orderTypes.OUT_BUSINESS,
      receivableFreightExp: 4600,
      emptyType: emptyTypes.OUT_BEFORE_EMPTY,
    },
    emptyRun(branches.kunshan, centres.suzhou, 74),
    emptyRun(centres.hefei, centres.nanjing, 154),
  ],
  [emptyRun(centres.nanjing, centres.shanghai, 284)],
];

/** Newest first: a branch order with one leg, an outside order with two and a pure empty run, over and over. */
export const orderEntryState = defineState(({ clock }) => ({
  batches: times(12, (index): Batch => {
    const [main, ...legs] = cycle(TEMPLATES, index);
    // Steps of 10 per batch leave room for the positions: leg 2 of batch 1 gets 760200 - 10 + 2 =
    // 760192. Each position starts 6 hours after the one before and each batch a day before the
    // previous; leg 1 of batch 1 starts at 4 + 6 - 24 = -14 hours and arrives 5 hours later.
    const store = (template: Template, position: number): StoredOrder => ({
      ...template,
      id: 760_200 - index * 10 + position,
      plannedStartTime: clock.time(4 + position * 6 - index * 24, 'hour'),
      planArriveTime: clock.time(9 + position * 6 - index * 24, 'hour'),
      carId: tractors[2].id,
      carTypeName: carTypeNameOf(tractors[2].id),
      trailerNo: trailers[4].id,
      driverFirstId: drivers[2].id,
      driverFirstName: drivers[2].driverName,
      driverFirstTelephone: drivers[2].driverPhone,
      driverSecondId: null,
      driverSecondName: null,
    });
    // Position 0 belongs to the main order, so legs count from 1. The two newest batches wait for
    // departure and the others are done.
    return {
      batchNo: `PC${260_120 - index}`,
      transportStatus: index < 2 ? entryStatus.ENTRY_WAIT : entryStatus.ENTRY_DONE,
      orders: [store(main, 0), ...legs.map((leg, position) => store(leg, position + 1))],
    };
  }),
}));
