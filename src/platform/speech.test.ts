/*
 * Runs `speech` against a mocked expo-speech and checks what reaches the engine and what listeners
 * hear.
 */
import * as Speech from 'expo-speech';
import { speech } from './speech';

jest.mock('expo-speech', () => ({ speak: jest.fn(), stop: jest.fn() }));

test.each([
  ['onDone', 'finish'],
  ['onStopped', 'cancel'],
  ['onError', 'cancel'],
] as const)('an utterance is spoken in Chinese at the normal pace, and %s reports "%s"', async (ending, type) => {
  const heard = jest.fn();
  const subscription = speech.onUtterance(heard);
  await speech.speak('前方拥堵', 'jam');
  const [text, options] = jest.mocked(Speech.speak).mock.lastCall ?? [];
  // The default rate of 0.5 is doubled on its way to the engine, where 1 is normal.
  expect([text, options?.language, options?.rate]).toEqual(['前方拥堵', 'zh', 1]);

  // The mock never calls back, so the test plays the engine: a start, then one ending.
  for (const step of ['onStart', ending]) Reflect.get(options ?? {}, step)();
  expect(heard.mock.calls.flat()).toEqual([
    { type: 'start', utteranceId: 'jam' },
    { type, utteranceId: 'jam' },
  ]);
  subscription.remove();
});

test('a stop reaches the engine', async () => {
  await speech.stop();
  expect(Speech.stop).toHaveBeenCalledTimes(1);
});
