/*
 * Runs the hook's follow-ups against a fake server and checks three things: the request bodies,
 * the calls of the registered callback, and whether that callback is still registered afterwards.
 * Every case goes through `run`, which registers a fresh callback, renders the hook and signs with
 * the file id "F1". The table covers accepted reports. The last test compares a refused check-in
 * with an accepted one, and there the navigation counts as well.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getNavigationCallback, registerNavigationCallback } from '@/core/navigation/callbacks';
import { fakeFetch } from '@/testing/fakeFetch';
import type { WriteNameParams } from '../types';
import { useFollowUp } from './useFollowUp';

/**
 * Shared by all tests. The table's check-ins dispatch on it too, so the last test's
 * `not.toHaveBeenCalled` needs the calls cleared between tests. The `mock` prefix is what lets
 * Jest's hoisted factory refer to it.
 */
const mockScreen = { isFocused: () => true, goBack: jest.fn(), dispatch: jest.fn() };
jest.mock('@/core/navigation/useAppNavigation', () => ({ useAppNavigation: () => mockScreen }));

/**
 * `code` is the answer's envelope code: 1 is accepted, and the last test passes 0 for a refusal.
 */
async function run(params: WriteNameParams, code = 1) {
  const sent = fakeFetch(() => ({ body: { code } }));
  const callback = jest.fn();
  const callbackId = registerNavigationCallback(callback);
  const { result } = renderHook(() => useFollowUp({ ...params, callbackId }));
  await act(() => result.current('F1'));
  const bodies = sent.map(({ body }) => JSON.parse(String(body)));
  // Consuming a callback removes it from the registry, so `undefined` here means that it was
  // taken.
  return { bodies, callback, stillRegistered: getNavigationCallback(callbackId) !== undefined };
}

const course = { courseId: '16', studyMode: 'ONLINE', studyStatus: 'FINISHED' } as const;
/**
 * The later `studyMode` overrides the one spread from `course`.
 */
const checkIn = { ...course, studyMode: 'OFFLINE' as const, studyPic: ['P1'] };

// Each row pairs the parameters with the bodies expected. A handover sends nothing, and an empty
// `zoneCourseId` is left out of the report while "3" is kept.
test.each<[WriteNameParams, object[]]>([
  [{ actionType: 'carHandover' }, []],
  [{ actionType: 'driverRiskSign' }, [{ signResultId: '2', trainId: '1', signImgId: 'F1' }]],
  [{ actionType: 'triaining', ...course }, [{ signPic: 'F1', ...course }]],
  [{ actionType: 'checkIn', ...checkIn, zoneCourseId: '' }, [{ signPic: 'F1', ...checkIn }]],
  [{ actionType: 'checkIn', ...checkIn, zoneCourseId: '3' }, [{ signPic: 'F1', ...checkIn, zoneCourseId: '3' }]],
])('%j sends its report and calls back once', async (params, bodies) => {
  const outcome = await run(params);
  expect(outcome).toMatchObject({ stillRegistered: false });
  expect(outcome.bodies).toEqual(bodies);
  expect(outcome.callback.mock.calls).toEqual([['F1']]);
});

test('a check-in returns to the course list only once it is recorded', async () => {
  const refused = await run({ actionType: 'checkIn', ...checkIn }, 0);
  expect(refused.stillRegistered).toBe(true);
  expect(mockScreen.dispatch).not.toHaveBeenCalled();

  // The same parameters with the default code 1, so the dispatch below can only come from this
  // second run.
  await run({ actionType: 'checkIn', ...checkIn });
  expect(mockScreen.dispatch.mock.calls).toMatchObject([
    [{ payload: { name: 'Training', params: { refreshEvaluateTab: true } } }],
  ]);
});
