/*
 * Checks when EventCollector sends its buffered events, how many of them, and under which leg.
 * Fake timers stand for the upload interval and a mocked send records the batches, so each test
 * reads as a sequence of adds, leg changes and ticks.
 */
import type { NavigationEvent } from '../types';
import { EventCollector } from './EventCollector';

const LEG = { carId: '沪DA1286', orderId: 'YS1', stopSeq: 1 };
/**
 * Two events of a kind per batch and a 60-second interval; tick advances the clock by exactly that
 * interval.
 */
const ROUTE = { ...LEG, eventIntervalTime: 60, eventMaxNum: 2 };

/**
 * The longitude is the only thing that differs between events of one kind, so it identifies them
 * in the expected batches.
 */
const event = (eventType: NavigationEvent['eventType']) => (lon: number) => ({
  eventTime: '2026-06-15 10:00:00',
  lon,
  lat: 31,
  eventType,
  extendRange: {},
});
const yaw = event('NAVIGATION_YAW');
const noEntry = event('NAVIGATION_NO_ENTRY');
const tick = () => jest.advanceTimersByTimeAsync(60_000);

function setUp(...events: NavigationEvent[]) {
  jest.useFakeTimers();
  const send = jest.fn().mockResolvedValue({ code: 1 });
  const collector = new EventCollector(send);
  for (const each of events) collector.add(each);
  return { collector, send, batches: () => send.mock.calls.map(([{ eventList }]) => eventList) };
}

test('waits for the leg, then sends the last of each kind once', async () => {
  const { collector, send } = setUp(noEntry(1), yaw(2), yaw(3), yaw(4));
  await tick();
  expect(send).not.toHaveBeenCalled();
  collector.setCommonData(ROUTE);
  await tick();
  await tick();
  // yaw(2) is dropped because only the last two yaws fit. Yaws come before no-entries although
  // noEntry(1) was added first, and the second tick sends nothing as the buffer is empty.
  expect(send.mock.calls).toEqual([[{ ...LEG, eventList: [yaw(3), yaw(4), noEntry(1)] }]]);
});

test('a batch whose answer was lost is not repeated', async () => {
  const { collector, send, batches } = setUp(yaw(1), yaw(2));
  collector.setCommonData(ROUTE);
  send.mockResolvedValueOnce({ code: -1, transportFailure: 'connection' });
  await tick();
  collector.add(yaw(3));
  await tick();
  expect(batches()).toEqual([[yaw(1), yaw(2)], [yaw(3)]]);
});

test('finishing uploads at once, and a lost last batch never joins another leg', async () => {
  const { collector, send, batches } = setUp(yaw(1));
  collector.setCommonData(ROUTE);
  send.mockResolvedValueOnce({ code: -1, transportFailure: 'connection' });
  // The buffered event starts a timer once the leg is set, so finish sends it without waiting for
  // a tick.
  collector.finish();
  collector.setCommonData({ ...ROUTE, stopSeq: 2 });
  await tick();
  await tick();
  expect(batches()).toEqual([[yaw(1)]]);
});

test('events go out under their own leg when the next one starts', async () => {
  const { collector, send } = setUp();
  collector.setCommonData(ROUTE);
  // Kept before the leg changes, like a caller that is still seeking the position of an event.
  const first = collector.leg;
  collector.add(yaw(1));
  collector.setCommonData({ ...ROUTE, stopSeq: 2 });
  // Belongs to a leg that is over, so it is sent alone and at once, before yaw(3), which waits for
  // the tick.
  collector.add(yaw(2), first);
  collector.add(yaw(3));
  await tick();
  expect(send.mock.calls.flat()).toEqual([
    { ...LEG, eventList: [yaw(1)] },
    { ...LEG, eventList: [yaw(2)] },
    { ...LEG, stopSeq: 2, eventList: [yaw(3)] },
  ]);
});
