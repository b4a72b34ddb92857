/*
 * Shows a driver's training courses, upkeep tasks and reminders as one list of cards, with a
 * drawer for reporting certificates. Three look-ups fill three stores, the screen reads those
 * stores, and the rules turn each record into card texts. Pressing the button of a certificate
 * reminder puts the item in the certificateUpdate store, which opens the drawer; the form inside
 * closes it through the same store.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { LoadAgain } from '@/components/LoadAgain';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { NewDrawer } from '@/components/NewDrawer';
import { ScreenRoot } from '@/components/ScreenRoot';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useHasPermission } from '@/core/hooks/useUser';
import { basicData } from '@/core/models/basicData';
import type { ScreenProps } from '@/core/navigation/types';
import { DrawerForm } from '@/core/send/useFormVisit';
import { useLoading, useModel } from '@/core/store/hooks';
import { maintenanceTask } from '@/features/maintenance/tasks/model';
import { training } from '@/features/training/course/model';
import { ListEm } from '@/newcomponents/ListEm';
import { RefreshControl } from '@/platform/RefreshControl';
import { TrainingStrips } from '../strips/HomepageTask';
import { Card } from './Card';
import { CertificateUpdate } from './CertificateUpdate';
import { certificateOf } from './certificateForm';
import { certificateUpdate } from './model';
import { courseTexts, kindOf, reminderTexts, type TodoAction, upkeepTexts } from './rules';
import type { ReminderRecord } from './types';

const readReminders = () => certificateUpdate.fetchSelectList();
/**
 * Leaves rowData in place and only lowers the flag. That is enough for the model to discard an
 * answer of selectById that arrives after closing.
 */
const closeDrawer = () => certificateUpdate.update({ drawVisible: false });

/** Everything that the driver still has to do. */
export default function TaskScreen({ navigation }: ScreenProps<'Task'>) {
  const { commissionRemind, drawVisible, rowData } = useModel(certificateUpdate, (state) => state);
  const courses = useModel(training, (state) => state.zoneData);
  const upkeepTasks = useModel(maintenanceTask, (state) => state.dirverTasks);
  const refreshing = useModel(basicData, (state) => state.homeRefreshing);
  // Follows fetchSelectList by name; rereadList runs the same function under another name and so
  // leaves the list on screen.
  const loading = useLoading(certificateUpdate, 'fetchSelectList');
  const hasReminders = useHasPermission('/app/carTrailerInventory');
  // Null before a drawer was opened, undefined for a kind that has no certificate; the drawer
  // stays without a form in both cases.
  const certificate = rowData && certificateOf(rowData);

  const reminders = useLookUp(readReminders, hasReminders ? null : undefined);
  const zones = useLookUp(training.selectListZone, null);
  const upkeep = useLookUp(maintenanceTask.driverSelectList, null);
  const loads = [reminders, zones, upkeep];
  // commissionRemind is also empty before the first answer, so the empty notice below waits until
  // every look-up has been answered as well.
  const hasNothing = [courses, upkeepTasks, commissionRemind].every(({ length }) => length === 0);

  function refresh() {
    basicData.update({ homeRefreshing: true });
    if (!loading) void reminders.reload();
    basicData.update({ homeRefreshing: false });
  }

  // The effect does nothing on mount and closes the drawer on unmount. The store outlives the
  // screen, so the drawer could otherwise be open at the next visit.
  useEffect(() => closeDrawer, []);

  const actions: Record<TodoAction, (item: ReminderRecord) => void> = {
    certificate: certificateUpdate.openDrawer,
    vehicleInventory: ({ targetId }) => navigation.navigate('CarTrailerInventory', { id: targetId }),
    emergencyInventory: ({ targetId }) => navigation.push('EmergencyInventory', { id: targetId }),
    maintenance: () => navigation.navigate('DriverMaintenance'),
  };

  // An item of an unknown kind gets a card without a button.
  function buttonsOf(item: ReminderRecord) {
    const kind = kindOf(item);
    return kind ? [{ label: kind.button, onPress: () => actions[kind.action](item) }] : [];
  }

  // DrawerForm is keyed by the item's id, so that a different item gets a fresh form instead of
  // the values entered for the previous one. Countdowns use the time of the render and move on
  // only when the screen is drawn again.
  return (
    <ScreenRoot title="待办">
      <LoadAgain lookUps={loads} />
      <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}>
        <ListEm loading={loading} style={styles.cards}>
          {courses.map((course, index) => (
            <Card
              // biome-ignore lint/suspicious/noArrayIndexKey: courses come without an id
              key={index}
              item={courseTexts(course)}
              btns={[{ label: '去完成', onPress: () => navigation.push('Training') }]}
            />
          ))}
          {upkeepTasks.map(({ carMaintainId, ...task }) => (
            <Card
              key={carMaintainId}
              item={upkeepTexts(task)}
              btns={[
                { label: '查看详情', onPress: () => navigation.push('DriverMaintenanceDetail', { carMaintainId }) },
              ]}
            />
          ))}
          {commissionRemind.map((item) => (
            <Card key={item.id} item={reminderTexts(item, new Date())} btns={buttonsOf(item)} />
          ))}
          {hasNothing && loads.every(({ status }) => status === 'answered') ? <ListEmptyComponent /> : null}
        </ListEm>
      </ScrollView>
      <TrainingStrips />
      <NewDrawer
        variant="wide"
        isOpen={drawVisible}
        drawerTitle="证件更新"
        drawerHeight={windowHeight * 0.9}
        style={styles.drawer}
        closeDrawer={closeDrawer}
      >
        {certificate ? (
          <DrawerForm key={rowData.id} subject={rowData.id}>
            <CertificateUpdate item={rowData} certificate={certificate} />
          </DrawerForm>
        ) : null}
      </NewDrawer>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 12, padding: 12 },
  drawer: { maxHeight: '100%' },
});
