/*
 * Shows a reminder for as long as the flag in the vehicle check store is set, and leads to the
 * next check on confirmation. All ways out clear that flag, and confirming clears it before
 * navigating.
 */
import { StyleSheet } from 'react-native';
import { ModalBox } from '@/components/ModalBox';
import { Text } from '@/components/Text';
import { useModel } from '@/core/store/hooks';
import { carCheck, useOrderChecks } from '@/features/inspections/vehicleCheck/model';
import { mineTask } from '../model';
import { nextCheckType, openCarCheck } from './openCarCheck';

const close = () => carCheck.update({ checkModalVisible: false });

/** Reminds the driver of the open order's next vehicle check. */
export function CheckModal() {
  const visible = useModel(carCheck, (state) => state.checkModalVisible);
  const { isDispatchCarCheck } = useOrderChecks();

  // The order is read from the store at the moment of the press, so the reminder need not
  // subscribe to the task store.
  function checkNow() {
    close();
    openCarCheck(mineTask.getState().costInfo, { checkType: nextCheckType(isDispatchCarCheck) });
  }

  return (
    <ModalBox
      useView
      visible={visible}
      title="车辆检查"
      titleIcon="information-o"
      cancenText="稍后检查"
      okText="立即检查"
      onCancel={close}
      onDismiss={close}
      onOk={checkNow}
    >
      <Text style={styles.text}>为了自己的安全 请做好车辆检查</Text>
    </ModalBox>
  );
}

const styles = StyleSheet.create({ text: { padding: 16, textAlign: 'center', fontSize: 30 } });
