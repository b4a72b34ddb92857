import { act, render, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { ToastHost } from './ToastHost';
import { toast } from './toast';

jest.useFakeTimers();

test('a message covers a loading toast for its seconds, in the newest window only', () => {
  const windows = (modal: boolean) => (
    <>
      <ToastHost />
      <View testID="modal">{modal ? <ToastHost /> : null}</View>
    </>
  );
  render(windows(true));
  let hide = () => {};
  act(() => {
    hide = toast.loading('上传中');
    toast.error('失败', 3);
  });
  act(() => jest.advanceTimersByTime(2999));
  expect(screen.getAllByText('失败')).toHaveLength(1);
  expect(within(screen.getByTestId('modal')).getByText('失败')).toBeTruthy();

  screen.rerender(windows(false));
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByText('上传中')).toBeTruthy();
  act(hide);
  expect(screen.queryByTestId('toast')).toBeNull();
});

test('a failed call is told of only when the word on a success has had its time', () => {
  render(<ToastHost />);
  act(() => {
    toast.success('操作成功');
    toast.failedCall('info', '操作被拒绝', 2);
    jest.advanceTimersByTime(1999);
  });
  expect(screen.getByText('操作成功')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByText('操作被拒绝')).toBeTruthy();
  act(() => {
    toast.success('操作成功');
    toast.failedCall('info', '操作被拒绝', 2);
    toast.error('提交失败');
  });
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByTestId('toast')).toBeNull();
});
