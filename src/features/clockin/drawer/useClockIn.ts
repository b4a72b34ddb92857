/*
 * Binds one clock-in machine to a component: opens it on mounting, ends it on removal and renders
 * again when its state changes. While the phone is outside a configured fence, two independent
 * loops run, one for the position and one for the range check. The result joins the machine's
 * state with derived flags and the actions that the views call.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { useMap } from '@/core/location/useMap';
import { ClockInMachine } from './ClockInMachine';
import type { ClockInSource } from './ClockInSource';
import { hasFences, rangeCheckPeriod } from './fenceRules';
import { CLOCK_STATUS, SITE_CODE_CHANNEL } from './types';

const OWN_POSITION_MS = 2000;

/** Runs `task` after `firstDelay`, and again `pause` after each run has ended, so that runs never overlap. */
function useRepeated(task: () => Promise<void>, enabled: boolean, firstDelay: number, pause: number) {
  useEffect(() => {
    if (!enabled) return;
    let stopped = false;
    let timer = setTimeout(async function run() {
      await task();
      // Clearing the timer cannot halt a run that is still awaiting its task; the flag keeps that
      // run from arming another.
      if (!stopped) timer = setTimeout(run, pause);
    }, firstDelay);
    return () => {
      stopped = true;
      clearTimeout(timer);
    };
  }, [task, enabled, firstDelay, pause]);
}

/** One clock-in, from the caller's mounting to its removal. */
export function useClockIn(source: ClockInSource) {
  const latestSource = useEvent(() => source);
  const { getCurrentLocationPromise } = useMap(source.sendsAddress ? 'address' : 'position');
  // Built once. It gets a function instead of the source itself, since a caller may pass a new
  // source object on each render.
  const [machine] = useState(() => new ClockInMachine(latestSource, getCurrentLocationPromise));
  const state = useSyncExternalStore(machine.state.subscribe, machine.state.get);

  useEffect(() => {
    void machine.open();
    return () => machine.end();
  }, [machine]);

  const outsideFence = source.watchesFence && state.status === CLOCK_STATUS.OUT_OF_RANGE && hasFences(state.fenceInfo);
  // A changed period restarts the range loop, because it is among the effect's dependencies.
  const period = rangeCheckPeriod(state.fenceInfo);
  useRepeated(machine.updateLocation, outsideFence, 0, OWN_POSITION_MS);
  // With a frequency of 12 the first check comes after 12 seconds, while the position is read at
  // once.
  useRepeated(machine.requestLimitingLocation, outsideFence, period, period);

  // Scanning needs this channel even when forced. A `scanMode` of false also overrides
  // `forceQRScan`, as `??` passes over only null and undefined.
  const hasSiteCode = source.site.clockChannelType === SITE_CODE_CHANNEL;
  return {
    ...state,
    outsideFence,
    hasSiteCode,
    scanning: (state.scanMode ?? source.forceQRScan) && hasSiteCode,
    press: () => void machine.onPress(),
    onScanResult: machine.onScanResult,
    showScanner: machine.showScanner,
    close: source.close,
  };
}

export type ClockIn = ReturnType<typeof useClockIn>;
