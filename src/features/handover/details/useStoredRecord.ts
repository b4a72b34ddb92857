import { useModel } from '@/core/store/hooks';
import { useOpening } from '../editor/useOpening';
import type { HandoverModel } from '../model';
import { hasId } from '../rules';

/** The record that a detail screen was opened for, and never one that an earlier screen left in the store. */
export function useStoredRecord(model: HandoverModel, carHandoverId: string, prepare?: () => Promise<void>) {
  const held = useModel(model, (state) => state.queryData);
  const isLoading = useOpening(async () => {
    await prepare?.();
    if (carHandoverId) await model.selectCarHandoverById({ carHandoverId });
  });
  return { isLoading, record: !isLoading && hasId(held, carHandoverId) ? held : null };
}
