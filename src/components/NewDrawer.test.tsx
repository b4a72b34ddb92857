/*
 * Exercises the drawer through a small holder that owns the open state, as a screen would. The
 * tests press the real controls, move fake time forward and then count the requests to close or
 * look for the content. Whether time passes between two presses is the point of several of them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Modal } from 'react-native';
import { Button } from './kit/Button';
import { NewDrawer, type NewDrawerProps } from './NewDrawer';
import { Text } from './Text';

/**
 * Shared by the tests, which count its calls from zero, so mocks have to be cleared between them.
 */
const closeDrawer = jest.fn();

function Holder(props: Partial<NewDrawerProps>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => {
    closeDrawer();
    setOpen(false);
  };
  // The test's props come last, so a test can replace even `closeDrawer`.
  return (
    <>
      <Button onPress={() => setOpen(true)}>打开</Button>
      <NewDrawer isOpen={isOpen} closeDrawer={close} {...props}>
        <Text>内容</Text>
      </NewDrawer>
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * `act` lets the state changes set off by the timers render before the next line runs.
 */
const settle = () => act(() => jest.advanceTimersByTime(3000));

beforeEach(() => jest.useFakeTimers());

test.each([
  ['遮罩', false],
  ['遮罩', true],
  ['收起', false],
])('%s asks once to close, and the content goes (inWindow: %s)', (control, inWindow) => {
  render(<Holder inWindow={inWindow} />);
  press('打开');
  settle();
  press(control);
  settle();
  // A second request that came late would still be counted.
  settle();
  expect(closeDrawer).toHaveBeenCalledTimes(1);
  // Hidden elements are included, so the content must be gone and not merely out of sight.
  expect(screen.queryByText('内容', { includeHiddenElements: true })).toBeNull();
});

test('the mask does nothing unless it is closable', () => {
  render(<Holder maskClosable={false} />);
  press('打开');
  press('遮罩');
  settle();
  expect(closeDrawer).not.toHaveBeenCalled();
});

test('a double tap on the mask asks once, and a later tap asks again when the screen has declined', () => {
  // Replaces the holder's `close`, so `isOpen` stays true: the screen has been asked but has not
  // agreed.
  render(<Holder closeDrawer={closeDrawer} />);
  press('打开');
  settle();
  // Four taps in all: the first pair brings the count to 1, the second pair to 2.
  for (const asked of [1, 2]) {
    press('遮罩');
    press('遮罩');
    settle();
    expect(closeDrawer).toHaveBeenCalledTimes(asked);
  }
});

test('a drawer that is reopened while it closes stays open', () => {
  render(<Holder />);
  press('打开');
  settle();
  press('收起');
  // No time passes after the press on 收起, so the drawer is reopened before its closing has run.
  press('打开');
  settle();
  expect(screen.getByText('内容')).toBeOnTheScreen();
});

test('the back key closes a drawer that loads, and a closed one masks nothing', () => {
  render(<Holder loading />);
  expect(screen.queryByTestId('loading-mask')).toBeNull();
  press('打开');
  settle();
  // React Native reports the Android back key through this prop. The query throws unless exactly
  // one `Modal` is mounted.
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  settle();
  expect(closeDrawer).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('loading-mask')).toBeNull();
});

test('an opening does not freeze the buttons anew', () => {
  const onPress = jest.fn();
  render(<Holder btns={[{ title: '完成', onPress }]} />);
  // Time passes after mounting but not after the opening, so a guard that started again on opening
  // would swallow the press on 完成.
  settle();
  press('打开');
  press('完成');
  expect(onPress).toHaveBeenCalledTimes(1);
});
