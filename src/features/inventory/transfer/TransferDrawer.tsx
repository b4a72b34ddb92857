import { useModel } from '@/core/store/hooks';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { InventoryTurnToDo, type TransferProps } from './InventoryTurnToDo';
import { inventoryTurnToDo } from './model';

export function TransferDrawer(props: TransferProps) {
  const isOpen = useModel(inventoryTurnToDo, (state) => state.drawVisible);
  return (
    <NewDrawer isOpen={isOpen} drawerHeight="95%" closeDrawer={() => inventoryTurnToDo.resetState('drawVisible')}>
      <InventoryTurnToDo {...props} />
    </NewDrawer>
  );
}
