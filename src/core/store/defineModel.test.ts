/*
 * Runs a small model against the real store, with answers that the tests release by hand. Each
 * call of `ask` leaves its resolver in `waiting`, so a test can answer calls in whatever order it
 * needs and look at the state in between.
 */
import { latestOnly } from '../async/latestOnly';
import { singleFlight } from '../async/singleFlight';
import { globalQueryClient } from '../http/queryClient';
import { defineModel } from './defineModel';
import { endSession } from './session';
import { store } from './store';

const waiting: ((value: string) => void)[] = [];
const ask = () => new Promise<string>((resolve) => waiting.push(resolve));
const answer = (index: number, value: string) => waiting[index]?.(value);

const permit = defineModel('permit', {
  state: { holder: { name: '', plate: '' } as { name: string; plate?: string }, version: '' },
  keep: ['version'],
  reducers: {
    rename(state, name: string) {
      state.holder.name = name;
    },
  },
  effects: ({ update }) => ({
    load: latestOnly(async (_: void, isCurrent) => {
      // Leaves `plate` out, so a load also replaces `holder` whole.
      const name = await ask();
      if (isCurrent()) update({ holder: { name }, version: name });
    }),
    renew: singleFlight(ask),
  }),
});

const isLoading = () => store.getState().loading.effects.permit?.load;

beforeEach(() => {
  // The tests address calls by index, which must start at 0 in each.
  waiting.length = 0;
  permit.resetState();
});

test('an update replaces nested records whole, and a reducer leaves the old state untouched', () => {
  permit.update({ holder: { name: '张伟' } });
  const before = permit.getState();
  permit.rename('李强');
  expect(before).toEqual({ holder: { name: '张伟' }, version: '' });
  expect(store.getState()).toHaveProperty('permit', { holder: { name: '李强' }, version: '' });
});

test('of two overlapping loads the later one counts, and the flag stays up until both have ended', async () => {
  const [first, second] = [permit.load(), permit.load()];
  // The later load is answered first, while the earlier one still keeps the flag up.
  answer(1, 'new');
  await second;
  expect([isLoading(), store.getState().loading.global]).toEqual([true, true]);
  answer(0, 'old');
  await first;
  expect([isLoading(), store.getState().loading.global]).toEqual([false, false]);
  expect(permit.getState().holder.name).toBe('new');
});

test('a double tap joins the running action, and a later one starts anew', async () => {
  const taps = Promise.all([permit.renew(), permit.renew()]);
  // Only one call is answered. Had the second tap asked for itself, `taps` would never settle.
  answer(0, 'done');
  expect(await taps).toEqual(['done', 'done']);
  const again = permit.renew();
  answer(1, 'again');
  expect(await again).toBe('again');
});

test('when a sign-in ends nothing of the user stays, not even an answer that arrives afterwards', async () => {
  permit.update({ holder: { name: '张伟' }, version: '1' });
  globalQueryClient.setQueryData(['pay'], 8000);
  const late = permit.load();
  endSession();
  expect(permit.getState()).toEqual({ holder: { name: '', plate: '' }, version: '1' });
  expect(globalQueryClient.getQueryData(['pay'])).toBeUndefined();

  answer(0, 'late');
  await late;
  // The late load is still the latest, so `isCurrent` lets it update. Of that update only
  // `version`, which the model keeps across sign-ins, gets through, and the name does not.
  expect(permit.getState()).toEqual({ holder: { name: '', plate: '' }, version: 'late' });

  // A load begun after the sign-in ended writes the holder again.
  const next = permit.load();
  answer(1, '李强');
  await next;
  expect(permit.getState().holder.name).toBe('李强');
});
