/*
 * Shows one maintenance task with its facts, its report and two drawers, for the parts and for the
 * next plan. The route gives only an id; `useOpenTask` loads the task into the store and hands it
 * back, so whatever updates the store redraws the screen. Saved parts go through `storeParts`,
 * which sends them and then patches the held task, while the re-read brings the server's version.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { LoadAgain } from '@/components/LoadAgain';
import { LabelledValue } from '@/components/list/LabelledValue';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, size } from '@/components/theme';
import { isSuccess } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading } from '@/core/store/hooks';
import { updatePartModel } from '../api';
import { maintenanceTask } from '../model';
import { NextPlanDrawer } from '../parts/NextPlanDrawer';
import { PartDetailDrawer } from '../parts/PartDetailDrawer';
import { partsChange } from '../parts/rules';
import { Report } from '../report/Report';
import { offersOf } from '../rules';
import type { MaintainTask, PlannedPart, TaskRef } from '../types';
import { useOpenTask } from './useOpenTask';

/**
 * A missing figure and 0 both give an empty text; 3 gives "3万公里".
 */
const mileage = (tenThousands: number | undefined) => (tenThousands ? `${tenThousands}万公里` : '');

/**
 * The labels double as React keys on the screen, so no two may be alike.
 */
const factsOf = (task: MaintainTask): [label: string, value: ReactNode][] => [
  ['车牌号', task.carId],
  ['保养状态', task.servicerStatus?.value],
  ['车辆子品牌', task.carSubBrand],
  ['所属车队', task.fleetName],
  ['司机', task.driverName],
  ['司机电话', task.driverPhone],
  ['车队长', task.captainName],
  ['车队长电话', task.captainPhone],
  ['需保养时间', task.adviceTime],
  ['超时未领取', task.isOvertime?.value],
  ['当前累计里程', mileage(task.totalMileage)],
  ['需保养里程', mileage(task.maintainMileage)],
];

/**
 * Sends the edited parts and, on success, puts them into the held task. The store is read after
 * the await on purpose: another task may have been opened meanwhile, and the id check keeps these
 * parts out of it. Only `maintainDetailList` is replaced, so other fields, such as the cost, keep
 * their old values until the re-read.
 */
async function storeParts({ carMaintainId, parts }: TaskRef & { parts: PlannedPart[] }) {
  const answer = await updatePartModel(partsChange(carMaintainId, parts));
  const held = maintenanceTask.getState().serviceTaskInfo;
  // They show at once, until the task has been read again.
  if (isSuccess(answer) && held.carMaintainId === carMaintainId)
    maintenanceTask.update({ serviceTaskInfo: { ...held, maintainDetailList: parts } });
  return answer;
}

export default function TaskDetailScreen({ route }: ScreenProps<'MaintenanceTaskDetail'>) {
  const { task, reading } = useOpenTask(route.params.carMaintainId);
  const loading = useLoading(maintenanceTask, 'selectById');
  // One value for both drawers, so they can't be open together.
  const [drawer, setDrawer] = useState<'parts' | 'plan'>();
  const hideDrawer = () => setDrawer(undefined);
  const { carMaintainId } = task;

  // Until the task has arrived there is no id to save under, and `prepare` then gives undefined in
  // place of a request. The re-read goes through `rereadTask`, which does nothing if the store
  // holds another task by then.
  const [saveParts] = useSend(storeParts, {
    prepare: (parts: PlannedPart[]) => (carMaintainId === undefined ? undefined : { carMaintainId, parts }),
    about: carMaintainId,
    isOpen: drawer === 'parts',
    reread: maintenanceTask.rereadTask,
    mark: HARMLESS_TWICE,
    onDone: hideDrawer,
  });

  return (
    <ScreenRoot title="详情" loading={loading}>
      <LoadAgain lookUps={[reading]} />
      <ScrollView>
        <View style={styles.card}>
          {factsOf(task).map(([label, value]) => (
            <LabelledValue key={label} label={label} value={value} style={styles.row} valueStyle={styles.value} />
          ))}
        </View>
        <View style={styles.card}>
          {offersOf(task).report === 'readOnly' ? (
            <LinkRow label="查看提报详情" onPress={() => maintenanceTask.update({ drawerVisible: true })} />
          ) : null}
          <LinkRow label="配件明细" onPress={() => setDrawer('parts')} />
          <LinkRow label="下期计划" onPress={() => setDrawer('plan')} />
        </View>
      </ScrollView>
      {carMaintainId === undefined ? null : <Report task={{ ...task, carMaintainId }} reading={reading} />}
      <PartDetailDrawer visible={drawer === 'parts'} onHide={hideDrawer} task={task} onSave={saveParts} />
      <NextPlanDrawer visible={drawer === 'plan'} onHide={hideDrawer} task={task} />
    </ScreenRoot>
  );
}

/**
 * A full-width row that acts as a link. The label is also its accessible name.
 */
function LinkRow({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <TouchableOpacityEm aria-label={label} onPress={onPress} style={styles.row}>
      <Text style={styles.link}>{label}</Text>
      <Glyph name="right" size={14} color={color.theme} />
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 12, marginTop: 8, paddingHorizontal: 16 },
  row: { minHeight: 42, flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { textAlign: 'right' },
  link: { flex: 1, fontSize: size.minor, color: color.theme },
});
