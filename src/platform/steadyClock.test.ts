/*
 * Checks that `steadyNow` ignores a changed clock in the foreground but counts the time that a
 * phone slept in the background.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { steadyNow } from './steadyClock';

/**
 * Taken from the first recorded subscription, so that the tests can move the app between states
 * themselves.
 */
const [[, moveApp = () => {}] = []] = jest.mocked(AppState.addEventListener).mock.calls;
const HOUR = 3_600_000;

jest.useFakeTimers();

const setClock = (change: number) => jest.setSystemTime(Date.now() + change);

/** A clock that moves on while the app's own time stands still is that of a sleeping phone. */
test.each<[string, seconds: number, states: AppStateStatus[], change: number]>([
  ['a clock set back changes nothing', 5, [], -HOUR],
  ['a clock set forward changes nothing', 5, [], HOUR],
  ['a phone that has slept in the background was away for as long', 3605, ['background', 'active'], HOUR],
  ['a clock set back in the background takes nothing away', 5, ['background', 'active'], -HOUR],
])('%s', (_, seconds, [leave, comeBack], change) => {
  const start = steadyNow();
  jest.advanceTimersByTime(2000);
  if (leave) moveApp(leave);
  jest.advanceTimersByTime(3000);
  // An hour forward makes the 3 seconds away 3603 by the calendar; the difference of 3600 is
  // sleep, added to the 5 that ran.
  setClock(change);
  if (comeBack) moveApp(comeBack);
  expect(Math.round((steadyNow() - start) / 1000)).toBe(seconds);
});
