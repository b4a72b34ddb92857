/*
 * Checks when a button accepts a press and how its look follows its props. Fake timers move time
 * by hand, and a press goes through pressAfter, which waits and then presses whatever button is on
 * display.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { QelButton, type QelButtonProps } from './QelButton';

const GRAY = 'rgba(0,0,0,0.5)';

beforeEach(() => jest.useFakeTimers());

/**
 * The wait counts from the last press or render, so consecutive calls add up.
 */
function pressAfter(milliseconds: number) {
  jest.advanceTimersByTime(milliseconds);
  fireEvent.press(screen.getByRole('button'));
}

test.each([
  [undefined, 2000],
  [0, 2000],
  [500, 500],
])(
  'with freezeTime %s, presses are ignored for %s ms after the display and after each accepted one',
  (freezeTime, frozen) => {
    const onPress = jest.fn();
    render(<QelButton freezeTime={freezeTime} onPress={onPress} />);
    pressAfter(frozen);
    expect(onPress).not.toHaveBeenCalled();
    pressAfter(1);
    pressAfter(frozen);
    // The press at exactly the end of the window is still ignored and one millisecond later it
    // counts. With 500, presses at 500, 501 and 1001 give one call, and the empty list shows that
    // no event is passed on.
    expect(onPress.mock.calls).toEqual([[]]);
    // The phone may have set its clock meanwhile.
    jest.setSystemTime(Date.now() - 3_600_000);
    pressAfter(1);
    expect(onPress).toHaveBeenCalledTimes(2);
  },
);

// Grey for loading beats qelBtnColor, while a style beats that grey on a primary button but not on
// a warning one.
test.each<[QelButtonProps, string, boolean]>([
  [{}, '#0000FF', true],
  [{ type: 'gray' }, GRAY, true],
  [{ disabled: true, qelBtnColor: '#123456' }, '#123456', false],
  [{ loading: true, disabled: true, qelBtnColor: '#123456' }, GRAY, false],
  [{ loading: true, style: { backgroundColor: 'red' } }, 'red', false],
  [{ type: 'cancel', disabled: true }, '#FFF', false],
  [{ type: 'warning', disable: true, style: { backgroundColor: 'red' } }, GRAY, false],
])('%j is %s; pressable: %s', (props, backgroundColor, pressable) => {
  const onPress = jest.fn();
  render(<QelButton {...props} onPress={onPress} />);
  expect(screen.getByRole('button')).toHaveStyle({ backgroundColor });
  // One millisecond past the default 2000, so a missing call comes from the props and not from the
  // press guard.
  pressAfter(2001);
  expect(onPress).toHaveBeenCalledTimes(pressable ? 1 : 0);
});

test.each<[QelButtonProps, string]>([
  [{ type: 'cancel' }, '#00F'],
  [{ type: 'cancel', loading: true }, '#fff'],
])('the label of %j is %s, which shows on its background', (props, color) => {
  render(<QelButton {...props}>清除</QelButton>);
  expect(screen.getByText('清除')).toHaveStyle({ color });
});
