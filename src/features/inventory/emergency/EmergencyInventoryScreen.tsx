/*
 * Lists the emergency kit tasks and counts one of them in a drawer over the list. A card or the id
 * in the route opens a task through the model, which sets the id and the drawer's flag together;
 * the drawer follows the flag, and the form inside takes the id as its subject.
 */
import { NewDrawer } from '@/components/NewDrawer';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { DrawerForm } from '@/core/send/useFormVisit';
import { useModel } from '@/core/store/hooks';
import { TaskList } from '../list/TaskList';
import { useTaskList } from '../list/useTaskList';
import type { TaskActions } from '../rules';
import { TransferDrawer } from '../transfer/TransferDrawer';
import { CheckEmergencyInventory } from './CheckEmergencyInventory';
import { KitCard } from './KitCard';
import { emergencyInventory as model } from './model';

export default function EmergencyInventoryScreen({ route }: ScreenProps<'EmergencyInventory'>) {
  const isCounting = useModel(model, (state) => state.drawVisible);
  const taskId = useModel(model, (state) => state.id);
  // With the drawer open the `||` stops at true, so the linked task does not replace the record
  // being counted.
  const list = useTaskList(model, {
    linkedId: route.params?.id,
    // While the list loaded, the driver may have begun with one of the rows that it still held.
    openTask: (id) => model.getState().drawVisible || model.openTask(id),
    dropTask: () => model.resetState('queryInfo', 'drawVisible'),
  });

  const actions: TaskActions = { open: ({ id = '' }) => model.openTask(id), transfer: list.transfer };

  // Closing the drawer by hand resets its flag alone; the record is emptied when a task is next
  // opened.
  return (
    <ScreenRoot title="应急物资盘点">
      <TaskList list={list} renderCard={(task) => <KitCard task={task} actions={actions} />} />
      <NewDrawer isOpen={isCounting} drawerHeight="95%" closeDrawer={() => model.resetState('drawVisible')}>
        <DrawerForm subject={taskId}>
          <CheckEmergencyInventory />
        </DrawerForm>
      </NewDrawer>
      <TransferDrawer />
    </ScreenRoot>
  );
}
