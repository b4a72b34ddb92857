/*
 * Shows the main facts of one maintenance task to a driver. The route brings only the id; an
 * effect loads the task into the maintenanceTask model, and the screen draws what the model holds
 * for that id. When the model marks the task as lost, the same load is offered for another try.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { lostIf } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useLoading, useModel } from '@/core/store/hooks';
import { maintenanceTask } from '../tasks/model';
import { taskWithId } from '../tasks/rules';

/**
 * Label and field of each block, in display order. The const assertion keeps the field names as
 * literal types, so task[field] is checked against the keys of the task.
 */
const FACTS = [
  ['车牌号', 'carId'],
  ['服务商', 'servicerName'],
  ['负责人', 'managerName'],
  ['负责人电话', 'managerPhoneNo'],
  ['保养时间', 'adviceTime'],
] as const;

export default function DriverMaintenanceDetailScreen({ route }: ScreenProps<'DriverMaintenanceDetail'>) {
  const { carMaintainId } = route.params;
  const task = useModel(maintenanceTask, (state) => taskWithId(state.dirverTaskInfo, carMaintainId));
  const loading = useLoading(maintenanceTask, 'driverSelectId');

  const isLost = useModel(maintenanceTask, (state) => state.isTaskLost);

  const load = useReadAgain(async () => {
    // Without an id no request goes out. The effect below runs again when the id changes, so the
    // screen can be reused for another task.
    if (carMaintainId !== undefined) await maintenanceTask.driverSelectId({ carMaintainId });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the id is what is loaded
  useEffect(() => void load(), [carMaintainId, load]);

  return (
    <ScreenRoot pageType="modal" loading={loading}>
      <LoadAgain lookUps={[lostIf(isLost, load)]} />
      <ScrollView contentContainerStyle={styles.column}>
        {FACTS.map(([label, field]) => (
          <View key={field} style={styles.block}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{task[field]}</Text>
          </View>
        ))}
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  column: { paddingTop: 24 },
  block: { marginHorizontal: 24, marginBottom: 32, gap: 12 },
  label: { fontSize: size.minor, color: color.font.textTips },
  value: { fontSize: size.H3, fontWeight: size.midWeight, color: color.font.textMain },
});
