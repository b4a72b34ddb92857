/*
 * Holds the player's state, counts the seconds really played and ties both to the screen around
 * the player. The newest state is kept in the ref `current` and copied into React state by
 * `update`, so timers and listeners set up on an early render still read present values. Leaving
 * the app or losing the front position pauses the player, while a blur of the screen resets it.
 * Going fullscreen takes two steps: `handleFullscreen` sets the size and locks the orientation,
 * and the orientation listener then sets the `fullscreen` flag and hides the bars.
 */
import { use, useCallback, useEffect, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { onAppStateChange } from '@/platform/appState';
import { lockLandscape, lockPortrait, onOrientationChange } from '@/platform/orientation';
import { windowHeight, windowWidth } from '../dimensions';
import { clamp } from './playerTime';

export interface PlayerState {
  fullscreen: boolean;
  play: boolean;
  currentTime: number;
  duration: number;
  showControls: boolean;
  loading: boolean;
  videoWidth: number;
  videoHeight: number;
}

/** What the player needs of its screen's navigation. */
export interface PlayerNavigation {
  addListener(event: 'blur', listener: () => void): () => void;
  setOptions(options: { headerShown: boolean }): void;
}

const HIDE_CONTROLS_MS = 2000;
/**
 * A window 360 wide gives a stage of 360 by 202.5.
 */
const INLINE_SIZE = { videoWidth: windowWidth, videoHeight: (windowWidth * 9) / 16 };
/**
 * Width and height change places because the screen is turned: a window of 360 by 800 gives 800 by
 * 360.
 */
const FULL_SIZE = { videoWidth: windowHeight, videoHeight: windowWidth };
const PAUSED = { play: false, showControls: true };
/** Progress is reported several times a second, so a longer step is a jump. */
const LONGEST_STEP_SECONDS = 1;
/**
 * Leaves out `duration` and `loading`, so a blur keeps what is known about the loaded video.
 */
const AT_REST = { ...INLINE_SIZE, fullscreen: false, play: false, currentTime: 0, showControls: true };

export function usePlayerState(navigation: PlayerNavigation) {
  const [state, setState] = useState<PlayerState>({ ...AT_REST, duration: 0, loading: false });
  const inFront = use(InFrontContext);
  const current = useRef(state);
  const playedSeconds = useRef(0);
  // Sum of the forward steps in the reported position. It is the ceiling that `playedSeconds`
  // follows, by at most one second per tick.
  const advancedSeconds = useRef(0);
  const hideTimers = useRef<ReturnType<typeof setTimeout>[]>([]);

  const update = useCallback((change: Partial<PlayerState>) => {
    // The ref is written first, so several updates before the next render build on each other.
    // Setting the React state alone would leave `getState` and the listeners behind.
    current.current = { ...current.current, ...change };
    setState(current.current);
  }, []);

  useEffect(() => {
    // With 2.6 seconds advanced and 2 counted, the tick makes it 3, since 2.6 rounds to 3. While
    // the position stands still, further ticks add nothing.
    const counter = setInterval(() => {
      // A video that waits for data earns nothing.
      if (current.current.play && playedSeconds.current < Math.round(advancedSeconds.current))
        playedSeconds.current += 1;
    }, 1000);
    return () => {
      clearInterval(counter);
      hideTimers.current.forEach(clearTimeout);
      // Read from the ref because this cleanup belongs to the first render, whose `state` still
      // says that the player is inline.
      if (!current.current.fullscreen) return;
      lockPortrait();
      StatusBar.setHidden(false);
    };
  }, []);

  const handleInterruption = useCallback(() => {
    // A hide timer left from a recent start would otherwise take away the controls that `PAUSED`
    // has just shown. `splice(0)` empties the list while handing over its timers.
    hideTimers.current.splice(0).forEach(clearTimeout);
    update(PAUSED);
  }, [update]);

  // Android pauses only a video that plays at that moment: one that waits for data would start in the background.
  useEffect(() => {
    const changes = onAppStateChange((appState) => appState === 'active' || handleInterruption());
    return () => changes.remove();
  }, [handleInterruption]);

  useEffect(() => {
    if (!inFront) handleInterruption();
  }, [inFront, handleInterruption]);

  useEffect(() => {
    const turns = onOrientationChange((fullscreen) => {
      // Drops reports that bring no change, so the bars are touched only on a real turn.
      if (fullscreen === current.current.fullscreen) return;
      update({ fullscreen });
      StatusBar.setHidden(fullscreen);
      navigation.setOptions({ headerShown: !fullscreen });
    });
    const stopWatchingBlur = navigation.addListener('blur', () => {
      // The bars must be restored here, before the reset. `AT_REST` clears `fullscreen`, so the
      // portrait report that follows the lock matches the state and is ignored by the listener
      // above.
      if (current.current.fullscreen) {
        StatusBar.setHidden(false);
        navigation.setOptions({ headerShown: true });
      }
      update(AT_REST);
      lockPortrait();
    });
    return () => {
      turns.remove();
      stopWatchingBlur();
    };
  }, [navigation, update]);

  function handlePlayPause() {
    if (current.current.play) return update(PAUSED);
    update({ play: true });
    hideTimers.current.push(setTimeout(() => update({ showControls: false }), HIDE_CONTROLS_MS));
  }

  function handleProgress(currentTime: number) {
    // A step from 10 to 10.25 adds 0.25, a jump from 10 to 40 adds 1 and a step back adds 0. The
    // old position is needed for this, so the update comes afterwards.
    advancedSeconds.current += clamp(currentTime - current.current.currentTime, LONGEST_STEP_SECONDS);
    update({ currentTime });
  }

  function handleFullscreen() {
    const leaving = current.current.fullscreen;
    // Changes only the size. The `fullscreen` flag waits for the orientation report, so a second
    // press before it arrives takes the same branch again.
    update(leaving ? INLINE_SIZE : FULL_SIZE);
    if (leaving) lockPortrait();
    else lockLandscape();
  }

  return {
    state,
    update,
    handlePlayPause,
    handleInterruption,
    handleProgress,
    handleFullscreen,
    getState: () => current.current,
    getPlayTime: () => playedSeconds.current,
  };
}
