/*
 * Ties the task screen to the store in two steps: the id starts the read of the task, and the
 * task's arrival starts the look-up of its vehicle check. It returns the task with a handle for
 * reading it again.
 */
import { useEffect } from 'react';
import { lostIf } from '@/core/hooks/useLookUp';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useModel } from '@/core/store/hooks';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import { maintenanceTask } from '../model';
import { taskWithId } from '../rules';
import type { MaintainTask } from '../types';

/** Loads the provider's task and learns whether its report needs a vehicle check. Empty until it has arrived. */
export function useOpenTask(carMaintainId: MaintainTask['carMaintainId']) {
  const task = useModel(maintenanceTask, (state) => taskWithId(state.serviceTaskInfo, carMaintainId));

  const isLost = useModel(maintenanceTask, (state) => state.isTaskLost);

  const load = useReadAgain(maintenanceTask.selectById);
  useEffect(() => {
    carCheck.update({ isServiceCheck: false });
    if (carMaintainId !== undefined) void load({ carMaintainId });
    // Runs on leaving and when the id changes, so a report drawer left open doesn't reappear over
    // the next task.
    return () => void maintenanceTask.update({ drawerVisible: false });
  }, [carMaintainId, load]);

  // Waits for both the id and the plate. They are plain values, so a re-read that brings the same
  // two doesn't repeat the look-up.
  useEffect(() => {
    if (task.carMaintainId && task.carId) void carCheck.serveceSelectByOrderAndCheckType();
  }, [task.carMaintainId, task.carId]);

  const reading = lostIf(isLost, () => carMaintainId !== undefined && load({ carMaintainId }));
  return { task, reading };
}
