/*
 * Checks the date that the picker confirms after its wheels are pressed or scrolled, against a
 * clock that stands still. `open` renders the picker and hands back a function that presses the
 * confirm button and formats the reported date.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { DatePicker, type DatePickerProps } from './DatePicker';
import { WHEEL_ROW_HEIGHT } from './Wheel';

// Months count from 0, so this is 15 June 2026. The 45 seconds show that the picker starts at the
// full minute.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 5, 15, 10, 30, 45) }));

function open(props: Partial<DatePickerProps>) {
  const onConfirm = jest.fn();
  render(<DatePicker onConfirm={onConfirm} onCancel={jest.fn()} {...props} />);
  return function confirm() {
    fireEvent.press(screen.getByText('确认'));
    return dayjs(onConfirm.mock.lastCall[0]).format('YYYY-MM-DD HH:mm:ss');
  };
}

// Each case gives a name, the props, the rows pressed in order and the confirmed time. In the last
// one, picking 2025 turns 2026-06-15 into 2025-06-15, which lies before the minimum and so becomes
// 2025-09-20.
test.each<[string, Partial<DatePickerProps>, string[], string]>([
  ['an unreadable date starts now', { date: 'soon' }, [], '2026-06-15 10:30:00'],
  ['a shorter month ends on its last day', { date: '2024-01-31' }, ['2月'], '2024-02-29 00:00:00'],
  ['a leap day in another year', { date: '2024-02-29' }, ['2025年'], '2025-02-28 00:00:00'],
  ['a time keeps the day', { mode: 'time', date: '2024-05-01 08:00' }, ['23时', '05分'], '2024-05-01 23:05:00'],
  ['a start beyond the limit', { maximumDate: '2026-03-10' }, [], '2026-03-10 00:00:00'],
  ['a pick beyond the limit', { minimumDate: '2025-09-20' }, ['2025年'], '2025-09-20 00:00:00'],
])('%s', (_name, props, rows, expected) => {
  const confirm = open(props);
  for (const row of rows) fireEvent.press(screen.getByText(row));
  expect(confirm()).toBe(expected);
});

test('a wheel offers only rows inside the limits, and selects the one scrolled to the middle', () => {
  const confirm = open({ minimumDate: '2026-06-10' });
  expect(screen.queryByText('9日')).toBeNull();
  // The rows start at the 10th, so an offset of 1.8 rows is nearest to index 2, the 12th.
  fireEvent.scroll(screen.getByLabelText('日'), { nativeEvent: { contentOffset: { y: 1.8 * WHEEL_ROW_HEIGHT } } });
  expect(confirm()).toBe('2026-06-12 10:30:00');
});
