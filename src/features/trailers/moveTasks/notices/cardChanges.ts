/*
 * Reduces a task record to the fields its card is compared by, and lists the differences between
 * two such snapshots as labelled from/to texts, in the order of the label table.
 */
import { splitRoute } from '../rules';
import type { MoveTrailerTaskRecord } from '../types';

export interface AdjustChange {
  label: string;
  from: string;
  to: string;
}

/**
 * A missing remark becomes an empty one, so going from null to '' is no change.
 */
export const pickCard = ({ moveType, route, priority, remark }: MoveTrailerTaskRecord) => ({
  moveType,
  ...splitRoute(route),
  priority,
  remark: remark ?? '',
});

export type CardSnapshot = ReturnType<typeof pickCard>;

const LABELS = [
  ['moveType', '挪挂类型'],
  ['routeFrom', '起点'],
  ['routeTo', '目标'],
  ['priority', '优先级'],
  ['remark', '备注'],
] as const;

type CardValue = CardSnapshot[keyof CardSnapshot];

/**
 * Keyed values are compared by key, so a reworded value with the same key is no change; null and
 * undefined count as equal.
 */
const compared = (value: CardValue) => (typeof value === 'string' ? value : value?.key);
const shown = (value: CardValue) => (typeof value === 'string' ? value : value?.value) || '--';

export const diffCard = (before: CardSnapshot, after: CardSnapshot): AdjustChange[] =>
  LABELS.filter(([field]) => compared(before[field]) !== compared(after[field])).map(([field, label]) => ({
    label,
    from: shown(before[field]),
    to: shown(after[field]),
  }));
