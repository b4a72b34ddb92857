import { useState } from 'react';
import { totalOf } from '../rules';
import type { DailyCostApplyDetail } from '../types';

export type CostBlocks = ReturnType<typeof useCostBlocks>;

const blockOf = (detail: DailyCostApplyDetail) => ({
  /** What the block starts with. */
  detail,
  /** The amount as typed. */
  cost: String(detail.cost ?? ''),
  isUnfolded: true,
});

type Block = ReturnType<typeof blockOf>;

/** A claim's cost blocks. They belong to its form, since a stored claim can be opened above a new one. */
export function useCostBlocks([first = {}, ...further]: DailyCostApplyDetail[]) {
  const [blocks, setBlocks] = useState(() => [first, ...further].map(blockOf));
  const change = (position: number, changed: (block: Block) => Partial<Block>) =>
    setBlocks((now) => now.map((block, at) => (at === position ? { ...block, ...changed(block) } : block)));

  return {
    /** The first one always stays. */
    blocks,
    total: totalOf(blocks.map(({ cost }) => cost)),
    add: () => setBlocks((now) => [...now, blockOf({})]),
    removeLast: () => setBlocks((now) => now.slice(0, Math.max(1, now.length - 1))),
    reset: () => setBlocks([blockOf({})]),
    toggle: (position: number) => change(position, ({ isUnfolded }) => ({ isUnfolded: !isUnfolded })),
    addTotal: (position: number, cost: string) => change(position, () => ({ cost })),
  };
}
