/*
 * Keeps the state of one camera view and the timers that open, close and reopen it. While the
 * session runs, changes go through `update`, which publishes them and guards the start-up with a
 * watchdog. A failure closes the gate, waits, and reopens under a new generation; when the
 * automatic restarts are used up, the error is published instead. `start` must have been called
 * before the other functions can change the state.
 */
import { getAppState, onAppStateChange } from '@/platform/appState';
import { cameraAccess } from '@/platform/camera/cameraAccess';
import type { Lens } from '@/platform/camera/types';
import { createObservable } from '@/platform/observable';

const INIT_TIMEOUT_MS = 8000;
const AUTOMATIC_RESTARTS = 2;
const RESTART_DELAY_MS = { retry: 300, foreground: 500, automatic: 800 };

export interface CameraState {
  granted: boolean;
  hasLens: boolean;
  /** Closed in the background and during a restart. */
  gateOpen: boolean;
  /** The identity of the camera view: a new one builds a fresh view. */
  generation: number;
  ready: boolean;
  error: Error | null;
}

export const isShown = ({ granted, hasLens, gateOpen }: CameraState) => granted && hasLens && gateOpen;

const isStarting = (state: CameraState) => isShown(state) && !state.ready && !state.error;
const isForeground = () => getAppState() === 'active';

/** Decides when one camera view is open: permission, foreground, and restarts when it fails to start. */
export function createCameraSession(lens: Lens) {
  const state = createObservable<CameraState>({
    granted: false,
    hasLens: false,
    gateOpen: false,
    generation: 0,
    ready: false,
    error: null,
  });
  let running = false;
  let automaticRestarts = 0;
  let restartTimer: ReturnType<typeof setTimeout> | undefined;
  let watchdog: ReturnType<typeof setTimeout> | undefined;

  // Results that arrive after the session has stopped are dropped here. Each change made while the
  // view is still starting gives it a fresh 8 seconds; ready, closed or failed states leave no
  // watchdog behind.
  function update(changes: Partial<CameraState>) {
    if (!running) return;
    clearTimeout(watchdog);
    state.set({ ...state.get(), ...changes });
    if (isStarting(state.get())) watchdog = setTimeout(() => fail(new Error('camera-init-timeout')), INIT_TIMEOUT_MS);
  }

  function close() {
    clearTimeout(restartTimer);
    update({ gateOpen: false, ready: false, error: null });
  }

  // Reads the permission again, because it may have changed since the last opening, but doesn't
  // ask for it. Outside the foreground the gate stays closed.
  async function reopen() {
    const granted = (await cameraAccess.readPermission()) === 'granted';
    update(
      granted && isForeground() ? { granted, gateOpen: true, generation: state.get().generation + 1 } : { granted },
    );
  }

  // `close` cancels a pending reopening first, so quick repeated calls lead to one reopening,
  // timed from the last call.
  function restart(delay = RESTART_DELAY_MS.retry) {
    close();
    if (running) restartTimer = setTimeout(() => reopen().catch(fail), delay);
  }

  // Two failures in a row each restart after 800 ms; the third shows the error. Only a successful
  // start resets the count, so a failure after a manual retry shows at once.
  function fail(error: Error) {
    if (automaticRestarts >= AUTOMATIC_RESTARTS) return update({ ready: false, error });
    automaticRestarts += 1;
    restart(RESTART_DELAY_MS.automatic);
  }

  function initialised() {
    // A late ready signal from a view that has been closed must not mark the session ready.
    if (!isShown(state.get())) return;
    automaticRestarts = 0;
    update({ ready: true, error: null });
  }

  async function obtainAccess() {
    const [hasLens, permission] = await Promise.all([cameraAccess.hasLens(lens), cameraAccess.readPermission()]);
    update({ hasLens, granted: permission === 'granted' });
    // The first update already publishes the lens and the known permission, so the state is right
    // while the user is still being asked.
    if (running && permission !== 'granted')
      update({ granted: (await cameraAccess.requestPermission()) === 'granted' });
  }

  /** Runs the session until the returned function is called. */
  function start() {
    running = true;
    update({ gateOpen: isForeground() });
    obtainAccess().catch((error: Error) => update({ error }));
    const appState = onAppStateChange((next) => (next === 'active' ? restart(RESTART_DELAY_MS.foreground) : close()));
    return () => {
      // Must come before `running` is cleared, or `update` would ignore the closing.
      close();
      running = false;
      appState.remove();
    };
  }

  return { state, start, restart, initialised, fail };
}
