import { Alert, AppState, type AppStateStatus } from 'react-native';
import { alert, endAlerts } from './alert';

const systemAlert = jest.spyOn(Alert, 'alert');
const [[, listener] = []] = jest.mocked(AppState.addEventListener).mock.calls;

function moveApp(state: AppStateStatus) {
  AppState.currentState = state;
  listener?.(state);
}

const titles = () => systemAlert.mock.calls.map(([title]) => title);
const answer = () => systemAlert.mock.lastCall?.[2]?.[0]?.onPress?.();

test('alerts that fall due in the background show on the return, one after the other, and are answered', () => {
  const onPress = jest.fn(() => alert({ title: '正在扫码', buttons: [{ text: '确定' }] }));
  moveApp('background');
  alert({ title: '二维码已过期', buttons: [{ text: '确定', onPress }] });
  alert({ title: '请开始加注', buttons: [{ text: '确定', onPress }] });
  expect(titles()).toEqual([]);

  moveApp('active');
  expect(titles()).toEqual(['二维码已过期']);
  answer();
  // The answer has led to an alert of its own, which goes first.
  expect(titles()).toEqual(['二维码已过期', '正在扫码']);
  answer();
  answer();
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(titles()).toEqual(['二维码已过期', '正在扫码', '请开始加注', '正在扫码']);
  moveApp('active');
  expect(systemAlert).toHaveBeenCalledTimes(4);
});

test('at the end of a sign-in another alert takes the place of the one that shows, and none that waits follows', () => {
  const onDismiss = jest.fn();
  alert({ title: '工资已发放', buttons: [{ text: '查看' }] });
  moveApp('background');
  alert({ title: '确定提交吗？', buttons: [{ text: '确定' }], onDismiss });
  endAlerts('登录已结束');
  expect(onDismiss).toHaveBeenCalledTimes(1);
  moveApp('active');
  answer();
  endAlerts('登录已结束');
  expect(titles()).toEqual(['工资已发放', '登录已结束']);
});
