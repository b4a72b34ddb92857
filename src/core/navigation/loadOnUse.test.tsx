/*
 * Checks that `loadOnUse` loads once, on first drawing, and passes a failed load on as a render
 * error.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { loadOnUse } from './loadOnUse';

const Plate = ({ id }: { id: string }) => <Text>{id}</Text>;

test('the code is loaded once, on first use, and later uses draw at once', async () => {
  const load = jest.fn(async () => ({ default: Plate }));
  const Loaded = loadOnUse(load);
  expect(load).not.toHaveBeenCalled();

  render(<Loaded id="沪DA1286" />);
  await act(async () => {});
  expect(screen.getByText('沪DA1286')).toBeTruthy();

  // No wait follows this render: the finished load is the initial state, so the first drawing
  // already has the text.
  render(<Loaded id="苏EJ2049" />);
  expect(screen.getByText('苏EJ2049')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(1);
});

test('a failed load is thrown, not left blank', async () => {
  const Loaded = loadOnUse<object>(() => Promise.reject(new Error('no code')));
  render(<Loaded />);
  // The rejection becomes state first, and the render after it throws inside `act`.
  await expect(async () => await act(async () => {})).rejects.toThrow('no code');
});
