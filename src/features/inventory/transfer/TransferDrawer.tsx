/*
 * Puts the transfer form in a drawer that follows the model's `drawVisible`; setting that flag
 * opens it, and dismissing the drawer resets it.
 */
import { useModel } from '@/core/store/hooks';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { InventoryTurnToDo } from './InventoryTurnToDo';
import { inventoryTurnToDo } from './model';

export function TransferDrawer() {
  const isOpen = useModel(inventoryTurnToDo, (state) => state.drawVisible);
  return (
    <NewDrawer isOpen={isOpen} drawerHeight="95%" closeDrawer={() => inventoryTurnToDo.resetState('drawVisible')}>
      <InventoryTurnToDo />
    </NewDrawer>
  );
}
