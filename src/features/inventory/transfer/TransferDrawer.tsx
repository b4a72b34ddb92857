import { useModel } from '@/core/store/hooks';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import type { InventoryTask } from '../types';
import { InventoryTurnToDo, type TransferProps } from './InventoryTurnToDo';
import { inventoryTurnToDo } from './model';

export const openTransfer = (task: InventoryTask) => inventoryTurnToDo.update({ queryInfo: task, drawVisible: true });

export function TransferDrawer(props: TransferProps) {
  const isOpen = useModel(inventoryTurnToDo, (state) => state.drawVisible);
  return (
    <NewDrawer isOpen={isOpen} drawerHeight="95%" closeDrawer={() => inventoryTurnToDo.resetState('drawVisible')}>
      <InventoryTurnToDo {...props} />
    </NewDrawer>
  );
}
