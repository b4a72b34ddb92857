/*
 * Runs the confirmation dialog against the real store with the request and the alert mocked. Each
 * case waits out the countdown on fake timers, presses the button and counts the alerts and
 * requests that follow.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/core/store/store';
import { alert } from '@/platform/alert';
import { updateDriverConfirmStatus } from '../api';
import { mineTask } from '../model';
import type { Order } from '../types';
import { ConfirmModal } from './ConfirmModal';

jest.mock('../api');
jest.mock('@/platform/alert');
jest.mock('@/core/navigation/useAppNavigation');
jest.useFakeTimers();
beforeEach(jest.clearAllMocks);

const withoutTrailer: Order = {
  id: 'YS1',
  carTypeLength: 17.5,
  orderType: { key: 41903, name: 'IN_BUSINESS', value: '' },
};

// With `existsWait` at 1 the button stays disabled after the countdown, so its press causes
// neither an alert nor a request.
test.each([
  ['a missing trailer is pointed out', withoutTrailer, undefined, { alerts: 1, requests: 0 }],
  ['a trailer that awaits its audit will do', withoutTrailer, '沪K8216挂', { alerts: 0, requests: 1 }],
  ['a waiting change blocks it', { id: 'YS1', existsWait: 1 }, undefined, { alerts: 0, requests: 0 }],
])('the order can be confirmed after four seconds: %s', async (_, costInfo, modifyTrailer, { alerts, requests }) => {
  mineTask.update({ costInfo, modifyDriverInfo: { modifyTrailer }, confirmModalVisible: true });
  render(
    <Provider store={store}>
      <ConfirmModal />
    </Provider>,
  );
  // The wait lasts four seconds but the label stops at 3, which is why 3 is expected twice.
  for (const count of [3, 3, 2, 1]) {
    expect(screen.getByRole('button', { name: `确认无误${count}s` })).toBeDisabled();
    act(() => jest.advanceTimersByTime(1000));
  }
  // The asynchronous `act` lets promises started by the press settle before the calls are counted.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '确认无误' })));
  expect(alert).toHaveBeenCalledTimes(alerts);
  expect(updateDriverConfirmStatus).toHaveBeenCalledTimes(requests);
});
