/*
 * Decides from an order's status what the service provider sees and may do. The `OFFERS` table is
 * the one source for buttons and summaries: `offerFor` completes its entries, and `isEditable`
 * derives the edit permission from the same buttons. The remaining functions derive the texts and
 * flags that depend on status.
 */
import type { DrawerType } from '../orders/model';
import { faultValues } from '../orders/rules';
import type { RepairOrder, RepairStatus } from '../orders/types';

export type ItemListType = Exclude<DrawerType, 'return'>;

export interface Action {
  title: string;
  opens: DrawerType;
}

interface Offer {
  summaries?: ItemListType[];
  inCard?: Action[];
  floating?: Action[];
}

const BOTH: ItemListType[] = ['quota', 'report'];

/**
 * A status without an entry offers neither summaries nor buttons. Adding a button here also makes
 * its drawer editable in that status, through `isEditable`.
 */
const OFFERS: Partial<Record<RepairStatus, Offer>> = {
  STAY_QUOTED: {
    inCard: [
      { title: '报价', opens: 'quota' },
      { title: '退回任务', opens: 'return' },
    ],
  },
  REJECT_QUOTED_PRICE: { summaries: ['quota'], floating: [{ title: '重新报价', opens: 'quota' }] },
  STAY_AUDIT: { summaries: ['quota'] },
  FINISH: { summaries: ['quota'], floating: [{ title: '维修完成', opens: 'report' }] },
  LEDGER_WAIT_AUDIT: { summaries: BOTH },
  LEDGER_REJECT: { summaries: BOTH, floating: [{ title: '重新提报', opens: 'report' }] },
  END: { summaries: BOTH },
};

/**
 * The empty lists come first so that an entry replaces just those it names: `STAY_AUDIT` yields
 * the quota summary and two empty button lists. Without an order or status the spread adds
 * nothing.
 */
export const offerFor = (order: RepairOrder | null): Required<Offer> => ({
  summaries: [],
  inCard: [],
  floating: [],
  ...(order?.repairStatus && OFFERS[order.repairStatus.name]),
});

/** A drawer can be edited exactly while one of the order's buttons opens it. */
export function isEditable(order: RepairOrder, type: DrawerType) {
  const { inCard, floating } = offerFor(order);
  return [...inCard, ...floating].some(({ opens }) => opens === type);
}

export const isRepairDue = (order: RepairOrder) => order.repairStatus?.name === 'FINISH';

export const isClosed = ({ repairStatus }: RepairOrder) =>
  repairStatus?.name === 'END' || repairStatus?.name === 'THROW';

/**
 * `||` lets an empty `remark` fall through to `maintainAuditRemark`, which `??` would not.
 */
export const ledgerRemarkOf = (order: RepairOrder) => order.remark || order.maintainAuditRemark;

/** Undefined unless the order is in a rejected status. */
export function rejectReason(order: RepairOrder | null, ledgerRemark: string | null | undefined) {
  // A rejected order without a remark gives an empty string, which keeps it distinct from the
  // undefined of an order that was not rejected.
  if (order?.repairStatus?.name === 'REJECT_QUOTED_PRICE') return order.handleRemark ?? '';
  return order?.repairStatus?.name === 'LEDGER_REJECT' ? (ledgerRemark ?? '') : undefined;
}

/**
 * `repairStatus` comes after the spread, so the display text replaces any value of that name from
 * `faultValues`.
 */
export const orderValues = (order: RepairOrder) => ({
  ...faultValues(order),
  repairStatus: `${order.repairStatus?.value ?? ''}${isRepairDue(order) ? '（报价通过，请开始维修）' : ''}`,
});
