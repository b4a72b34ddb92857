/*
 * Drives Autosaves against a server whose answers the test releases one by one, so that saves,
 * reads, submissions and the end of a session can be made to overlap in a chosen order. The remark
 * of each body identifies the save, and `sent()` lists those that really went out. The last test
 * goes through the useAutosave hook instead and leaves the form by unmounting it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type Answer, SUCCESS } from '../http/envelope';
import { endSession } from '../store/session';
import { Autosaves } from './Autosaves';
import { useAutosave } from './useAutosave';

jest.mock('../hooks/useOnFocus');
jest.mock('../hooks/useOnReturn');

interface Entries {
  id: number;
  remark: string;
}

const ACCEPTED: Answer = { code: SUCCESS };
const LOST: Answer = { code: -1, transportFailure: 'connection' };

/**
 * The promise hands its resolve function to process.nextTick. Called from promise code, it settles
 * after the promise callbacks already pending.
 */
const tick = () => new Promise(process.nextTick);

/** A server that answers when told to. */
function open() {
  const answers: ((answer: Answer) => void)[] = [];
  const send = jest.fn((_: Entries) => new Promise<Answer>((resolve) => answers.push(resolve)));
  const autosaves = new Autosaves(send, ({ id }) => id);
  return {
    autosaves,
    sent: () => send.mock.calls.map(([{ remark }]) => remark),
    save: (remark: string) => autosaves.save({ id: 1, remark }),
    // The first tick lets a send that is about to start queue its resolver, the second lets the
    // outcome take effect. Answers go out oldest first, and with no send waiting nothing happens.
    async answer(answer: Answer) {
      await tick();
      answers.shift()?.(answer);
      await tick();
    },
  };
}

test('one save at a time, of which the latest waits; one that fails is held until another gets through', async () => {
  const { autosaves, sent, save, answer } = open();
  // 'a' goes out at once. 'b' and 'c' only replace the body held for record 1, so the loop finds
  // 'c' when 'a' is answered, and 'b' is never sent.
  for (const remark of ['a', 'b', 'c']) void save(remark);
  expect(sent()).toEqual(['a']);
  await answer(ACCEPTED);
  await answer(LOST);
  expect(sent()).toEqual(['a', 'c']);

  const takeUnsaved = await autosaves.reading(1);
  expect(takeUnsaved()).toEqual({ id: 1, remark: 'c' });
  // No save is running now, so flush sends the held 'c' again and waits for the new answer.
  const flushed = autosaves.flush();
  await answer(ACCEPTED);
  expect(await flushed).toBe(true);
  expect(autosaves.unsaved(1)).toBeUndefined();
  // The read began before the save got through, so its answer may lack it.
  expect(takeUnsaved()).toEqual({ id: 1, remark: 'c' });
});

test('a submission waits for the running save and is the last word, unless it fails', async () => {
  const { autosaves, sent, save, answer } = open();
  for (const [outcome, follows] of [
    [LOST, true],
    [ACCEPTED, false],
  ] as const) {
    void save('running');
    void save('waiting');
    const submit = jest.fn(async () => outcome);
    const submitted = autosaves.submit(1, submit);
    const read = jest.fn();
    void autosaves.reading(1).then(read);
    await tick();
    // The submission waits for 'running' to end, and the read waits for the submission, so neither
    // has begun.
    expect([submit, read].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
    await answer(ACCEPTED);
    await submitted;
    await tick();
    expect(read).toHaveBeenCalled();
    const count = sent().length;
    void save('later');
    // A failed submission reopens the record and 'later' goes out; an accepted one leaves it
    // closed, and the save sends nothing.
    expect(sent()).toHaveLength(follows ? count + 1 : count);
    await answer(ACCEPTED);
  }
  expect(sent()).not.toContain('waiting');
  // Calling the function that `reading` gives is what reopens the record; awaiting it alone would
  // leave the saves blocked.
  (await autosaves.reading(1))();
  void save('read again');
  expect(sent().at(-1)).toBe('read again');
});

test('the next user neither sees nor sends what the former one entered', async () => {
  const { autosaves, sent, save, answer } = open();
  void save('running');
  void save('waiting');
  const takeUnsaved = await autosaves.reading(1);
  endSession();
  await answer(LOST);
  expect(sent()).toEqual(['running']);
  // With nothing held, flush has no outcome to wait for and gives true.
  expect([autosaves.unsaved(1), autosaves.entered(1), await autosaves.flush()]).toEqual([undefined, undefined, true]);
  expect(takeUnsaved()).toBeUndefined();

  const submit = jest.fn(async () => ACCEPTED);
  void save('his own');
  void autosaves.submit(1, submit);
  // The submission noted its session before waiting for 'his own', finds another one afterwards
  // and gives up without sending.
  endSession();
  await answer(ACCEPTED);
  expect(submit).not.toHaveBeenCalled();
});

test.each([
  ['leaving a form saves it', () => {}, ['typed']],
  ['unless that is the end of the sign-in', endSession, []],
])('%s', async (_, leave, saved) => {
  const { autosaves, sent } = open();
  let remark = 'as read';
  const form = renderHook(() => useAutosave({ autosaves, id: 1, read: async () => ({ id: 1, remark }) }));
  // Lets the form's first read settle, so that 'as read' is the known copy from which 'typed'
  // differs.
  await act(tick);
  remark = 'typed';
  leave();
  form.unmount();
  await tick();
  expect(sent()).toEqual(saved);
});
