/*
 * Decides how a cost record appears in a list and whether it can still be changed. The functions
 * take the record, the kind of list and, where needed, the time as arguments, and touch no shared
 * state. The card calls them while drawing.
 */
import dayjs, { type ConfigType } from 'dayjs';
import type { ContentLine } from '@/components/list/ListItem';
import { FUEL_ITEM } from '../report/rules';
import type { CostApplyRecord, CostListRow } from '../report/types';

/** How long a rejected supplementary entry may still be corrected: two days. */
const CORRECTION_MINUTES = 2880;

export interface ListKind {
  /** 1: cost reports. 2: refuellings for the driver to confirm. */
  sign: 1 | 2;
  isDriver: boolean;
  whetherSupplement: boolean;
  allowModifyPicture: boolean;
}

export function mayChange({ auditStatus, auditTime }: CostApplyRecord, whetherSupplement: boolean, now: ConfigType) {
  if (auditStatus?.name === 'AUDITSTATUS_WAIT') return true;
  if (!whetherSupplement || auditStatus?.name !== 'AUDITSTATUS_LOSE' || !auditTime) return false;
  // The difference is cut to whole minutes, so at 2 days and 59 seconds it is still 2880 and
  // passes; one second later it is 2881 and fails.
  return dayjs(now).diff(auditTime, 'minute') <= CORRECTION_MINUTES;
}

function groupTags({ sign, isDriver, whetherSupplement }: ListKind) {
  if (sign === 1 && isDriver) return ['未付款', '已付款'];
  return sign === 1 && whetherSupplement ? ['待审核', '已审核'] : ['待确认', '已确认'];
}

/** The heading over the first pending and over the first finished record. */
export function groupTag(row: CostListRow, index: number, kind: ListKind) {
  const [pending, finished] = groupTags(kind);
  // The row itself carries the position where a heading belongs, so other rows get none.
  if (row.showPendingIdx === index) return pending;
  return row.showFinishIdx === index ? finished : undefined;
}

/**
 * With 3升 at 7.85元, sign 1 gives "(升数)3升*(单价)7.85元" and sign 2 gives "3升(加油升数)*7.85元". Missing
 * parts become empty text.
 */
function calculation(record: CostApplyRecord, sign: ListKind['sign']) {
  const quantity = `${record.number ?? ''}${record.numberInfo?.unit ?? ''}`;
  const price = `${record.unitPrice ?? ''}${record.unitPriceInfo?.unit ?? ''}`;
  const isFuel = record.carCostApplyConfigName === FUEL_ITEM;
  return sign === 1
    ? `${isFuel ? '(升数)' : ''}${quantity}*(单价)${price}`
    : `${quantity}${isFuel ? '(加油升数)' : ''}*${price}`;
}

export function cardLines(record: CostApplyRecord, { sign, isDriver }: ListKind): ContentLine[] {
  const { spareCarId, carId, driverAlterCarId, auditStatus, remark } = record;
  const isOwnReport = sign === 1 && isDriver;
  // The remark is shown only for a rejected record: as the reason on a driver's own report, as a
  // note to other users, and not at all to a driver in the confirmation list.
  const hasReason = auditStatus?.name === 'AUDITSTATUS_LOSE' && Boolean(remark);
  return [
    { label: '车牌号', value: `${spareCarId || carId || ''}${driverAlterCarId ? `（${driverAlterCarId}）` : ''}` },
    { label: '审核状态', value: auditStatus?.value },
    { label: '金额', value: calculation(record, sign), hide: isOwnReport },
    { label: '地址', value: record.happenPlace },
    { label: '不通过原因', value: remark, hide: !(hasReason && isOwnReport) },
    { label: '备注', value: remark, hide: !hasReason || isDriver },
  ];
}
