/*
 * Drives the period field through its labels: it replaces the start, clears the pair, then checks
 * that the end cannot be opened without a start.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DatePicker } from '@/components/kit/DatePicker';
import { PeriodDatetimepicker } from './PeriodDatetimepicker';

function open(name: string) {
  fireEvent.press(screen.getByLabelText(name));
  // The slot's press goes through `useDebounced`, so the fake clock moves on before the picker is
  // looked up.
  act(() => jest.advanceTimersByTime(300));
  return screen.UNSAFE_queryByType(DatePicker);
}

it('picks one end and leaves the other as it was given; the end needs a start', () => {
  jest.useFakeTimers();
  const onChange = jest.fn();
  // Months count from 0, so this is 1 July.
  const later = new Date(2026, 6, 1);
  render(<PeriodDatetimepicker showClear value={['2026-06-01 08:00:00', '2026-06-03 09:00:00']} onChange={onChange} />);

  const picker = open('2026-06-01');
  act(() => picker?.props.onConfirm(later));
  expect(onChange).toHaveBeenLastCalledWith([later, '2026-06-03 09:00:00']);
  expect(screen.getByText('2026-07-01')).toBeTruthy();

  fireEvent.press(screen.getByLabelText('清除'));
  expect(onChange).toHaveBeenLastCalledWith([]);
  expect(open('选择结束时间')).toBeNull();
});
