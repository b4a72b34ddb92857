/*
 * Presses two buttons under one provider and reads their labels in order as fake time passes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CopyButton, CopyButtonProvider } from './CopyButton';

test('the copied mark moves to the button pressed last and stays for three seconds', () => {
  jest.useFakeTimers();
  render(
    <CopyButtonProvider>
      <CopyButton copyKey="1:start" label="起点" />
      <CopyButton copyKey="1:arrive" label="终点" />
    </CopyButtonProvider>,
  );
  const labelsAfter = (milliseconds: number) => {
    act(() => jest.advanceTimersByTime(milliseconds));
    return screen.getAllByText(/./).map((text) => text.props.children);
  };
  fireEvent.press(screen.getByText('起点'));
  expect(labelsAfter(2000)).toEqual(['✓已复制', '终点']);
  fireEvent.press(screen.getByText('终点'));
  // 4999 ms after the first press, its timer would have run out long ago; the mark is still there
  // because the second press started a new three seconds.
  expect(labelsAfter(2999)).toEqual(['起点', '✓已复制']);
  expect(labelsAfter(1)).toEqual(['起点', '终点']);
});
