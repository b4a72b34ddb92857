import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, PropsWithChildren } from 'react';
import { alert } from '@/platform/alert';
import { toast } from '@/platform/toast';
import type { Answer } from '../http/envelope';
import type { Focusable } from '../navigation/screenInView';
import { endSession } from '../store/session';
import { SendBoundary, useIsBeingSent } from './SendBoundary';
import { useReadAgain } from './useReadAgain';
import { type SendOptions, useSend } from './useSend';

jest.mock('@/platform/alert');
jest.mock('@/platform/toast');

interface Permit {
  id: number;
  days?: number;
  /** The time of the press. */
  at?: string;
}
type Navigation = NonNullable<ComponentProps<typeof NavigationContext>['value']>;
type Options = SendOptions<Permit, Permit, Permit[], [Permit]>;

const LOST: Answer<never> = { code: -1, transportFailure: 'timeout' };
const REFUSED: Answer<never> = { code: 0, message: '已有通行证' };

/** A screen that another can cover, before a server that holds permits. */
function open(options: Options = {}, reading: 'reread' | 'find' = 'reread') {
  let isFocused = true;
  const focusListeners = new Set<() => void>();
  const screen: Focusable = {
    isFocused: () => isFocused,
    addListener(_event, listener) {
      focusListeners.add(listener);
      return () => void focusListeners.delete(listener);
    },
  };

  const server = { held: [] as Permit[], answers: [] as Answer<Permit>[], isReadable: true };
  const send = jest.fn(async (permit: Permit): Promise<Answer<Permit>> => {
    server.held.push(permit);
    return server.answers.shift() ?? { code: 1, message: '已续期', data: permit };
  });
  const reread = jest.fn(
    async (): Promise<Answer<Permit[]>> => (server.isReadable ? { code: 1, data: [...server.held] } : LOST),
  );
  const onDone = jest.fn();

  const { result } = renderHook(
    () => ({
      send: useSend(send, {
        [reading]: reread,
        onDone,
        isDone: (held, { id }) => held?.some((one) => one.id === id) ?? false,
        ...options,
      }),
      isFrozen: useIsBeingSent(),
    }),
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <NavigationContext value={{ ...screen, getParent: () => undefined } as Navigation}>
          <SendBoundary>{children}</SendBoundary>
        </NavigationContext>
      ),
    },
  );
  return {
    server,
    send,
    reread,
    onDone,
    press: (permit: Permit) => act(() => result.current.send[0](permit)),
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
      if (!covered) for (const listener of [...focusListeners]) listener();
    },
  };
}

test('a lost answer is followed by a look at what the server holds, and a call that arrived leads on', async () => {
  const { server, press, onDone } = open();
  server.answers = [LOST];
  expect(await press({ id: 1 })).toBe('done');
  expect(toast.success).toHaveBeenCalledWith('操作成功');
  expect(onDone).toHaveBeenCalledTimes(1);
});

test.each<[string, Permit]>([
  ['the same entries are not sent again', { id: 1, at: '10:01' }],
  ['nor are corrected ones, of which he is told', { id: 1, days: 7 }],
])('while nothing can be read the form stays; the next press looks first: %s', async (_, next) => {
  const { server, press, send, onDone } = open({ entriesOf: ({ id, days }) => [id, days] });
  server.answers = [LOST];
  server.isReadable = false;
  expect(await press({ id: 1 })).toBe('unanswered');
  expect(onDone).not.toHaveBeenCalled();

  server.isReadable = true;
  expect(await press(next)).toBe('done');
  expect(send).toHaveBeenCalledTimes(1);
  expect(onDone).toHaveBeenCalledTimes(1);
  const corrected = expect.objectContaining({ title: '上次提交已成功，此后的修改未提交' });
  if (next.days) expect(alert).toHaveBeenCalledWith(corrected);
  else expect(alert).not.toHaveBeenCalled();
});

test('a save takes up the corrections made since its answer was lost', async () => {
  const { server, press, send } = open({ canAmend: true });
  server.answers = [LOST];
  server.isReadable = false;
  await press({ id: 1 });
  server.isReadable = true;
  expect(await press({ id: 1, days: 7 })).toBe('done');
  expect(send.mock.calls).toEqual([[{ id: 1 }], [{ id: 1, days: 7 }]]);
  expect(alert).not.toHaveBeenCalled();
});

test('what was not done has its own sequel', async () => {
  const onFailed = jest.fn();
  const { server, press } = open({ isDone: () => false, onFailed });
  server.answers = [REFUSED, LOST];
  for (const outcome of ['refused', 'unanswered', 'done']) expect(await press({ id: 1 })).toBe(outcome);
  expect(onFailed.mock.calls.map(([answer]) => answer)).toEqual([REFUSED, LOST]);
});

test('a look for what was sent follows a lost answer only, and a list elsewhere shows the change either way', async () => {
  const refresh = jest.fn();
  const { server, press, reread: find, onDone, cover } = open({ refresh, tell: '' }, 'find');
  server.answers = [REFUSED];
  await press({ id: 1 });
  expect(refresh).not.toHaveBeenCalled();

  await press({ id: 2 });
  expect([find, refresh].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  expect(toast.success).not.toHaveBeenCalled();

  server.answers = [LOST];
  await press({ id: 3 });
  expect([find, refresh, onDone].map(({ mock }) => mock.calls.length)).toEqual([1, 2, 2]);
  // Nor does he see what follows once he has left.
  cover(true);
  await press({ id: 4 });
  expect(jest.mocked(toast.success).mock.calls).toEqual([['操作成功'], ['操作成功']]);
});

test.each<[string, Options, boolean]>([
  ['nothing can be read', {}, false],
  ['what is read cannot tell', { isDone: () => undefined }, true],
])('what still cannot be known is for the user to decide: %s', async (_, options, isReadable) => {
  const { server, press, send } = open(options);
  server.answers = [LOST, LOST];
  server.isReadable = isReadable;
  await press({ id: 1 });
  for (const [text, sends] of [
    ['取消', 1],
    ['确定', 2],
  ] as const) {
    jest
      .mocked(alert)
      .mockImplementationOnce(({ buttons }) => buttons?.find((button) => button.text === text)?.onPress?.());
    await press({ id: 1 });
    expect(send).toHaveBeenCalledTimes(sends);
  }
});

test('a refusal leaves all as it was, unless the state may have changed', async () => {
  for (const [rereadRefused, reads] of [
    [false, 0],
    [true, 1],
  ] as const) {
    const { server, press, reread, onDone } = open({ rereadRefused });
    server.answers = [REFUSED];
    expect(await press({ id: 1 })).toBe('refused');
    expect(reread).toHaveBeenCalledTimes(reads);
    expect(onDone).not.toHaveBeenCalled();
  }
});

test('a form is frozen while it is sent, and led on only in view; the action on a row does neither', async () => {
  for (const record of [undefined, ({ id }: Permit) => id]) {
    let finish = (_: Permit) => {};
    const prepare = () => new Promise<Permit>((resolve) => (finish = resolve));
    const onArrived = jest.fn();
    const { start, onDone, cover, isFrozen } = open({ record, prepare, onArrived });
    const sent = start({ id: 1 });
    expect(isFrozen()).toBe(!record);

    cover(true);
    await act(async () => {
      finish({ id: 1 });
      await sent;
    });
    expect(isFrozen()).toBe(false);
    expect(onArrived).toHaveBeenCalledTimes(1);
    expect(onDone).not.toHaveBeenCalled();
    cover(false);
    expect(onDone).toHaveBeenCalledTimes(record ? 0 : 1);
  }
});

test('once he has signed out, nothing more is sent, read or told for him', async () => {
  const waiting = open({
    prepare: async (permit) => {
      endSession();
      return permit;
    },
  });
  await waiting.press({ id: 1 });
  expect(waiting.send).not.toHaveBeenCalled();

  const onFailed = jest.fn();
  const sending = open({ onFailed });
  sending.send.mockImplementationOnce(async () => {
    endSession();
    return LOST;
  });
  await sending.press({ id: 1 });
  expect([sending.reread, onFailed].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});

test('nothing is sent without a body, or before a needed look-up has answered', async () => {
  const reload = jest.fn();
  for (const options of [{ prepare: () => undefined }, { needs: [{ status: 'lost', reload }] }] satisfies Options[]) {
    const { press, send } = open(options);
    expect(await press({ id: 1 })).toBeUndefined();
    expect(send).not.toHaveBeenCalled();
  }
  expect(reload).toHaveBeenCalledTimes(1);
});

test('a form that has gone before its answer lets go of the screen', () => {
  const screen = renderHook(useIsBeingSent);
  const drawer = renderHook(() => useSend(() => new Promise<Answer>(() => {}), { prepare: () => ({}) }));
  act(() => void drawer.result.current[0]());
  expect(screen.result.current).toBe(true);
  drawer.unmount();
  expect(screen.result.current).toBe(false);
});

test('what he has gone on to is read again when a send ends late', async () => {
  const read = jest.fn(async () => {});
  const list = renderHook(() => useReadAgain(read));
  await list.result.current();
  const { press, cover } = open();
  await press({ id: 1 });
  expect(read).toHaveBeenCalledTimes(1);
  cover(true);
  await press({ id: 2 });
  expect(read).toHaveBeenCalledTimes(2);
});
