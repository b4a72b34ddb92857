/*
 * Plays series of estimates through `followDelay` and checks which of them announce a delay.
 * `noticesOf` hands the episode on from step to step, as `useDelayEstimate` does.
 */
import { followDelay, type LateEpisode } from './lateEpisode';

/** Each step is "day time", late unless marked "+" (on time) or "x" (no notice allowed); "close" closes the drawer. */
function noticesOf(steps: string[]) {
  let episode: LateEpisode = { noticeOpen: false };
  return steps.filter((step) => {
    if (step === 'close') {
      // The same change as `endNotice` makes: the start of the delay and the hour of the last
      // notice stay.
      episode = { ...episode, noticeOpen: false };
      return false;
    }
    const [day, time, mark] = step.split(' ');
    // Without a zone the string is read as local time, which is also what the clock hours are
    // counted in.
    const now = new Date(`2026-06-${day}T${time}`).getTime();
    const result = followDelay(episode, { late: mark !== '+', mayNotify: mark !== 'x', now });
    episode = result.episode;
    return result.notify;
  });
}

// In the first case 10:05 is exactly 300,000 ms after 10:00, and the limit must be exceeded, so
// the notice comes at 10:06.
test.each([
  ['only after five minutes', ['15 10:00', '15 10:05', '15 10:06'], ['15 10:06']],
  ['being on time restarts the count', ['15 10:00', '15 10:03 +', '15 10:04', '15 10:08'], []],
  ['waits until it may', ['15 10:06', '15 10:12 x', '15 11:00'], ['15 11:00']],
  ['none while the last is open', ['15 09:50', '15 10:00', '15 11:00'], ['15 10:00']],
  ['once in an hour', ['15 09:50', '15 10:00', 'close', '15 10:09', '15 11:00'], ['15 10:00', '15 11:00']],
  ['again at that hour of the next day', ['15 09:50', '15 10:05', 'close', '16 10:00'], ['15 10:05', '16 10:00']],
])('a delay is announced: %s', (_, steps, notices) => {
  expect(noticesOf(steps)).toEqual(notices);
});
