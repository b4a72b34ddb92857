/*
 * Checks the per-record busy flag of a keyed `useSingleFlight` while one call runs and after it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { byBody } from '../async/singleFlight';
import { useSingleFlight } from './useSingleFlight';

test('only the record whose call runs looks busy', async () => {
  let finish = () => {};
  const send = (_id: number) =>
    new Promise<void>((resolve) => {
      finish = resolve;
    });
  const { result } = renderHook(() => useSingleFlight(send, byBody));
  const busyOnes = () => [1, 2].filter((id) => result.current[2](id));

  act(() => void result.current[0](1));
  expect(busyOnes()).toEqual([1]);
  // Awaited, because the run leaves the list in a `finally` after the promise resolves.
  await act(async () => finish());
  expect(busyOnes()).toEqual([]);
});
