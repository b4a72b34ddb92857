/*
 * Runs `useSend` in a rendered form against a server in memory, and checks what goes out, what the
 * user is asked and told, and what is read again. A test queues the server's answers and readings,
 * opens a form with `open`, then presses, covers or closes it. Calls of unknown fate, uploaded
 * files and the server's clock are kept by modules and outlive a form, so each test begins with a
 * new session and a set clock. The answer to an alert has to be queued before the press that
 * brings it up.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, PropsWithChildren } from 'react';
import { alert } from '@/platform/alert';
import { toast } from '@/platform/toast';
import { isStartedQuietly } from '../async/quietly';
import type { Answer } from '../http/envelope';
import { noteServerTime } from '../http/serverClock';
import type { Focusable } from '../navigation/screenInView';
import { endSession } from '../store/session';
import { HARMLESS_TWICE, itsChange, itsFiles, itsNewRecord, type Mark } from './marks';
import { sendUnpressed } from './pendingSends';
import { SendBoundary, useIsBeingSent } from './SendBoundary';
import { watchSequel } from './sequel';
import { noteUploaded, takeFiles } from './uploadedFiles';
import { useReadAgain } from './useReadAgain';
import { type SendOptions, useSend } from './useSend';

jest.mock('@/platform/alert');
jest.mock('@/platform/toast');

interface Permit {
  plate: string;
  days?: number;
  photoId?: string;
  /** The time of the press. */
  at?: string;
}
interface Held extends Permit {
  driver: string;
  createTime: string;
}
type Navigation = NonNullable<ComponentProps<typeof NavigationContext>['value']>;
/**
 * A mark needs the server's reading, and `open` may create that server itself, so a test gives a
 * function from the reading to the mark.
 */
type Options = Omit<SendOptions<Permit, Permit, [Permit]>, 'mark'> & {
  mark?: (read: () => Promise<Answer<Held[]>>) => Mark<Permit>;
};

/**
 * Says only that no answer came. Whether the permit was stored depends on `arrives`, so a lost
 * call may have succeeded all the same.
 */
const LOST: Answer<never> = { code: -1, transportFailure: 'timeout' };
/**
 * `send` compares by reference, so it takes this very object to keep a permit out; a like refusal
 * written anew would be stored.
 */
const REFUSED: Answer<never> = { code: 0, message: '已有通行证' };
const NOW = '2026-06-15 10:00:00';
/**
 * An hour before the press is well past the minute of doubt in `itsNewRecord`, so a permit of this
 * time surely counts as older.
 */
const EARLIER = '2026-06-15 09:00:00';

/** A server that holds permits. It answers in turn, and keeps what it does not refuse unless the call never arrives. */
function createServer(held: Held[] = []) {
  const server = {
    held,
    answers: [] as Answer<Permit>[],
    arrives: true,
    readings: [] as Answer<never>[],
    send: jest.fn(async (permit: Permit): Promise<Answer<Permit>> => {
      const answer = server.answers.length > 0 ? server.answers.shift() : { code: 1, message: '已续期', data: permit };
      // With LOST and `arrives` true the permit is held although the sender cannot know it, which
      // is the case that a mark has to detect.
      if (answer !== REFUSED && server.arrives) server.held.push({ ...permit, driver: '王', createTime: NOW });
      return answer;
    }),
    read: jest.fn(async (): Promise<Answer<Held[]>> => server.readings.shift() ?? { code: 1, data: [...server.held] }),
  };
  return server;
}

/** A form that another screen can cover. */
function open({ mark, ...options }: Options = {}, server = createServer()) {
  // The navigation object reads this variable at each call, so `cover` takes effect without a new
  // drawing.
  let isFocused = true;
  const focusListeners = new Set<() => void>();
  const screen: Focusable = {
    isFocused: () => isFocused,
    addListener(_event, listener) {
      focusListeners.add(listener);
      return () => void focusListeners.delete(listener);
    },
  };
  // An `onDone` among the options takes the place of this one, which then stays uncalled.
  const onDone = jest.fn();
  const { result, rerender, unmount } = renderHook(
    ({ isOpen }: { isOpen: boolean }) => ({
      send: useSend(server.send, { onDone, isOpen, mark: mark?.(server.read), ...options }),
      isFrozen: useIsBeingSent(),
    }),
    {
      initialProps: { isOpen: true },
      wrapper: ({ children }: PropsWithChildren) => (
        <NavigationContext value={{ ...screen, getParent: () => undefined } as Navigation}>
          <SendBoundary>{children}</SendBoundary>
        </NavigationContext>
      ),
    },
  );
  return {
    server,
    send: server.send,
    onDone,
    close: unmount,
    setOpen: (isOpen: boolean) => rerender({ isOpen }),
    press: (permit: Permit) => act(() => result.current.send[0](permit)),
    // Gives the promise without awaiting it, so that a test can cover, close or reopen the form
    // while the send still runs.
    start(permit: Permit) {
      let sent: Promise<unknown> | undefined;
      act(() => {
        sent = result.current.send[0](permit);
      });
      return sent;
    },
    isFrozen: () => result.current.isFrozen,
    cover(covered: boolean) {
      isFocused = !covered;
      // Listeners hear of the return only, after the flag has changed. The copy keeps those that
      // are added or removed meanwhile from altering this round.
      if (!covered) for (const listener of [...focusListeners]) listener();
    },
  };
}

/**
 * Presses the button with this text as soon as the next alert opens. It serves one alert; if none
 * comes, it stays queued and would answer a later one.
 */
const answerAlert = (answer: string) =>
  jest.mocked(alert).mockImplementationOnce(({ buttons }) => buttons?.find(({ text }) => text === answer)?.onPress?.());
/**
 * The titles of all alerts since the mock was last cleared, so within a loop the count adds up.
 */
const questions = () => jest.mocked(alert).mock.calls.map(([{ title }]) => title);

beforeEach(() => {
  endSession();
  // This is ten o'clock at UTC+8, the time in NOW. A permit that the server stores is therefore
  // not older than the press.
  noteServerTime('Mon, 15 Jun 2026 02:00:00 GMT');
});

const PERMIT: Permit = { plate: '沪A1', days: 7 };
/**
 * The days are compared as texts, so 7 matches '7', and two permits without days match too.
 */
const hasEntries = (held: Held, { plate, days }: Permit) => held.plate === plate && String(held.days) === String(days);
const isHis = (held: Held, permit: Permit) => held.driver === '王' && hasEntries(held, permit);

/** His own permits are listed to him. */
const newPermit = (read: () => Promise<Answer<Held[]>>) =>
  itsNewRecord(async () => {
    // The code of the answer is kept, so a lost or refused reading still tells nothing. Without
    // the filter the colleague's permit, which has the same entries and the time NOW, would pass
    // for his.
    const answer = await read();
    return answer && { ...answer, data: answer.data?.filter(({ driver }) => driver === '王') };
  }, hasEntries);

/** What is there before the press: the colleague's like permit and an older one of his own. */
const ALIKE: Held[] = [
  { ...PERMIT, driver: '李', createTime: NOW },
  { ...PERMIT, driver: '王', createTime: EARLIER },
];

// Each row has a mark and the permit to press. For 'its change' the record before the press has 1
// day instead of 7; otherwise `itsChange` would leave no trace and could tell nothing.
describe.each<[string, Options['mark'], Permit]>([
  ['its files', itsFiles, { ...PERMIT, photoId: 'photo' }],
  ['its new record', newPermit, PERMIT],
  [
    'its change',
    (read) => itsChange(read, [{ ...PERMIT, days: 1, driver: '王', createTime: EARLIER }], (all) => all.some(isNew)),
    PERMIT,
  ],
  ['none', undefined, PERMIT],
])('after a lost answer a success is claimed on the mark of the press alone: %s', (name, mark, permit) => {
  const canTell = name !== 'none';
  // Noting the id again clears what earlier entries did with it, so the file is once more a mark
  // for its next press.
  beforeEach(() => noteUploaded('photo'));

  test('the call never arrived, though others like it are there', async () => {
    // The copy matters, as the server pushes into its list and ALIKE is used by every case.
    const { server, press, onDone } = open({ mark }, createServer([...ALIKE]));
    server.arrives = false;
    server.answers = [LOST];
    expect(await press(permit)).toBe('unanswered');
    expect(onDone).not.toHaveBeenCalled();
    expect(toast.success).not.toHaveBeenCalled();

    server.arrives = true;
    // With a mark the reading shows that nothing arrived, and the repeat goes out unasked. Without
    // one nobody can tell, so he has to confirm.
    if (!canTell) answerAlert('确定');
    expect(await press(permit)).toBe('done');
    expect(questions()).toHaveLength(canTell ? 0 : 1);
    expect(server.held).toHaveLength(ALIKE.length + 1);
  });

  test('the call arrived, and is found at once or at the next press', async () => {
    // With no queued reading the look-up right after the loss succeeds. A lost or refused one
    // leaves the matter open until the next press looks again.
    for (const readings of [[], [LOST], [REFUSED]]) {
      jest.clearAllMocks();
      const { server, press, onDone } = open({ mark }, createServer([...ALIKE]));
      server.answers = [LOST];
      server.readings = [...readings];
      const isFound = canTell && readings.length === 0;
      expect(await press(permit)).toBe(isFound ? 'done' : 'unanswered');
      if (!isFound) {
        if (!canTell) answerAlert('取消');
        expect(await press(permit)).toBe(canTell ? 'done' : 'declined');
      }
      // One more than before in every case: the second press has not sent the permit again.
      expect(server.held).toHaveLength(ALIKE.length + 1);
      expect(onDone).toHaveBeenCalledTimes(canTell ? 1 : 0);
      // The server's own message was lost with its answer, so the general words stand in for
      // '已续期'.
      expect(jest.mocked(toast.success).mock.calls).toEqual(canTell ? [['操作成功']] : []);
      // `beforeEach` does not run between the rounds of this loop, so the pending call and the
      // taken file are cleared here.
      endSession();
      noteUploaded('photo');
    }
  });
});

/** The change that the fixture's permits do not have before the press. */
function isNew(held: Held) {
  // In ALIKE the colleague's permit fails on the driver and his own on the time, so a match can
  // come from this press alone.
  return isHis(held, PERMIT) && held.createTime === NOW;
}

test('a file that other entries have taken along, or that was there before, is no mark', async () => {
  noteUploaded('taken');
  const { server, press } = open({ mark: itsFiles });
  server.answers = [LOST, LOST];
  server.readings = [LOST, LOST];
  await press({ ...PERMIT, photoId: 'taken' });
  answerAlert('确定');
  // The former version is in, and this one may not be.
  server.held.length = 0;
  await press({ ...PERMIT, days: 3, photoId: 'taken' });
  answerAlert('取消');
  // The record does hold 'taken' by now, but the entries with 7 days took it before those with 3.
  // `takeFiles` gave the second call no trace, so he is asked instead of told of a success.
  expect(await press({ ...PERMIT, days: 3, photoId: 'taken' })).toBe('declined');
  // This id was never noted as uploaded, so it leaves no trace, and the server's answer alone
  // decides.
  expect(await open({ mark: itsFiles }).press({ ...PERMIT, photoId: 'stored' })).toBe('done');

  // A record that was refused by its audit still holds them.
  noteUploaded('refused');
  const again = open({ mark: itsFiles });
  await again.press({ ...PERMIT, photoId: 'refused' });
  again.server.answers = [LOST];
  again.server.arrives = false;
  // The list still shows the file from the first press, which succeeded. Finding it there must not
  // pass for the arrival of the second, which never reached the server.
  expect(await again.press({ ...PERMIT, photoId: 'refused' })).toBe('unanswered');

  noteUploaded('saved');
  const form = open({ mark: itsFiles });
  form.server.arrives = false;
  form.server.answers = [LOST];
  await form.press({ ...PERMIT, photoId: 'saved' });
  form.server.held.push({ ...PERMIT, photoId: 'saved', driver: '王', createTime: NOW });
  // The text differs from the permit that took the file first, so the file becomes shared. From
  // then on `holdsFileOf` gives undefined, although the record pushed above contains it.
  takeFiles({ photoId: 'saved' }, 'autosave');
  answerAlert('取消');
  expect(await form.press({ ...PERMIT, photoId: 'saved' })).toBe('declined');
});

test.each<[string, Options, string[], number]>([
  ['entries that are corrected meanwhile are told of', {}, ['上次提交已成功，此后的修改未提交'], 1],
  ['a save sends them', { mark: (read) => itsFiles(read, { isReplaced: ({ days }) => days === 7 }) }, [], 2],
  ['when and where he pressed is no entry', { entriesOf: ({ plate }) => plate }, [], 1],
])('a call that has arrived is not repeated: %s', async (_, options, asked, sends) => {
  noteUploaded('photo');
  const { server, press, send } = open({ mark: itsFiles, ...options });
  server.answers = [LOST];
  // The reading that follows the loss fails as well, so the first press ends in doubt and the
  // second has to find the call.
  server.readings = [LOST];
  await press({ ...PERMIT, photoId: 'photo' });
  // The former call had 7 days, this press has 3. By default he is told that the change was not
  // sent; where the former call is replaced, it goes out; where only the plate is compared,
  // nothing differs.
  expect(await press({ ...PERMIT, days: 3, photoId: 'photo' })).toBe('done');
  expect(questions()).toEqual(asked);
  expect(send).toHaveBeenCalledTimes(sends);
});

test('a reading that looks for a lost call holds the form for ten seconds', async () => {
  jest.useFakeTimers();
  noteUploaded('photo');
  const { server, start } = open({ mark: itsFiles });
  server.answers = [LOST];
  // This reading never ends, so only the time limit can release the form: not yet at 9,999 ms, but
  // at 10,000.
  server.read.mockImplementationOnce(() => new Promise(() => {}));
  const ended = jest.fn();
  void start({ ...PERMIT, photoId: 'photo' })?.then(ended);
  await act(() => jest.advanceTimersByTimeAsync(9_999));
  expect(ended).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(ended).toHaveBeenCalledWith('unanswered');
  jest.useRealTimers();
});

test('a new record that the server has written in its own way is asked about before a repeat', async () => {
  const { server, press } = open({ mark: newPermit });
  server.answers = [LOST];
  server.arrives = false;
  // The space after the plate makes `hasEntries` fail, but the row is as new as the press.
  // `itsNewRecord` then gives undefined rather than false, and a repeat needs his consent.
  server.held.push({ ...PERMIT, plate: '沪A1 ', driver: '王', createTime: NOW });
  answerAlert('取消');
  for (const outcome of ['unanswered', 'declined']) expect(await press(PERMIT)).toBe(outcome);
});

test('after a lost answer the screen is read again, also by the reading that looks for the mark', async () => {
  noteUploaded('photo');
  for (const permit of [PERMIT, { ...PERMIT, photoId: 'photo' }]) {
    const server = createServer();
    server.answers = [LOST];
    // The mark reads through the same function as `reread`, so its reading serves for both. The
    // permit without a photo leaves no trace and is read by `reread` alone: one reading either
    // way.
    await open({ mark: itsFiles, reread: server.read }, server).press(permit);
    expect(server.read).toHaveBeenCalledTimes(1);
  }
});

test('a call of unknown fate is remembered for the same entries when the form is opened again, and harmless repeats are not asked about', async () => {
  const server = createServer();
  // The last number is the total of questions so far. For 'order 4' the time a day later is
  // another entry, while 11:05 is ten minutes from 10:55, within the hour that `isSameEntry`
  // allows, and brings the second question.
  for (const [about, permit, options, asked] of [
    ['order 1', PERMIT, {}, 0],
    ['order 2', PERMIT, {}, 0],
    ['order 1', { ...PERMIT, days: 3 }, {}, 0],
    ['order 1', PERMIT, {}, 1],
    ['order 3', PERMIT, { mark: () => HARMLESS_TWICE }, 1],
    ['order 3', PERMIT, { mark: () => HARMLESS_TWICE }, 1],
    // The form fills in the time of its opening.
    ['order 4', { ...PERMIT, at: '2026-06-15 10:55:00' }, {}, 1],
    ['order 4', { ...PERMIT, at: '2026-06-16 11:05:00' }, {}, 1],
    ['order 4', { ...PERMIT, at: '2026-06-15 11:05:00' }, {}, 2],
  ] as const) {
    server.answers = [LOST];
    const form = open({ about, ...options }, server);
    if (asked > questions().length) answerAlert('确定');
    await form.press(permit);
    // The form is gone before the next row, so what is remembered can only come from the list of
    // pending calls.
    form.close();
    expect(questions()).toHaveLength(asked);
  }
  // That list counts calls of the current session only, so 'order 1' is no longer asked about and
  // the total stays at 2.
  endSession();
  await open({ about: 'order 1' }, server).press(PERMIT);
  expect(questions()).toHaveLength(2);
});

test('a call without a press of its own is asked about like a pressed one, unless the next takes its place', async () => {
  const server = createServer();
  // `isReplaced` is given the former body: a lost call with 7 days may be overtaken unasked, one
  // with 3 may not.
  const mark: Mark<Permit> = { ...HARMLESS_TWICE, isReplaced: ({ days }) => days === 7 };
  for (const [days, asked] of [
    [7, 0],
    [3, 1],
  ] as const) {
    server.answers = [LOST];
    // Ids come as numbers or texts.
    await sendUnpressed(server.send, { ...PERMIT, days }, { about: 12 });
    if (asked) answerAlert('取消');
    await open({ about: '12', mark: () => mark }, server).press({ ...PERMIT, days: 5 });
    expect(questions()).toHaveLength(asked);
  }
});

test('a form that is opened again joins the call of the same entries, and only a save waits for that of others', async () => {
  const server = createServer();
  let answer = (_: Answer<Permit>) => {};
  server.send.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  const former = open({}, server);
  const sent = former.start(PERMIT);
  await act(async () => {});
  former.close();
  const again = open({}, server);
  const repeated = again.start(PERMIT);
  const saved = open({ mark: () => HARMLESS_TWICE }, server).start({ ...PERMIT, days: 5 });
  const other = open({}, server).start({ ...PERMIT, days: 3 });
  await act(async () => {});
  // `again` has joined the running call and `saved` waits for it, so only `other` has added a call
  // of its own.
  expect(server.send.mock.calls).toEqual([[PERMIT], [{ ...PERMIT, days: 3 }]]);
  await act(async () => answer({ code: 1, message: '已续期', data: PERMIT }));
  await act(() => Promise.all([sent, repeated, other, saved]));
  expect(server.send).toHaveBeenLastCalledWith({ ...PERMIT, days: 5 });
  expect(former.onDone).not.toHaveBeenCalled();
  expect(again.onDone).toHaveBeenCalledWith(PERMIT, PERMIT, false);
  expect(alert).not.toHaveBeenCalled();
});

test('a row whose action is found at the next press is read again, as the reading after the loss may have been lost', async () => {
  const reread = jest.fn();
  const { server, press } = open({ record: ({ plate }) => plate, mark: (read) => itsNewRecord(read, isHis), reread });
  server.answers = [LOST];
  server.readings = [LOST];
  // The first press reads again after the loss. The second finds the permit by its mark and sends
  // nothing, yet the row may still show the old state, so it is read once more.
  for (const readings of [1, 2]) {
    await press(PERMIT);
    expect(reread).toHaveBeenCalledTimes(readings);
  }
  expect(server.send).toHaveBeenCalledTimes(1);
});

test('while a form looks for a lost call, another opening of it may send', async () => {
  const server = createServer();
  server.answers = [LOST];
  await open({}, server).press(PERMIT);
  const confirm: (() => void)[] = [];
  for (const _ of ['former', 'later']) {
    // The presses are kept back until both openings have asked; only then are both confirmed
    // together. The last button is taken for the confirming one.
    jest.mocked(alert).mockImplementationOnce(({ buttons }) => void confirm.push(() => buttons?.at(-1)?.onPress?.()));
  }
  const openings = [open({}, server), open({}, server)].map(({ start }) => start(PERMIT));
  await act(async () => {});
  await act(async () => {
    for (const press of confirm) press();
    await Promise.all(openings);
  });
  // The lost press is one of these two, so both confirmations together have added a single call.
  expect(server.send).toHaveBeenCalledTimes(2);
});

test('he is asked before a form goes out twice that differs only in a photo taken anew, as its first call was still running', async () => {
  const server = createServer();
  let answer = (_: Answer<Permit>) => {};
  server.send.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  // `isSameAnew` leaves out ids that are known as uploaded. Both permits then come down to the
  // same plate and days.
  for (const id of ['photo', 'anew']) noteUploaded(id);
  const sent = open({}, server).start({ ...PERMIT, photoId: 'photo' });
  await act(async () => {});
  const repeated = open({}, server).start({ ...PERMIT, photoId: 'anew' });
  answerAlert('取消');
  await act(async () => answer({ code: 1 }));
  await act(() => Promise.all([sent, repeated]));
  expect(questions()).toEqual(['上次提交已成功，仍然提交？']);
  expect(server.send).toHaveBeenCalledTimes(1);
});

test('what was not done has its own sequel, and a refusal is followed by no reading', async () => {
  const onFailed = jest.fn();
  const reread = jest.fn();
  const { server, press, onDone } = open({ onFailed, reread });
  server.answers = [REFUSED, LOST];
  for (const outcome of ['refused', 'unanswered']) expect(await press(PERMIT)).toBe(outcome);
  expect(onFailed.mock.calls.map(([answer]) => answer)).toEqual([REFUSED, LOST]);
  expect(reread).toHaveBeenCalledTimes(1);
  expect(onDone).not.toHaveBeenCalled();
});

test('what he sees is read again when a repeat is refused, as the lost call may have done it already', async () => {
  const reread = jest.fn();
  const { server, press } = open({ reread, mark: () => HARMLESS_TWICE });
  server.answers = [LOST, REFUSED, REFUSED];
  // The loss is followed by a reading, and so is the refusal right after it. The second refusal
  // has no lost call before it, so the count stays at 2.
  for (const readings of [1, 2, 2]) {
    await press(PERMIT);
    expect(reread).toHaveBeenCalledTimes(readings);
  }
});

test('the freeze ends with the answer; only a row stays busy until it has been read again', async () => {
  for (const record of [undefined, ({ plate }: Permit) => plate]) {
    let finish = (_: Permit) => {};
    let read = () => {};
    const prepare = () => new Promise<Permit>((resolve) => (finish = resolve));
    const reread = () => new Promise<void>((resolve) => (read = resolve));
    const { start, isFrozen } = open({ record, prepare, reread });
    const ended = jest.fn();
    void start(PERMIT)?.then(ended);
    expect(isFrozen()).toBe(!record);
    await act(async () => finish(PERMIT));
    expect(isFrozen()).toBe(false);
    // A form's send has ended here although `reread` still runs; a row's ends only after `read()`
    // below.
    expect(ended).toHaveBeenCalledTimes(record ? 0 : 1);
    await act(async () => read());
    expect(ended).toHaveBeenCalledTimes(1);
  }
});

test('what follows belongs to the form that was sent, when it is in view', async () => {
  const onArrived = jest.fn();
  // The last entry lists the `isLate` values that `onDone` gets once the screen is back: one late
  // call for a covered form, none for a row or a drawer that was closed.
  for (const [record, leave, follows] of [
    [undefined, 'screen', [true]],
    [({ plate }: Permit) => plate, 'screen', []],
    [undefined, 'drawer', []],
  ] as const) {
    let finish = (_: Permit) => {};
    const prepare = () => new Promise<Permit>((resolve) => (finish = resolve));
    const form = open({ record, prepare, onArrived });
    const sent = form.start(PERMIT);
    if (leave === 'screen') form.cover(true);
    else form.setOpen(false);
    expect(form.isFrozen()).toBe(!record && leave === 'screen');
    // Opening the drawer again does not revive the former opening, so `onDone` stays uncalled even
    // though the form is open when the send ends.
    if (leave === 'drawer') form.setOpen(true);
    await act(async () => {
      finish(PERMIT);
      await sent;
    });
    expect(form.onDone).not.toHaveBeenCalled();
    form.cover(false);
    expect(form.onDone.mock.calls.map(([, , isLate]) => isLate)).toEqual(follows);
  }
  // Once per row: unlike `onDone`, it does not depend on what is in view.
  expect(onArrived).toHaveBeenCalledTimes(3);
});

test('where the sequel says enough, he is told only when he does not see it', async () => {
  const { server, press, start, cover, setOpen } = open({ tell: '', mark: newPermit });
  await press(PERMIT);
  expect(toast.success).not.toHaveBeenCalled();
  server.answers = [LOST];
  await press(PERMIT);
  cover(true);
  await press(PERMIT);
  cover(false);
  const sent = start(PERMIT);
  setOpen(false);
  await act(async () => void (await sent));
  // One each for the success found after a lost answer, the one under a covering screen and the
  // one after closing; the first press, in full view, adds none.
  expect(jest.mocked(toast.success).mock.calls).toEqual(Array(3).fill(['操作成功']));
});

test('a success that its sequel was to tell is told once that is lost, and not for a later send', async () => {
  const losses: (() => void)[] = [];
  const { press, start } = open({ tell: '', onDone: () => losses.push(watchSequel()) });
  await press(PERMIT);
  losses[0]?.();
  // The first loss has already used up the word that was left to the sequel, so a second one tells
  // nothing.
  losses[0]?.();
  expect(jest.mocked(toast.success).mock.calls).toEqual([['操作成功']]);
  await press(PERMIT);
  const next = start(PERMIT);
  // A new send has begun by now, so a failed reading may no longer announce the success before it.
  losses[1]?.();
  expect(toast.success).toHaveBeenCalledTimes(1);
  await act(async () => void (await next));
});

test('once he has signed out, nothing more is sent, read or told for him', async () => {
  const waiting = open({
    prepare: async (permit) => {
      // The session ends between the press and the call, so the prepared body must not go out.
      endSession();
      return permit;
    },
  });
  await waiting.press(PERMIT);
  expect(waiting.send).not.toHaveBeenCalled();

  const onFailed = jest.fn();
  const sending = open({ onFailed, mark: itsFiles });
  sending.send.mockImplementationOnce(async () => {
    // Here it ends while the call is out: neither the look-up for the mark nor `onFailed` may
    // follow.
    endSession();
    return LOST;
  });
  await sending.press(PERMIT);
  expect([sending.server.read, onFailed].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);

  const server = createServer();
  let answer = (_: Answer<Permit>) => {};
  server.send.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  for (const { start } of [open({}, server), open({}, server)]) void start(PERMIT);
  await act(async () => {});
  endSession();
  await act(async () => answer(LOST));
  // The second opening was waiting for the first one's call. Its loss would normally raise a
  // question, but the user it concerns has gone.
  expect(alert).not.toHaveBeenCalled();
});

test('nothing is sent without a body, or before a needed look-up has answered', async () => {
  const reload = jest.fn();
  for (const options of [{ prepare: () => undefined }, { needs: [{ status: 'lost', reload }] }] satisfies Options[]) {
    const { press, send } = open(options);
    expect(await press(PERMIT)).toBeUndefined();
    expect(send).not.toHaveBeenCalled();
  }
  // Only the second form has a look-up to repeat; its press starts that instead of the send.
  expect(reload).toHaveBeenCalledTimes(1);
});

test('what he has gone on to is read again when a send ends late, without his noticing', async () => {
  const read = jest.fn(async () => {});
  const list = renderHook(() => useReadAgain(read));
  await list.result.current();
  const quiet: boolean[] = [];
  // `cover` can be named here before `open` has returned, since `onDone` runs only after a press.
  const { press, cover } = open({ reread: () => void quiet.push(isStartedQuietly()), onDone: () => cover(true) });
  await press(PERMIT);
  expect(read).toHaveBeenCalledTimes(1);
  await press(PERMIT);
  expect(read).toHaveBeenCalledTimes(2);
  // The first press ends in view, and its `onDone` then covers the form. The second therefore ends
  // out of view, where its reading is quiet and the list is read again too.
  expect(quiet).toEqual([false, true]);
});
