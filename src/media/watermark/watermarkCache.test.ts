/*
 * Checks how long a located address is reused, who shares a running request, and what callers get
 * when locating fails. Fake timers drive the clock, so expiry is tested to the millisecond.
 */
import { createWatermarkCache } from './watermarkCache';

// Months count from zero, so 5 is June.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 5, 15, 10) }));

test('one fix serves all callers for ten minutes, each with the time of its call', async () => {
  const cache = createWatermarkCache();
  const locate = jest.fn().mockResolvedValue({ address: '青浦' });
  const both = await Promise.all([cache.refresh(locate), cache.refresh(locate)]);
  expect(both.map((mark) => mark?.markText)).toEqual(['青浦 2026-06-15 10:00:00', '青浦 2026-06-15 10:00:00']);

  jest.advanceTimersByTime(599_999);
  expect((await cache.refresh(locate))?.markText).toBe('青浦 2026-06-15 10:09:59');
  // The stored mark keeps the time of the fix; what `refresh` returned above was stamped anew.
  expect(cache.getCachedWatermark()?.time).toBe('2026-06-15 10:00:00');
  expect(locate).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(1);
  await cache.refresh(locate);
  await cache.refresh(locate, true);
  // Three searches: the first, one at exactly 600,000 ms, and a forced one while the address was
  // valid again.
  expect(locate).toHaveBeenCalledTimes(3);
});

test.each([
  ['cancelled', async () => undefined],
  ['failed', () => Promise.reject(new Error('no signal'))],
])('an expired place is not handed out after a %s search, nor to those who waited', async (_, locate) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const cache = createWatermarkCache();
  await cache.refresh(async () => ({ address: '青浦' }));
  jest.advanceTimersByTime(600_000);

  expect(await Promise.all([cache.refresh(locate), cache.refresh(locate)])).toEqual([undefined, undefined]);
  // The old address stays stored after a failed search, though `refresh` no longer gives it out.
  expect(cache.getCachedWatermark()?.address).toBe('青浦');
  expect(cache.isLoading()).toBe(false);
});
