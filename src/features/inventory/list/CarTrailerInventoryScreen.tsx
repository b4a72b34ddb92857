/*
 * Lists the vehicle inventory tasks and lets the driver claim another by scanning a plate. The
 * list and the check form have separate models, so a task is handed over by writing to the check
 * model and then navigating: a task opened from the list passes only its id, a claimed one its
 * whole record. The drawers follow flags in the check model, and coming back to the screen
 * refreshes the list.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { createLatest } from '@/core/async/latestOnly';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { ScreenProps } from '@/core/navigation/types';
import type { ScanPageResult } from '@/core/scanPage';
import { useLoading, useModel } from '@/core/store/hooks';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { CheckCarTrailerInventory } from '../check/CheckCarTrailerInventory';
import { checkCarTrailerInventory as check } from '../check/model';
import { asClaimed } from '../check/rules';
import { ChangeCarId } from '../plate/ChangeCarId';
import { type TaskActions, VEHICLE_SCAN } from '../rules';
import { TransferDrawer } from '../transfer/TransferDrawer';
import type { TaskId } from '../types';
import { carTrailerInventory } from './model';
import { TaskList } from './TaskList';
import { useTaskList } from './useTaskList';
import { VehicleCard } from './VehicleCard';

export default function CarTrailerInventoryScreen({ navigation, route }: ScreenProps<'CarTrailerInventory'>) {
  const drawers = useModel(check, (state) => ({ check: state.drawVisible, plate: state.changeCarIdDrawerVisible }));
  const checkLoading = useLoading(check, 'fetchCarTrailerInventoryById', 'checkInventoryCarTrailer');

  // The id is stored before navigating because the form reads it from the model as it mounts.
  function openTask(id: TaskId = '') {
    check.update({ id });
    navigation.navigate('CheckCarTrailerInventory');
  }

  const list = useTaskList(carTrailerInventory, {
    linkedId: route.params?.id,
    openTask,
    // Empties the record as well as closing the drawer, so that the dropped task's data does not
    // stay in the check model.
    dropTask: () => check.update({ queryInfo: {}, drawVisible: false }),
  });

  // The first visit is loaded by the list itself.
  useOnReturn(() => list.refresh());

  // `createLatest` is passed as an initialiser, so one counter lasts as long as the screen. A new
  // one in each render could not outdate an earlier claim.
  const [beginClaim] = useState(createLatest);
  // Not `useSend`, which leads on only in view: the scanner may still be closing when the answer comes.
  const [claim] = useSingleFlight(
    async (scan: ScanPageResult) => {
      if (!scan.success) return;
      const isCurrent = beginClaim();
      // The claim is made on the server before the checks below, which decide only whether the
      // form opens.
      const task = await carTrailerInventory.updateActiveScanInventory({ carTrailerId: scan.data });
      // On a slow phone the answer can arrive before the closing scanner has handed the focus back.
      const top = navigation.getState().routes.findLast(({ name }) => name !== 'ScanPage');
      // Nothing opens without a task, after a newer claim, or when another screen lies on top.
      // With the list below ScanPage, `findLast` passes over the scanner and finds the list;
      // comparing keys tells this screen from another of the same name.
      if (!task || !isCurrent() || top?.key !== route.key) return;
      // Has to precede the navigation: for a claim the form takes its plate from this record on
      // mounting.
      check.update({ queryInfo: asClaimed(task), id: task.id ?? '' });
      navigation.navigate('CheckCarTrailerInventory', { type: 'CLAIM' });
    },
    (scan) => scan.success && scan.data,
  );

  const actions: TaskActions = { open: ({ id }) => openTask(id), transfer: list.transfer };

  return (
    <ScreenRoot title="车辆盘点">
      <TaskList list={list} renderCard={(task) => <VehicleCard task={task} actions={actions} />} />
      <QelButton
        freezeTime={1}
        style={styles.claim}
        onPress={() => navigation.navigate('ScanPage', { ...VEHICLE_SCAN, onResult: claim })}
      >
        认领盘点任务
      </QelButton>
      <TransferDrawer />
      <NewDrawer
        isOpen={drawers.plate}
        drawerHeight="95%"
        closeDrawer={() => check.update({ changeCarIdDrawerVisible: false })}
      >
        <ChangeCarId />
      </NewDrawer>
      <NewDrawer
        isOpen={drawers.check}
        drawerHeight="95%"
        loading={checkLoading}
        closeDrawer={() => check.update({ drawVisible: false })}
      >
        <CheckCarTrailerInventory />
      </NewDrawer>
    </ScreenRoot>
  );
}

/**
 * The side margins hold the claim button off the edges of the screen.
 */
const styles = StyleSheet.create({ claim: { marginHorizontal: 16, marginVertical: 12, borderRadius: 4 } });
