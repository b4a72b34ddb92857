import { useEffect, useEffectEvent, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { createLatest } from '@/core/async/latestOnly';
import { type LookUpStatus, lostWithout, useLookUps } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import type { RouteParams } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useFormVisit } from '@/core/send/useFormVisit';
import { useModel } from '@/core/store/hooks';
import { isTrailerNumber } from '@/features/tasks/rules';
import { VEHICLE_SCAN } from '../rules';
import type { TaskId } from '../types';
import { checkCarTrailerInventory as model } from './model';

export type CheckParams = RouteParams['CheckCarTrailerInventory'];

export type Vehicle = ReturnType<typeof useVehicle>;

/** Loads the form's task and follows which vehicle the driver stands at: the task's own, or a scanned one. */
export function useVehicle({ idFromRoute, type }: CheckParams = {}) {
  const navigation = useAppNavigation();
  const mounted = useMounted();
  const { formerSends } = useFormVisit();
  const taskPlate = useModel(model, (state) => state.queryInfo.carTrailerId);
  const [beginCheck] = useState(createLatest);
  /** For what a former visit still sends. */
  const [isWaiting, setWaiting] = useState(true);
  const [plate, setPlate] = useState('');
  const [scannedPlate, setScannedPlate] = useState<string>();
  const [asksSpareKey, setAsksSpareKey] = useState(false);
  /** The server has accepted the plate. */
  const [isChecked, setChecked] = useState(false);

  const [plateStatus, setPlateStatus] = useState<LookUpStatus>('answered');
  const taskOf = useLookUps(model.fetchCarTrailerInventoryById);
  const { id: taskId, hasTask } = useModel(model, ({ id, queryInfo }) => ({ id, hasTask: Boolean(queryInfo.id) }));

  async function takePlate(carTrailerId: string) {
    setPlate(carTrailerId);
    setPlateStatus('pending');
    const isCurrent = beginCheck();
    const answer = await model.checkInventoryCarTrailer({ carTrailerId, id: model.getState().id }, isCurrent);
    if (!isCurrent()) return;
    setPlateStatus(answer === 'lost' ? 'lost' : 'answered');
    if (answer === 'lost') return;
    setChecked(Boolean(answer));
    if (!answer) setScannedPlate(undefined);
  }

  function onRecognitionResult(carTrailerId: string | undefined) {
    if (!carTrailerId) return;
    setAsksSpareKey(!isTrailerNumber(carTrailerId));
    setScannedPlate(carTrailerId);
    void takePlate(carTrailerId);
  }

  async function openTask(id: TaskId) {
    await formerSends();
    if (!mounted.current) return;
    if (id) void taskOf({ id }).reload();
    setWaiting(false);
  }

  useMount(() => {
    const held = model.getState();
    const id = idFromRoute || held.id || held.queryInfo.id || '';
    model.update({ id });
    if (type === 'CLAIM') onRecognitionResult(taskPlate);
    void openTask(id);
    return () => {
      // Outdates the check that may be under way.
      beginCheck();
      void model.closeTask();
    };
  });

  const followTask = useEffectEvent((loadedPlate: string) => {
    if (!plate && type !== 'CLAIM') void takePlate(loadedPlate);
  });
  useEffect(() => {
    if (taskPlate) followTask(taskPlate);
  }, [taskPlate]);

  const scan = () =>
    navigation.navigate('ScanPage', {
      ...VEHICLE_SCAN,
      onResult: ({ success, data }) => onRecognitionResult(success ? data : undefined),
    });

  // The task decides which photos and fields are due, and the plate's check which task it is.
  const lookUps = [
    ...(taskId && !hasTask ? [lostWithout(null, taskOf({ id: taskId }))] : []),
    { status: plateStatus, reload: () => takePlate(plate) },
  ];

  /** Another vehicle's plate may bring another task, so until it is checked nobody knows what the form is about. */
  const isMoving = plateStatus !== 'answered' && plate !== taskPlate;
  const isChecking = plateStatus === 'pending';

  return { isWaiting, lookUps, plate, scannedPlate, asksSpareKey, isChecked, isChecking, isMoving, scan };
}
