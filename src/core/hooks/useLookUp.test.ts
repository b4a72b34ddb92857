import { act, renderHook } from '@testing-library/react-native';
import { toast } from '@/platform/toast';
import type { Answer } from '../http/envelope';
import { requireAnswers, useLookUp } from './useLookUp';

const DROPPED: Answer<string> = { code: -1, transportFailure: 'connection' };
const REFUSED: Answer<string> = { code: -1, message: '无此车辆' };
const good = (data: string) => ({ code: 1, data });

function show(first: string | undefined) {
  const calls: ((answer: Answer<string>) => void)[] = [];
  const endpoint = (_: string) => new Promise<Answer<string>>((resolve) => calls.push(resolve));
  const hook = renderHook((question: string | undefined) => useLookUp(endpoint, question), { initialProps: first });
  const answer = (call: number, given: Answer<string>) => act(async () => calls[call]?.(given));
  return { ...hook, calls, answer };
}

test('an answer goes with its question, however late it comes', async () => {
  const { result, rerender, answer, calls } = show('A');
  await answer(0, good('a'));
  rerender('B');
  expect(result.current).toMatchObject({ status: 'pending', data: null });
  rerender('C');
  await answer(1, good('b'));
  expect(result.current).toMatchObject({ status: 'pending', data: null });
  rerender(undefined);
  await answer(2, good('c'));
  expect(result.current).toMatchObject({ status: 'answered', data: null });
  expect(calls).toHaveLength(3);
});

test.each<[string, Answer<string>, Answer<string>, object]>([
  ['a dropped call is no answer', DROPPED, DROPPED, { status: 'lost' }],
  ['nor is a bare HTTP error', undefined, undefined, { status: 'lost' }],
  ["the server's own code -1 is one", DROPPED, REFUSED, { status: 'answered', data: null }],
  ['so is a success without data', DROPPED, { code: 1 }, { status: 'answered', data: null }],
  ['a good answer outlasts a dropped call', good('a'), DROPPED, { status: 'answered', data: 'a' }],
  ['and a refusal', good('a'), REFUSED, { status: 'answered', data: 'a' }],
  ['but not a newer one', good('a'), good('new'), { data: 'new' }],
])('%s', async (_, first, second, expected) => {
  const { result, answer } = show('A');
  await answer(0, first);
  act(() => void result.current.reload());
  await answer(1, second);
  expect(result.current).toMatchObject(expected);
});

test('the guard says why it refuses, and asks again only for what was lost', async () => {
  const warning = jest.spyOn(toast, 'warning').mockImplementation(() => {});
  const { result, answer, calls } = show('A');
  expect(requireAnswers(result.current)).toBe(false);
  await answer(0, DROPPED);
  act(() => expect(requireAnswers(result.current)).toBe(false));
  expect(result.current.status).toBe('pending');
  await answer(1, REFUSED);
  expect(requireAnswers(result.current)).toBe(true);
  expect(calls).toHaveLength(2);
  expect(warning.mock.calls.flat()).toEqual(['数据加载中，请稍后再试', '数据加载失败，正在重新加载，请稍后再试']);
});
