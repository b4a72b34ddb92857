import { useOpening } from '@/components/hooks/useOpening';
import { isPending } from '@/core/hooks/useLookUp';
import { useModel } from '@/core/store/hooks';
import type { HandoverModel } from '../model';
import { hasId } from '../rules';

/** The record that a detail screen was opened for, and never one that an earlier screen left in the store. */
export function useStoredRecord(model: HandoverModel, carHandoverId: string) {
  const held = useModel(model, (state) => state.queryData);
  const opening = useOpening(async () => (carHandoverId ? model.selectCarHandoverById({ carHandoverId }) : null));
  return { opening, record: !isPending(opening) && hasId(held, carHandoverId) ? held : null };
}
