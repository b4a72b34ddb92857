/*
 * Drives a sample model, `permit`, through the real store, with the answers to its effects held
 * back until a test hands them out by number. That lets a test choose which of several overlapping
 * runs ends first, and look at the state and the loading flags in between. Model, store and run
 * numbers are shared by the tests, so each test lets the runs it began finish before it ends.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { latestOnly } from '../async/latestOnly';
import { quietly } from '../async/quietly';
import { byBody, singleFlight } from '../async/singleFlight';
import { globalQueryClient } from '../http/queryClient';
import { defineModel } from './defineModel';
import { useLoading, useOwnLoading } from './hooks';
import { endSession } from './session';
import { store } from './store';

/**
 * Resolvers in the order in which `ask` was called: `answer(1, …)` settles the second request
 * since `beforeEach`, whichever effect made it.
 */
const waiting: ((value: string) => void)[] = [];
const ask = () => new Promise<string>((resolve) => waiting.push(resolve));
/**
 * An index with no request behind it is passed over silently, and the test would then hang on its
 * `await`.
 */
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
      const name = await ask();
      // `isCurrent` is asked after the wait, since another load may have begun in the meantime.
      if (name && isCurrent()) update({ holder: { name }, version: name });
    }),
    renew: singleFlight((_: { id: number }) => ask(), byBody),
    send: ask,
  }),
});

const isLoading = (effect = 'load') => Boolean(store.getState().loading.effects.permit?.[effect]);

beforeEach(() => {
  // Emptied in place, because `ask` and `answer` hold on to this very array.
  waiting.length = 0;
  // Puts back the model's own fields, the kept `version` included, but not the loading flags.
  permit.resetState();
});

test('an update replaces nested records whole, and a reducer leaves the old state untouched', () => {
  // This `holder` has no plate and takes the place of the whole record, so the plate is gone from
  // the state too.
  permit.update({ holder: { name: '张伟' } });
  const before = permit.getState();
  permit.rename('李强');
  expect(before).toEqual({ holder: { name: '张伟' }, version: '' });
  expect(store.getState()).toHaveProperty('permit', { holder: { name: '李强' }, version: '' });
});

test('of two overlapping loads the later one counts, and the overtaken one holds no flag up', async () => {
  const [first, second] = [permit.load(), permit.load()];
  answer(1, 'new');
  await second;
  expect([isLoading(), store.getState().loading.global]).toEqual([false, false]);
  const third = permit.load();
  // The overtaken first load neither writes 'old' nor lowers the flag that the third one now holds
  // up.
  answer(0, 'old');
  await first;
  expect([isLoading(), permit.getState().holder.name]).toEqual([true, 'new']);
  answer(2, 'newest');
  await third;
});

test('what he waits for still counts when a later reading of the app’s own is lost', async () => {
  const awaited = permit.load();
  // A quiet run skips the bookkeeping in `tracked`, so its end cannot lower the flag of the
  // awaited one.
  const own = quietly(() => permit.load());
  answer(1, '');
  await own;
  expect(isLoading()).toBe(true);
  answer(0, '张伟');
  await awaited;
  expect([isLoading(), permit.getState().holder.name]).toEqual([false, '张伟']);
});

test('runs that do not overtake each other keep the flag up until both have ended', async () => {
  const [first, second] = [permit.send(), permit.send()];
  answer(1, '');
  await second;
  // The flag follows the highest run still counted: of runs 7 and 8, when 8 ends, 7 is left and 7
  // > 0.
  expect(isLoading('send')).toBe(true);
  answer(0, '');
  await first;
  expect(isLoading('send')).toBe(false);
});

test('a screen’s own flag is up for the runs begun since it came, and for no earlier one', async () => {
  const former = permit.send();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => [useLoading(permit, 'send'), useOwnLoading(permit, 'send')], { wrapper });
  // If the former run has number 5, the own flag's mark is 6, and 5 > 6 fails; the next run gets 7
  // and passes.
  expect(result.current).toEqual([true, false]);
  // `void` keeps `act` from waiting for the run, which ends only once it is answered below.
  await act(async () => void permit.send());
  expect(result.current).toEqual([true, true]);
  await act(async () => answer(1, ''));
  expect(result.current).toEqual([true, false]);
  answer(0, '');
  await act(() => former);
});

test('a double tap joins the running action, while another record’s and a later one start anew', async () => {
  const taps = Promise.all([2, 3, 2].map((id) => permit.renew({ id })));
  // The third tap shares the first one's request, so three taps leave just two entries in
  // `waiting`.
  answer(0, 'two');
  answer(1, 'three');
  expect(await taps).toEqual(['two', 'three', 'two']);
  const again = permit.renew({ id: 2 });
  answer(2, 'again');
  expect(await again).toBe('again');
});

test('when a sign-in ends nothing of the user stays, not even an answer that arrives afterwards', async () => {
  permit.update({ holder: { name: '张伟' }, version: '1' });
  globalQueryClient.setQueryData(['pay'], 8000);
  const late = permit.load();
  endSession();
  expect(permit.getState()).toEqual({ holder: { name: '', plate: '' }, version: '1' });
  expect(globalQueryClient.getQueryData(['pay'])).toBeUndefined();
  expect(isLoading()).toBe(false);

  const next = permit.load();
  answer(0, 'late');
  await late;
  // The flag belongs to `next` by now. `late` still calls `update`, but its context is bound to
  // the ended session, so only the kept field `version` gets through.
  expect(isLoading()).toBe(true);
  expect(permit.getState()).toEqual({ holder: { name: '', plate: '' }, version: 'late' });

  answer(1, '李强');
  await next;
  expect(permit.getState().holder.name).toBe('李强');
});
