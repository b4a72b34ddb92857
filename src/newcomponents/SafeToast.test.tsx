/*
 * Drives the toast queue on fake timers: first the turns, then what `hide` does to waiting
 * messages.
 */
import { act, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '@/components/kit/overlay';
import { SafeToast } from './SafeToast';

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('toasts take turns, and a hidden one does not cut the next short', () => {
  jest.useFakeTimers();
  render(<OverlayHost />);
  act(() => {
    SafeToast.info('');
    SafeToast.success('一');
    SafeToast.error('二', 1000);
    SafeToast.info('三');
  });
  // The empty message took no turn, so the first toast ends at 3000 ms.
  wait(2999);
  expect(screen.queryByText('二')).toBeNull();
  wait(1);
  expect(screen.getByText('二')).toBeOnTheScreen();
  expect(screen.queryByText('一')).toBeNull();

  act(() => {
    SafeToast.hide();
    SafeToast.warning('四');
  });
  // The hidden toast had a timer of 1000 ms; left running, it would take this one away early.
  wait(2999);
  expect(screen.getByText('四')).toBeOnTheScreen();
  wait(1);
  expect(screen.toJSON()).toBeNull();
});
