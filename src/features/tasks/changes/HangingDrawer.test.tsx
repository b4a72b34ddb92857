/*
 * Renders the drawer against the real store, with the order API mocked, and fires two QR results
 * in a row. After each one the form has to show its number, and after the press on 确定 the second
 * number has to be in the request.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { insertAndUpdateOrderChangeByQrCode } from '@/core/api/orderModify';
import { store } from '@/core/store/store';
import { ChassisNumRecognition } from '@/forms/widgets/plate/ChassisNumRecognition';
import { mineTask } from '../model';
import { HangingDrawer } from './HangingDrawer';

jest.mock('@/core/api/orderModify');
jest.mock('@/core/navigation/useAppNavigation');
jest.useFakeTimers();

test('the second of two scans is both shown and sent', async () => {
  mineTask.update({
    costInfo: { id: 'YS1' },
    curItem: { trailerNoField: { field: 'ORDER_TRAILER_SECOND', value: '第二车挂号' } },
  });
  render(
    <Provider store={store}>
      <HangingDrawer />
    </Provider>,
  );
  for (const carChangeAfter of ['甲挂', '乙挂']) {
    fireEvent(screen.UNSAFE_getByType(ChassisNumRecognition), 'recognitionResult', { success: true, carChangeAfter });
    expect(screen.getByText(carChangeAfter)).toBeOnTheScreen();
  }
  act(() => jest.advanceTimersByTime(2500));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '确定' })));
  // The station put into the store has no `trailerNoValue`, so `changeBefore` comes from the
  // drawer's own `?? ''` fallback.
  expect(insertAndUpdateOrderChangeByQrCode).toHaveBeenCalledWith({
    orderId: 'YS1',
    changeBefore: '',
    changeAfter: '乙挂',
    modifyColumn: 'ORDER_TRAILER_SECOND',
  });
});
