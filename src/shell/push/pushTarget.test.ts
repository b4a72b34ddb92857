/*
 * Checks where a push message leads on arrival, on opening and on dismissal, by running each row
 * of one table through all three events.
 */
import type { PushNotification } from '@/platform/push';
import { type PushTarget, pushTarget } from './pushTarget';

const FUEL: PushTarget = { open: ['DriverConfitmDetail', { id: '7' }] };

// In the second row the title counts on opening only, where it goes before the type; on arrival
// the same message gives `FUEL`. The last two rows differ in the type of `msgType`: the text "5"
// gives a notice, the number 5 nothing.
test.each<[Partial<PushNotification>, onArrival: PushTarget | undefined, onOpening: PushTarget | undefined]>([
  [{ title: '违章提示' }, undefined, undefined],
  [{ title: '您有违章提示', extras: { msgType: '0', id: '7' } }, FUEL, { open: ['ViolationQuery'] }],
  [{ title: null, extras: { msgType: '0', id: '7' } }, FUEL, FUEL],
  [{ extras: { msgType: '', id: '7' } }, FUEL, FUEL],
  [{ extras: { msgType: '0' } }, undefined, undefined],
  [{ extras: { msgType: '6' } }, undefined, { open: ['NewMineTask'], fromHome: true }],
  [{ content: '大雾', extras: { msgType: '5' } }, { notice: '大雾' }, { notice: '大雾' }],
  [{ content: '大雾', extras: { msgType: 5 } }, undefined, undefined],
])('%j', (message, onArrival, onOpening) => {
  expect(pushTarget({ ...message, notificationEventType: 'notificationArrived' })).toEqual(onArrival);
  expect(pushTarget({ ...message, notificationEventType: 'notificationOpened' })).toEqual(onOpening);
  expect(pushTarget({ ...message, notificationEventType: 'notificationDismissed' })).toBeUndefined();
});
