/*
 * Shows one upkeep task as a read-only form, with buttons that depend on how far the work has
 * come. The task, its proof photos and a failed read all come from `upKeep`, which the list screen
 * fills before pushing this one. Receiving, returning and ending share the same options, so each
 * is followed by a reread of the record and a reload of the list. Photos are added on a separate
 * screen and reach the end request through the model.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { AdvanceTemplateLayout } from '@/components/cards/AdvanceTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { showCancelAlert } from '@/core/alerts';
import { lostIf } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { HARMLESS_TWICE, itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading, useModel } from '@/core/store/hooks';
import { QuickForm, type QuickFormButton } from '@/forms/QuickForm';
import { attendanceWhiteSvg } from '@/icons/cardButtons';
import { finishedFileIds } from '@/media/finishedFileIds';
import { selectId, updateEnd, updateReceive, updateReturn } from '../tasks/api';
import type { MaintainTask, TaskRef } from '../tasks/types';
import { upKeep } from './model';
import { isFinished, isReceived, proofPhotos } from './rules';

/**
 * A missing value becomes an empty text, while a mileage of 0 stays "0" because `??` replaces only
 * null and undefined.
 */
const fieldsOf = (task: MaintainTask) =>
  [
    { label: '车牌号', name: 'carId', value: task.carId },
    { label: '保养状态', name: 'maintainStatus', value: task.maintainStatus?.value },
    { label: '需保养时间', name: 'adviceTime', value: task.adviceTime },
    { label: '超时未领取', name: 'isOvertime', value: task.isOvertime?.value },
    { label: '当前里程', name: 'totalMileage', value: task.totalMileage, extra: '万公里' },
    { label: '需保养里程', name: 'maintainMileage', value: task.maintainMileage, extra: '万公里' },
  ].map(({ value, ...field }) => ({ ...field, initValue: String(value ?? ''), disabled: true }));

export default function UpkeepRecordScreen({ navigation }: ScreenProps<'UpKeepRecord'>) {
  const task = useModel(upKeep, (state) => state.record);
  const lostTask = useModel(upKeep, (state) => state.lostTask);
  // Both the proof button's wording and the body of the end request use this, so what is counted
  // is also what is sent.
  const attachInfo = useModel(upKeep, proofPhotos);
  const isLoading = useLoading(upKeep, 'getCarMaintainMonitorById');

  const options = {
    record: ({ carMaintainId }: TaskRef) => carMaintainId,
    // The list reloads on the side. Only the record's reread is returned, so the caller can wait
    // for that one.
    reread(changed: TaskRef) {
      void upKeep.reloadList();
      return upKeep.rereadTask(changed);
    },
  };
  const [receive, isReceiving] = useSend(updateReceive, { ...options, mark: HARMLESS_TWICE });
  const [handBack, isReturning] = useSend(updateReturn, { ...options, mark: HARMLESS_TWICE });
  // This request carries photos as well as the id, and so has a different mark from the two above.
  const [end, isEnding] = useSend(updateEnd, { ...options, mark: itsFiles(selectId) });

  // The effect only returns a cleanup, so the reset happens when the screen is removed, not when
  // another is pushed on top of it.
  useEffect(() => () => upKeep.resetState('requestParams'), []);

  const push = (name: 'UploadPhotos' | 'ReferencePhoto') => navigation.dispatch(StackActions.push(name));
  // Disabled while the task is being ended, so that the photos cannot be opened for editing as
  // they are sent.
  const proofButton = (verb: string): QuickFormButton => ({
    label: `+${verb}证明材料`,
    type: 'cancel',
    disable: isEnding,
    onPress: () => push('UploadPhotos'),
  });

  // The order of the tests matters: a finished task offers viewing alone, whether or not it also
  // counts as received. Without an id, as before the first read, there are no buttons.
  function buttonsOf({ carMaintainId }: MaintainTask): QuickFormButton[] {
    if (carMaintainId === undefined) return [];
    if (isFinished(task)) return [proofButton('查看')];
    if (isReceived(task)) {
      return [
        proofButton(finishedFileIds(attachInfo.carAttach).length > 0 ? '修改' : '上传'),
        { label: '结束保养任务', loading: isEnding, onPress: () => end({ carMaintainId, attachInfo }) },
      ];
    }
    // Left for a task neither finished nor received. Receiving sends at once, whereas returning
    // asks first.
    return [
      { label: '领取任务', loading: isReceiving, onPress: () => receive({ carMaintainId }) },
      {
        label: '退回任务',
        type: 'gray',
        loading: isReturning,
        onPress: () => showCancelAlert('确定退回任务吗？', () => handBack({ carMaintainId })),
      },
    ];
  }

  // These values also form the form's key: a mileage going from 3 to 4 mounts a new form, while a
  // change in the buttons alone keeps the present one.
  const fields = fieldsOf(task);
  return (
    <AdvanceTemplateLayout
      title="车辆保养"
      loading={isLoading}
      cardTitle={task.maintainStatus?.value}
      cardProOptions={{
        btnList: [{ label: '保养参考标准', icon: attendanceWhiteSvg, onPress: () => push('ReferencePhoto') }],
      }}
    >
      {lostTask ? (
        <LoadAgain lookUps={[lostIf(true, () => upKeep.getCarMaintainMonitorById(lostTask))]} />
      ) : (
        // A form reads its initial values once, so other values need another form.
        <QuickForm key={JSON.stringify(fields)} data={fields} buttons={buttonsOf(task)} buttonLayout="vertical" />
      )}
    </AdvanceTemplateLayout>
  );
}
