/*
 * Runs the native `Video` against a mocked player that does nothing by itself: it records calls
 * and keeps the listeners. `start` takes a video through the events up to playing; each test then
 * emits what a real player would report and checks which callbacks and player calls follow.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { VideoHandle, VideoProps } from './types';
import { Video } from './Video';

type Listener = (event: object) => void;

/**
 * Holds one listener per event name; a later registration replaces the earlier one, so `remove`
 * has nothing to do.
 */
const listeners = new Map<string, Listener>();
const mockPlayer = {
  playing: false,
  duration: 0,
  currentTime: 0,
  play: jest.fn(),
  pause: jest.fn(),
  replay: jest.fn(),
  replaceAsync: jest.fn(async () => {}),
  addListener(name: string, listener: Listener) {
    listeners.set(name, listener);
    return { remove() {} };
  },
};

jest.unmock('./Video');
// Jest lifts this call above the imports and lets its factory use outer names only if they begin
// with `mock`. The player is read when the hook runs, by which time it exists.
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: 'VideoView' }));

const source = { uri: 'https://files.example/view/7', headers: { 'x-auth': 'token' } };
const on = { onLoad: jest.fn(), onProgress: jest.fn(), onPause: jest.fn(), onEnd: jest.fn(), onError: jest.fn() };
const video = (props: Partial<VideoProps> = {}) => <Video source={source} {...on} {...props} />;

const emit = (name: string, event: object = {}) => act(() => listeners.get(name)?.(event));

function setPlaying(isPlaying: boolean) {
  // Set before the event, since the component's `timeUpdate` handler reads `player.playing` and
  // not the event.
  mockPlayer.playing = isPlaying;
  emit('playingChange', { isPlaying });
}

function start(props?: Partial<VideoProps>) {
  Object.assign(mockPlayer, { playing: false, duration: 0, currentTime: 0 });
  render(video(props));
  // An end reported while the duration is still 0 must be ignored; the first test checks that
  // `onEnd` stays silent.
  emit('playToEnd');
  mockPlayer.duration = 30;
  emit('sourceLoad', { duration: 30 });
  emit('statusChange', { status: 'readyToPlay' });
  setPlaying(true);
}

test('a video loads with its headers, plays, seeks, ends and starts over', () => {
  const ref = createRef<VideoHandle>();
  start({ ref });
  expect(mockPlayer.replaceAsync.mock.calls).toEqual([[source]]);
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
  expect(on.onLoad).toHaveBeenCalledWith({ duration: 30, currentTime: 0 });
  expect(on.onEnd).not.toHaveBeenCalled();

  ref.current?.seek(29);
  emit('timeUpdate', { currentTime: mockPlayer.currentTime });
  emit('playToEnd');
  // `idle` counts as a lack of data, so the stop that follows the end is not taken for the
  // system's pause. The update at 30 then comes from a player that no longer plays and is dropped,
  // which leaves 29 as the sole progress.
  emit('statusChange', { status: 'idle' });
  setPlaying(false);
  emit('timeUpdate', { currentTime: 30 });
  expect(on.onProgress.mock.calls).toEqual([[29]]);
  expect(on.onEnd).toHaveBeenCalledTimes(1);
  expect(on.onPause).not.toHaveBeenCalled();

  screen.rerender(video({ paused: true }));
  screen.rerender(video());
  expect(mockPlayer.replay).toHaveBeenCalledTimes(1);
});

// In the last case the pause sets `asked`, and the resumption does not clear it; only a
// `playingChange` to playing does. A stop that arrives late is thus still put down to the app.
test.each([
  ['a call', 1, () => {}],
  ['a lack of data', 0, () => emit('statusChange', { status: 'loading' })],
  [
    'a pause that the app has already taken back',
    0,
    () => [true, false].map((paused) => screen.rerender(video({ paused }))),
  ],
])("a stop for %s is reported as the system's pause %d times", (_, times, cause) => {
  start();
  cause();
  setPlaying(false);
  expect(on.onPause).toHaveBeenCalledTimes(times);
});

test('a headset does not start a video that the app holds paused', () => {
  start({ paused: true });
  // Mounting paused and the first start inside `start` have each called `pause` already; clearing
  // them leaves just the headset's start to count.
  mockPlayer.pause.mockClear();
  setPlaying(true);
  expect(mockPlayer.pause).toHaveBeenCalledTimes(1);
});

test('a video that has failed loads again when it is next asked to play', () => {
  start();
  emit('statusChange', { status: 'error', error: { message: 'Source error' } });
  expect(on.onError).toHaveBeenCalledWith({ message: 'Source error' });
  screen.rerender(video({ paused: true }));
  screen.rerender(video());
  // One load at the mount and one at the resumption: the error marks the load as failed, and the
  // change of `paused` to false raises the attempt.
  expect(mockPlayer.replaceAsync).toHaveBeenCalledTimes(2);
});
