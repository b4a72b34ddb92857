import { List } from '@/components/list/List';
import type { CostApplyRow } from '@/features/tasks/types';

/** The costs already reported for an order. */
export function ReportedCosts({ rows }: { rows?: readonly CostApplyRow[] | null }) {
  return (rows ?? []).map(({ carCostApplyConfigName, createTime, cost }, index) => (
    <List.SimpleItem
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no id
      key={index}
      listTag={index === 0 ? '报销记录' : undefined}
      title={carCostApplyConfigName}
      desc={createTime}
      extra={cost ? `${cost}元` : undefined}
    />
  ));
}
