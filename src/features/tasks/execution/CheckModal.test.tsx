/*
 * Presses the buttons of the vehicle check reminder and expects the dialog to vanish and
 * navigation to receive exactly the listed calls. Checking now leads to the dispatch check, or to
 * the receive check once the dispatch check is done.
 */
import { screen } from '@testing-library/react-native';
import { navigate } from '@/core/navigation/root';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import { press, show } from '@/testing/uploadRig';
import { mineTask } from '../model';
import { CheckModal } from './CheckModal';

jest.mock('@/core/navigation/root');
jest.useFakeTimers();

const opened = (checkType: string, title: string) => [
  ['CarCheck', { checkType, title, orderId: 'YS1', normalProcess: false }],
];

test.each([
  ['立即检查', false, opened('DISPATCH_CAR_CHECK', '出车检查')],
  ['立即检查', true, opened('RECEIVE_CAR_CHECK', '收车检查')],
  ['稍后检查', false, []],
  ['关闭', false, []],
])('%s ends the reminder (dispatch check done: %s)', async (button, isDispatchCarCheck, routes) => {
  mineTask.update({ costInfo: { id: 'YS1' } });
  carCheck.setOrderChecks({ orderId: 'YS1', isDispatchCarCheck });
  carCheck.update({ checkModalVisible: true });
  show(<CheckModal />);
  await press(button);
  expect(screen.queryByText('车辆检查')).toBeNull();
  // Whole call lists are compared, so the empty ones prove that postponing or closing goes
  // nowhere.
  expect(jest.mocked(navigate).mock.calls).toEqual(routes);
});
