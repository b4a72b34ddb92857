/*
 * Checks on fake timers which host draws a toast, which of several messages is seen, and for how
 * long. Messages are sent through `toast` from outside the hosts, as any code may do.
 */
import { act, render, renderHook, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { useSend } from '@/core/send/useSend';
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
  // Two hosts are mounted, yet the text is found once, inside the modal, whose host mounted later.
  expect(screen.getAllByText('失败')).toHaveLength(1);
  expect(within(screen.getByTestId('modal')).getByText('失败')).toBeTruthy();

  screen.rerender(windows(false));
  // This completes the 3 seconds. The loading toast was only covered and returns, now drawn by the
  // root's host, since the modal's is gone.
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByText('上传中')).toBeTruthy();
  act(hide);
  expect(screen.queryByTestId('toast')).toBeNull();
});

test.each([
  ['success', 'info'],
  ['info', 'warning'],
] as const)('a word of kind %s keeps its time before that on a failed call of kind %s', (kind, failure) => {
  render(<ToastHost />);
  act(() => {
    toast[kind]('已处理');
    toast.failedCall(failure, '网络请求失败', 2);
    // The failed call came second but has to wait: the first word still stands at 1999 ms and
    // gives way at 2000.
    jest.advanceTimersByTime(1999);
  });
  expect(screen.getByText('已处理')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.getByText('网络请求失败')).toBeTruthy();
  act(() => {
    toast[kind]('已处理');
    toast.failedCall(failure, '网络请求失败', 2);
    // An error does not queue behind the word, and it discards the failed call that waits: after
    // 2000 ms no toast is left.
    toast.error('提交失败');
    jest.advanceTimersByTime(2000);
  });
  expect(screen.queryByTestId('toast')).toBeNull();
});

test('the refusal of a later press waits for no former word', async () => {
  const refuse = async () => {
    toast.failedCall('info', '已有通行证', 2);
    return { code: 0 };
  };
  const { result } = renderHook(() => useSend(refuse));
  render(<ToastHost />);
  act(() => toast.success('已处理'));
  // No time passes between the two messages, so the refusal sent through `useSend` must have
  // replaced the word at once.
  await act(async () => void (await result.current[0]({})));
  expect(screen.getByText('已有通行证')).toBeTruthy();
});
