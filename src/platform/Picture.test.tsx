/*
 * Counts the loads of a picture after failures, with `expo-image` replaced by a stub. Each case
 * fails the latest load twice and lets the pause pass: a lost picture reaches three loads, the
 * others stay at one.
 */
import { act, render } from '@testing-library/react-native';
import type { ImageProps } from 'expo-image';
import { Picture } from './Picture';

const mockLoad = jest.fn<void, [ImageProps]>();
jest.mock('expo-image', () => {
  const { useEffect } = jest.requireActual('react');
  function Image(props: ImageProps) {
    // The empty dependency list reports mounts, not renders; a retry mounts anew because it
    // changes the image's key.
    useEffect(() => mockLoad(props), []);
    return null;
  }
  return { Image };
});

test.each([
  ['a lost picture is loaded again, and again', 'java.net.SocketTimeoutException(timeout)', 3],
  ['a refused one is not', 'com.bumptech.glide.load.HttpException(Not Found, status code: 404)', 1],
  ['an unreadable one is not', 'Failed to load resource', 1],
])('%s', async (_, error, loads) => {
  jest.useFakeTimers();
  render(<Picture source={{ uri: 'https://files.example/7' }} />);
  // The pauses before the retries double: 5000 × 2⁰, then 5000 × 2¹.
  for (const pause of [5000, 10_000]) {
    act(() => mockLoad.mock.lastCall?.[0].onError?.({ error }));
    await act(() => jest.advanceTimersByTimeAsync(pause));
  }
  expect(mockLoad).toHaveBeenCalledTimes(loads);
});
