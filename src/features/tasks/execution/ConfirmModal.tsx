/*
 * Holds back the confirmation of an order until the driver has had time to read it. The flag in
 * the task store mounts the dialog, a local countdown then unlocks the button, and a last trailer
 * check decides whether the request goes out. Success and the other ways out clear the flag, which
 * unmounts the dialog and drops the countdown.
 */
import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { ModalBox } from '@/components/ModalBox';
import { Text } from '@/components/Text';
import { themeVars } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import { useInterval } from '@/core/hooks/useInterval';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { updateDriverConfirmStatus } from '../api';
import { mineTask } from '../model';
import { isInternalOrder, scheduleOf } from '../rules';

/**
 * Matched exactly, so a length such as 13.5, or a missing one counted as 0, asks for no trailer.
 */
const SEMITRAILER_LENGTHS = [13.7, 17.5];
const READING_SECONDS = 4;
/**
 * Caps the number on the button: with 4 seconds left it reads 3, as it does with 3 left.
 */
const HIGHEST_COUNT = 3;

/**
 * Puts a requested change behind the current value: 甲 with 乙 pending reads "甲-> 乙", and a missing
 * current value leaves "-> 乙".
 */
const withPending = (current: string | null | undefined, pending: string | null | undefined) =>
  `${current ?? ''}${pending ? `-> ${pending}` : ''}`;

/** Has the driver read and confirm the open order's crew and vehicles. */
export function ConfirmModal() {
  const { confirmModalVisible, costInfo } = useModel(mineTask, (state) => state);
  // The key remounts the dialog when another order takes its place, so that its countdown starts
  // afresh instead of continuing the previous one.
  return confirmModalVisible ? <Confirmation key={costInfo.id} /> : null;
}

function Confirmation() {
  const navigation = useAppNavigation();
  const order = useModel(mineTask, (state) => state.costInfo);
  const pending = useModel(mineTask, (state) => state.modifyDriverInfo);
  // Counts 4, 3, 2, 1, 0 and is held at 0. From there the interval gets null for its delay and the
  // button is no longer held back by the countdown.
  const [secondsLeft, tick] = useReducer((seconds: number) => Math.max(0, seconds - 1), READING_SECONDS);
  useInterval(tick, secondsLeft > 0 ? 1000 : null);

  // Returns the request's argument, or nothing after the alert, in which case no request is sent.
  // A pending trailer counts as well as a recorded one, so the driver need not wait for its audit.
  function prepare() {
    const needsTrailer = isInternalOrder(order) && SEMITRAILER_LENGTHS.includes(order.carTypeLength ?? 0);
    if (!needsTrailer || order.trailerNo || pending.modifyTrailer) return { orderId: order.id };
    showAlert('当前没有挂车，请修改挂车之后才能确认');
  }

  const [confirm] = useSend(updateDriverConfirmStatus, {
    prepare,
    about: order.id,
    mark: HARMLESS_TWICE,
    onDone: () => mineTask.update({ confirmModalVisible: false }),
  });

  // Clears the flag before moving on, so the dialog does not stay up over the screen that `next`
  // leads to.
  const closeAnd = (next: () => void) => () => {
    mineTask.update({ confirmModalVisible: false });
    next();
  };

  return (
    <ModalBox
      useView
      visible
      title="请仔细阅读并确认以下信息"
      titleIcon="information-o"
      contentStyle={styles.content}
      confirmText="集中加油"
      onConfirm={closeAnd(() => navigation.push('QrCode', { pushPageNameSource: 'QrCode' }))}
      cancenText="修改"
      onCancel={closeAnd(() => navigation.push('ChangeDriverInfo', { headerJump: false }))}
      okText={secondsLeft > 0 ? `确认无误${Math.min(secondsLeft, HIGHEST_COUNT)}s` : '确认无误'}
      okBtnProps={{ disabled: secondsLeft > 0 || (order.existsWait ?? 0) >= 1 }}
      onOk={confirm}
      onDismiss={closeAnd(() => navigation.goBack())}
    >
      <Text>{order.id}</Text>
      <Text>{scheduleOf(order)}</Text>
      <Text>{order.carId}</Text>
      <Text>主驾：{withPending(order.driverFirstName, pending.modifyDriverFirst)}</Text>
      <Text>副驾：{withPending(order.driverSecondName, pending.modifyDriverSecond)}</Text>
      <Text>车挂：{withPending(order.trailerNo, pending.modifyTrailer)}</Text>
      <Text style={styles.reminder}>修改信息后，请及时联系调度审核!</Text>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 6, alignItems: 'center' },
  reminder: { color: themeVars.red },
});
