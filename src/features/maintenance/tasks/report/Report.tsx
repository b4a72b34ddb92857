/*
 * Shows the buttons that the task's state offers and, in a drawer, the report form. `offersOf`
 * turns the state into actions and a report mode, and `perform` maps each action to a send or to
 * opening the drawer. The drawer's own buttons read the form through a shared ref, build the body
 * in `prepare` and pass it to `taskSaves` or `reportTask`. A submission made outside a service
 * check is parked in `maintenanceTask` instead, and the user moves on to the vehicle check.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { type DrawerButton, NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { askToConfirm, showCancelAlert } from '@/core/alerts';
import { type Awaiting, requireAnswers } from '@/core/hooks/useLookUp';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { forgetPending, pendingSend } from '@/core/send/pendingSends';
import { UploadBoundary } from '@/core/send/UploadBoundary';
import { UploadScope } from '@/core/send/UploadScope';
import { UNKNOWN, useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { updateReceive, updateReturn } from '../api';
import { maintenanceTask } from '../model';
import { asEntered, offersOf } from '../rules';
import { reportTask, taskSaves } from '../sending';
import type { TaskRef } from '../types';
import { ReportForm } from './ReportForm';
import { type LoadedTask, type ReportValues, saveBody, submissionBody } from './rules';

const closeDrawer = () => maintenanceTask.update({ drawerVisible: false });

/** The task's action bar and its report drawer. */
export function Report({ task, reading }: { task: LoadedTask; reading: Awaiting }) {
  const navigation = useAppNavigation();
  // `ReportForm` attaches this to its `QuickForm`. While no form is mounted it is null, so the
  // `prepare` functions below get no values and return undefined in place of a body.
  const form = useRef<QuickFormHandle<ReportValues>>(null);
  const isOpen = useModel(maintenanceTask, (state) => state.drawerVisible);
  // A photo that is still being uploaded as the drawer closes reaches the task all the same.
  const [uploads] = useState(() => new UploadScope());
  // A task in STAY_RECEIVED has two actions and no report; one in FLEET_CHECKING has no actions
  // and a read-only report.
  const { actions, report } = offersOf(task);
  const { carMaintainId } = task;

  const { rereadTask: reread } = maintenanceTask;
  // Returning and receiving send nothing but the task's id, from which `record` tells which task
  // is meant.
  const onTask = { record: (ref: TaskRef) => ref.carMaintainId, reread, mark: HARMLESS_TWICE };
  const [receive] = useSend(updateReceive, onTask);
  const [handBack] = useSend(updateReturn, onTask);
  // The keys must cover every `does` of a `TaskAction`. The two sends ask for confirmation first,
  // and the drawer opens only if `requireAnswers` lets it.
  const perform = {
    return: () => showCancelAlert('确定退回任务', () => handBack({ carMaintainId })),
    receive: () => showCancelAlert('确定领取保养任务', () => receive({ carMaintainId })),
    openReport: () => requireAnswers(reading) && maintenanceTask.update({ drawerVisible: true }),
  };

  const onReport = { about: carMaintainId, isOpen, reread, onDone: closeDrawer };
  const [save] = useSend(taskSaves.save, {
    ...onReport,
    mark: HARMLESS_TWICE,
    // A draft goes out as `saveBody`, without the costs, mileages and part list that a submission
    // adds.
    async prepare() {
      const values = await form.current?.getValues();
      return values && saveBody(task, values);
    },
  });

  const [submit] = useSend(reportTask, {
    ...onReport,
    async prepare() {
      const values = await form.current?.getValues();
      if (!values) return undefined;
      const report = submissionBody(task, values);
      // Read at the press rather than at rendering, so the check's present state decides. When
      // set, the report itself is the body to send.
      if (carCheck.getState().isServiceCheck) return report;
      // It goes out with the check, which asks nothing.
      const former = pendingSend({ senders: [reportTask], about: carMaintainId });
      // The question comes up only if an earlier report of this task is still pending. Declining
      // leaves that one, the parked report and the screen as they were, so the steps below must
      // stay after it.
      if (former && !(await askToConfirm(UNKNOWN))) return undefined;
      forgetPending(former);
      // Stored before navigating, so that the report is already in the model when the next screen
      // first renders.
      maintenanceTask.update({ presentInfo: report });
      navigation.navigate('CarCheck', { checkType: 'SERVICE_PROVIDER_CHECK' });
    },
  });

  // The bar's "保存" and "提报" only open the drawer; these two do the sending.
  const drawerButtons: DrawerButton[] = [
    { title: '保存', type: 'cancel', onPress: save },
    { title: '提报', onPress: submit },
  ];

  // Titles double as React keys, so they must differ within one state's actions. The drawer needs
  // a report mode as well as `drawerVisible`: a flag left true shows nothing once the state offers
  // no report.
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
        keepsContent={uploads.isBusy}
        btns={report === 'editable' ? drawerButtons : []}
      >
        <UploadBoundary scope={uploads}>
          <ReportForm
            form={form}
            // An opening after a lost save must not start from what the server has, and save that over his photos.
            task={{ ...asEntered(task, taskSaves.unsaved(carMaintainId)), carMaintainId }}
            disabled={report !== 'editable'}
          />
        </UploadBoundary>
      </NewDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12, padding: 12 },
  button: { flex: 1 },
});
