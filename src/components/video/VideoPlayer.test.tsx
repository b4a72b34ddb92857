/*
 * Tests the video player against a mocked video whose latest props are kept in `mockVideo`. A test
 * presses the real controls, plays the part of the video by calling callbacks such as `onLoad` and
 * `onProgress`, and then reads `paused`, `source` or the player's handle. Time is faked, so `run`
 * and `wait` decide how much of it passes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { AppState } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { alert } from '@/platform/alert';
import type { VideoProps } from '@/platform/video/types';
import { VideoPlayer, type VideoPlayerHandle } from './VideoPlayer';

/**
 * Replaced at every drawing of the video. Read it afresh after each step, since props kept from
 * before hold old callbacks and an old `paused`. The prefix `mock` is needed, as Jest refuses
 * other outside variables in a mock factory.
 */
let mockVideo: VideoProps;
const mockSeek = jest.fn();

jest.mock('@/platform/alert');
jest.mock('@/platform/orientation', () => jest.requireActual('@/platform/orientation.web'));
jest.mock('@/platform/video/Video', () => ({
  Video(props: VideoProps) {
    mockVideo = props;
    // React is required here because `jest.mock` is lifted above the imports, so the factory
    // cannot use an imported one.
    require('react').useImperativeHandle(props.ref, () => ({ seek: mockSeek }));
    return null;
  },
}));

/**
 * Renders the player in front, with `props` laid over the defaults. `cover` draws the same tree
 * again with only the context changed, so the player keeps its state.
 */
function show(props: Partial<ComponentProps<typeof VideoPlayer>> = {}) {
  const handle = createRef<VideoPlayerHandle>();
  const navigation = { addListener: jest.fn((_: 'blur', _listener: () => void) => () => {}), setOptions: jest.fn() };
  const player = (inFront: boolean) => (
    <InFrontContext value={inFront}>
      <VideoPlayer ref={handle} videoFileId="v1" token="secret" identity="driver" navigation={navigation} {...props} />
    </InFrontContext>
  );
  const { rerender } = render(player(true));
  return { handle, navigation, cover: () => rerender(player(false)) };
}

const load = (duration: number) => act(() => mockVideo.onLoad?.({ duration, currentTime: 0 }));
const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/** Lets the video run, with a report of its position four times a second. */
function run(from: number, seconds: number) {
  // Each report is followed by its 250 ms of time: `run(0, 3)` sends twelve, from 0.25 to 3.
  // Quarters are exact in binary, so the last report is not lost to rounding.
  for (let position = from + 0.25; position <= from + seconds; position += 0.25) {
    act(() => mockVideo.onProgress?.(position));
    wait(250);
  }
}

beforeEach(() => jest.useFakeTimers());

// An id is built into an address of the file service and sent with the header. A full address is
// used as it is, without headers, even with its scheme in capitals.
it('sends the token to the file service only', () => {
  show({ isHuaWei: true });
  expect(mockVideo.source).toMatchObject({ uri: expect.stringContaining('/view/v1'), headers: { 'x-auth': 'secret' } });
  show({ isHuaWei: true, videoFileId: 'HTTPS://cdn.example/a.mp4' });
  expect(mockVideo.source).toEqual({ uri: 'HTTPS://cdn.example/a.mp4' });
});

// 59.9 is sought and shown as 00:59, as the label drops the fraction. 4500 is the very end, so
// nothing is sought and the label stays at 00:00.
it.each([
  [59.9, [[59.9]], '00:59'],
  [4500, [], '00:00'],
])('starts a video of 4500 s once at %d s, if that lies inside it', (initialTime, seeks, label) => {
  show({ initialTime });
  load(4500);
  expect(screen.getByText(label)).toBeTruthy();
  expect(screen.getByText('75:00')).toBeTruthy();
  // A repeated load must not jump back to the start position.
  load(4500);
  expect(mockSeek.mock.calls).toEqual(seeks);
});

it('counts only the seconds played, and stops with an alert on an error', () => {
  const { handle } = show();
  // These two seconds before playing, like the five after the error, must not be counted.
  wait(2000);
  press('播放');
  run(0, 3);
  // The pause button has gone by now, though nothing has paused the video.
  expect(screen.queryByLabelText('暂停')).toBeNull();
  act(() => mockVideo.onError?.({ message: 'HTTP 500' }));
  wait(5000);
  expect(handle.current?.getPlayTime()).toBe(3);
  expect(mockVideo.paused).toBe(true);
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ title: '亲，播放错误啦！' }));
});

it('counts neither a wait for data nor the jump to the stored position', () => {
  const { handle } = show({ initialTime: 20 });
  load(30);
  press('播放');
  run(20, 2);
  // Time passes without a report of progress, as when the video waits for data. The count stays at
  // 2, and the jump from 0 to 20 is not in it either.
  wait(30_000);
  expect(handle.current?.getPlayTime()).toBe(2);
  run(22, 2);
  expect(handle.current?.getPlayTime()).toBe(4);
});

// Each case interrupts a playing video from outside the controls. The play button must then be
// back, and pressing it must start the video again. For leaving the app, the listener last
// registered with `AppState` is called directly.
it.each<[string, (player: ReturnType<typeof show>) => void]>([
  ['the system pauses it', () => mockVideo.onPause?.()],
  ['the app is left', () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('background')],
  ['another page covers it', ({ cover }) => cover()],
])('shows that it is paused when %s', (_, interrupt) => {
  const player = show();
  const { handle } = player;
  press('播放');
  run(0, 1);
  act(() => interrupt(player));
  wait(30_000);
  expect([mockVideo.paused, handle.current?.getPlayTime()]).toEqual([true, 1]);
  press('播放');
  expect(mockVideo.paused).toBe(false);
});

it('pauses for a drag along the bar, seeks within the video, and plays on', () => {
  show();
  load(100);
  press('播放');
  const touch = (event: string, locationX: number) =>
    fireEvent(screen.getByLabelText('播放进度'), event, { nativeEvent: { locationX } });
  // The layout must come first: with the initial width of 1, a touch at 50 would already count as
  // the end.
  fireEvent(screen.getByLabelText('播放进度'), 'layout', { nativeEvent: { layout: { width: 200 } } });
  touch('responderGrant', 50);
  expect(mockVideo.paused).toBe(true);
  for (const locationX of [260, -10, 131]) touch('responderMove', locationX);
  touch('responderRelease', 131);
  // At 200 wide for 100 seconds, 50 gives 25, 260 is held to 100, -10 to 0, and 131 gives 66. The
  // release adds no seek of its own.
  expect(mockSeek.mock.calls.flat()).toEqual([25, 100, 0, 66]);
  expect(screen.getByText('01:06')).toBeTruthy();
  expect(mockVideo.paused).toBe(false);
});

it('leaves full screen and pauses when its screen is left', () => {
  const { handle, navigation } = show();
  press('播放');
  press('全屏');
  expect(navigation.setOptions).toHaveBeenLastCalledWith({ headerShown: false });
  // Calls the listener that the player registered first, as the navigator would when the screen
  // loses focus.
  act(() => navigation.addListener.mock.calls[0]?.[1]());
  expect(navigation.setOptions).toHaveBeenLastCalledWith({ headerShown: true });
  expect(handle.current?.getState()).toMatchObject({ fullscreen: false, play: false, currentTime: 0 });
});
