/*
 * Checks, through a spy on React Native's `Alert.alert`, how a message is divided between title
 * and body and how a dismissed question is answered.
 */
import { Alert } from 'react-native';
import { askToConfirm, showAlert } from './alerts';

const alert = jest.spyOn(Alert, 'alert');

const LONG = '该车辆已有进行中的任务，请先完成上一段任务的到达打卡后再重新操作';

test.each([
  ['请先打卡', ['请先打卡', '']],
  [LONG, ['提示', LONG]],
])('"%s" is shown whole', (message, titleAndBody) => {
  showAlert(message);
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual(titleAndBody);
});

test('a question that a newer alert replaces counts as declined', async () => {
  const answer = askToConfirm('确定提交吗');
  // The fourth argument holds the options; calling `onDismiss` imitates a dialog closed without a
  // button.
  alert.mock.lastCall?.[3]?.onDismiss?.();
  expect(await answer).toBe(false);
});
