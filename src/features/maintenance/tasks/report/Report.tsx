import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { type DrawerButton, NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { showCancelAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { maintenanceTask } from '../model';
import { offersOf } from '../rules';
import { ReportForm } from './ReportForm';
import { type LoadedTask, type ReportValues, saveBody, submissionBody } from './rules';

/** The task's action bar and its report drawer. */
export function Report({ task }: { task: LoadedTask }) {
  const navigation = useAppNavigation();
  const form = useRef<QuickFormHandle<ReportValues>>(null);
  const isOpen = useModel(maintenanceTask, (state) => state.drawerVisible);
  const { actions, report } = offersOf(task);
  const { carMaintainId } = task;

  const perform = {
    return: () => showCancelAlert('确定退回任务', () => maintenanceTask.updateReturn({ carMaintainId })),
    receive: () => showCancelAlert('确定领取保养任务', () => maintenanceTask.updateReceive({ carMaintainId })),
    openReport: () => maintenanceTask.update({ drawerVisible: true }),
  };

  const [send] = useSingleFlight(
    async (purpose: 'save' | 'submit') => {
      const values = await form.current?.getValues();
      if (!values) return;
      if (purpose === 'save') {
        await maintenanceTask.updateEnd(saveBody(task, values));
      } else if (carCheck.getState().isServiceCheck) {
        await maintenanceTask.updateEndPresent(submissionBody(task, values));
      } else {
        maintenanceTask.update({ presentInfo: submissionBody(task, values) });
        navigation.navigate('CarCheck', { checkType: 'SERVICE_PROVIDER_CHECK' });
      }
    },
    (purpose) => [purpose, carMaintainId],
  );

  const drawerButtons: DrawerButton[] = [
    { title: '保存', type: 'cancel', onPress: () => send('save') },
    { title: '提报', onPress: () => send('submit') },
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
        closeDrawer={() => maintenanceTask.update({ drawerVisible: false })}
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
