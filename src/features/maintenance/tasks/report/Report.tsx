import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { type DrawerButton, NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { showCancelAlert } from '@/core/alerts';
import { byBody } from '@/core/async/singleFlight';
import { type Awaiting, requireAnswers } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSameData } from '@/core/isSameData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { maintenanceTask } from '../model';
import { offersOf } from '../rules';
import type { TaskSave } from '../types';
import { ReportForm } from './ReportForm';
import { type LoadedTask, type ReportValues, saveBody, submissionBody } from './rules';

const closeDrawer = () => maintenanceTask.update({ drawerVisible: false });

/** The task's action bar and its report drawer. */
export function Report({ task, reading }: { task: LoadedTask; reading: Awaiting }) {
  const navigation = useAppNavigation();
  const form = useRef<QuickFormHandle<ReportValues>>(null);
  const isOpen = useModel(maintenanceTask, (state) => state.drawerVisible);
  const { actions, report } = offersOf(task);
  const { carMaintainId } = task;

  const perform = {
    return: () => showCancelAlert('确定退回任务', () => maintenanceTask.updateReturn({ carMaintainId })),
    receive: () => showCancelAlert('确定领取保养任务', () => maintenanceTask.updateReceive({ carMaintainId })),
    openReport: () => requireAnswers(reading) && maintenanceTask.update({ drawerVisible: true }),
  };

  const [store] = useSingleFlight(async (body: TaskSave) => {
    if (!(await maintenanceTask.updateEnd(body))) return;
    // The drawer stays in use during the wait, and closing it would drop what has been entered since.
    const values = await form.current?.getValuesWithoutTrigger();
    if (values && isSameData(saveBody(task, values), body) && !form.current?.refusesForUploads()) closeDrawer();
  }, byBody);

  async function save() {
    const values = await form.current?.getValues();
    if (values) await store(saveBody(task, values));
  }

  const [submit] = useSingleFlight(
    async () => {
      const values = await form.current?.getValues();
      if (!values) return;
      if (carCheck.getState().isServiceCheck) {
        await maintenanceTask.updateEndPresent(submissionBody(task, values));
      } else {
        maintenanceTask.update({ presentInfo: submissionBody(task, values) });
        navigation.navigate('CarCheck', { checkType: 'SERVICE_PROVIDER_CHECK' });
      }
    },
    () => carMaintainId,
  );

  const drawerButtons: DrawerButton[] = [
    { title: '保存', type: 'cancel', onPress: save },
    { title: '提报', onPress: submit },
  ];

  return (
    <>
      {actions.length > 0 ? (
        <View style={styles.bar}>
          {actions.map(({ title, does }, position) => (
            <QelButton
              key={title}
              type={position === 0 ? 'cancel' : 'primary'}
              style={styles.button}
              onPress={perform[does]}
            >
              {title}
            </QelButton>
          ))}
        </View>
      ) : null}
      <NewDrawer
        isOpen={isOpen && report !== undefined}
        drawerHeight={windowHeight * 0.9}
        closeDrawer={closeDrawer}
        btns={report === 'editable' ? drawerButtons : []}
      >
        <ReportForm form={form} task={task} disabled={report !== 'editable'} />
      </NewDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12, padding: 12 },
  button: { flex: 1 },
});
