/*
 * Holds the rules of a tyre report apart from the screen: which plates may be paired, how form
 * values become the report that is sent, and when a listed record describes the same fault. The
 * form works with labels and a two-line site, and `toTyreReport` is where both turn into what the
 * server gets.
 */
import type { EnumGroups } from '@/core/enums';
import { holds } from '@/core/isAlike';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { finishedFileIds } from '@/media/finishedFileIds';
import { sharedKind } from '../orders/rules';
import type { TyreReport, TyreReportRecord } from './types';

export const SERVICE_TYPE = '55100';
export const TYRE_BROKEN_TYPE = '55200';

export const ON_ROAD = '在途处理';
export const AT_SITE = '场站服务';

/** The form holds the service type's label. */
export type TyreValues = Omit<TyreReport, 'latitude' | 'longitude' | 'reportCity' | 'lineName'>;

const PAIR_REFUSALS = { trailer: '当前关联车牌号不能为挂车号', tractor: '当前关联车牌号应该为挂车号' };

/**
 * Gives the message to show, or undefined when the pair is allowed. Equal plates are tested first
 * because they also share a kind: 沪K1挂 twice would otherwise be refused merely for being a second
 * trailer.
 */
export function platePairRefusal({ brokenCarId, relationCarId }: Pick<TyreValues, 'brokenCarId' | 'relationCarId'>) {
  if (brokenCarId === relationCarId) return '故障车牌和关联车牌不能用同一个车牌';
  const kind = sharedKind(brokenCarId, relationCarId);
  return kind && PAIR_REFUSALS[kind];
}

/**
 * Undefined both when the group is not loaded yet and when no entry has this label, so a caller
 * can't tell the two apart.
 */
export const serviceTypeName = (groups: EnumGroups, label: string) =>
  groups[SERVICE_TYPE]?.find(({ value }) => value === label)?.name;

/**
 * The order matters: what follows `...values` replaces the form's own entries, so the label in
 * `serviceType` gives way to the looked-up name. A chosen site "甲站\n某路1号" is sent as "甲站-某路1号";
 * only the first line break is replaced.
 */
export const toTyreReport = (values: TyreValues, fix: LocationFix, serviceType: string): TyreReport => ({
  latitude: fix.latitude,
  longitude: fix.longitude,
  reportCity: fix.address ?? '',
  lineName: '',
  ...values,
  serviceType,
  serviceSite: values.serviceSite.replace('\n', '-'),
  relationCarId: values.relationCarId ?? null,
  carPhoto: finishedFileIds(values.carPhoto),
  tyrePhoto: finishedFileIds(values.tyrePhoto),
  brokenAttachInfo: finishedFileIds(values.brokenAttachInfo),
});

/**
 * Compare with the report as sent, not with the form values, since the site's line break has
 * become a dash by then.
 */
export const isSameFault = (record: TyreReportRecord, { brokenCarId, tyreBrokenAppear, serviceSite }: TyreReport) =>
  holds(record, { brokenCarId, tyreBrokenAppear, serviceSite });
