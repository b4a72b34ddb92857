/*
 * Tests the `carCheck` model against a mocked server: which posts set which flags, how a service
 * check works with the maintenance report, and when the prompt is raised. The task models and the
 * storage are not mocked here, so tests set the open order or task through `mineTask` and
 * `maintenanceTask` before calling an effect.
 */
import { updateLog } from '@/core/api/diagnosticLog';
import { maintenanceTask } from '@/features/maintenance/tasks/model';
import { mineTask } from '@/features/tasks/model';
import { storage } from '@/platform/storage';
import * as api from './api';
import { carCheck } from './model';
import type { CarCheckRecord } from './types';

jest.mock('./api');
jest.mock('@/core/api/diagnosticLog');

const server = jest.mocked(api);
/**
 * An enum record of which the model reads `name` alone.
 */
const named = (name: string) => ({ key: 0, name, value: '' });

/**
 * A closing dispatch post that the model counts as done; each test overrides just the fields it is
 * about.
 */
const record: CarCheckRecord = {
  ...{ orderId: 'A', checkType: 'DISPATCH_CAR_CHECK', checkPeriod: 'OTHER_CHECK', checkItem: [], question: null },
  ...{ city: '上海市', lat: 31, lon: 121 },
  ...{ okCheck: 'WHETHER_YES', headExceptionCheck: 'WHETHER_NO', trailerExceptionCheck: 'WHETHER_NO' },
};

beforeEach(() => {
  // Resets `carCheck` only. The open order and task set by one test are not reset by this hook, so
  // the tests use ids of their own.
  carCheck.resetState();
  server.insertCarCheck.mockResolvedValue({ code: 1 });
});

// The first two rows show that a flag lands on the record's own order and that the other check
// stays false. An asset section is not the last one, and an in-transit check has no flag, so both
// leave the state empty.
test.each<[Partial<CarCheckRecord>, object]>([
  [{}, { A: { isDispatchCarCheck: true, canStart: true, isReceiveCarCheck: false, canEnd: false } }],
  [
    { checkType: 'RECEIVE_CAR_CHECK', orderId: 'B' },
    { B: { isDispatchCarCheck: false, canStart: false, isReceiveCarCheck: true, canEnd: true } },
  ],
  [{ checkPeriod: 'ASSET_CHECK' }, {}],
  [{ checkType: 'IN_TRANSIT_CHECK' }, {}],
])('an accepted post %j leaves the flags %j', async (fields, flags) => {
  await carCheck.insertCarCheck({ ...record, ...fields, normalProcess: true });
  expect(carCheck.getState().orderChecks).toEqual(flags);
});

test('a service check submits the parked report before it counts as done', async () => {
  const report = jest.spyOn(maintenanceTask, 'updateEndPresent').mockImplementation(async () => {
    // Runs while the report is being submitted, when the flag must still be false. A failure here
    // rejects the awaited call and so fails the test.
    expect(carCheck.getState().isServiceCheck).toBe(false);
    return true;
  });
  await carCheck.insertCarCheck({ ...record, checkType: 'SERVICE_PROVIDER_CHECK', isService: true });
  expect(report).toHaveBeenCalledWith(maintenanceTask.getState().presentInfo);
  expect(carCheck.getState().isServiceCheck).toBe(true);
});

test("a late service check submits its own task's report, and does not count for the task opened since", async () => {
  const report = jest.spyOn(maintenanceTask, 'updateEndPresent').mockResolvedValue(true);
  const open = (carMaintainId: string) =>
    maintenanceTask.update({ serviceTaskInfo: { carMaintainId }, presentInfo: { carMaintainId } });
  open('M1');
  // Not awaited: the effect runs up to its first await, which comes after it has read the state of
  // M1. Opening M2 on the next line therefore happens while the post is under way.
  const posting = carCheck.insertCarCheck({ ...record, checkType: 'SERVICE_PROVIDER_CHECK', isService: true });
  open('M2');
  await posting;
  expect(report).toHaveBeenLastCalledWith({ carMaintainId: 'M1' });
  // The task that was checked is M1 but the open one is M2, so the ids differ and the flag is not
  // set.
  expect(carCheck.getState().isServiceCheck).toBe(false);
});

test("failed look-ups are logged and leave nothing of the previous car's", async () => {
  // Starts from true, so the final false proves that the flag was cleared.
  carCheck.update({ isServiceCheck: true });
  server.getCarCheckItems.mockResolvedValue({ code: 0 });
  server.shouldCheckSafe.mockResolvedValue(undefined);
  await carCheck.getCarCheckItems({ checkType: 'DISPATCH_CAR_CHECK' });
  await carCheck.shouldCheckSafe({});
  await carCheck.serveceSelectByOrderAndCheckType();
  expect(carCheck.getState()).toMatchObject({ isServiceCheck: false });
  // Two entries for three calls: `serveceSelectByOrderAndCheckType` calls the endpoint directly
  // and not through `logged`.
  expect(jest.mocked(updateLog).mock.calls.map(([{ url }]) => url)).toEqual([
    'api/carCheckConfig/getCarCheckItems',
    'api/carCheck/shouldCheckSafe',
  ]);
});

test('a lost read keeps the checks that are known to be done, and raises no prompt', async () => {
  mineTask.update({ costInfo: { id: 'D', orderType: named('OUT_BUSINESS') } });
  carCheck.setOrderChecks({ orderId: 'D', isDispatchCarCheck: true });
  // No answer at all, unlike an answer that reports failure: the effect returns before it touches
  // the flags or the prompt.
  server.selectByOrderAndCheckType.mockResolvedValue(undefined);
  await carCheck.selectByOrderAndCheckType();
  expect(carCheck.getState()).toMatchObject({
    checkModalVisible: false,
    orderChecks: { D: { isDispatchCarCheck: true } },
  });
});

test('the prompt is raised once for an order that lacks a check, and never for a trailer move', async () => {
  // Opens the order, lets the server report the checks in `done` as existing, and returns whether
  // the prompt is up after the read.
  async function prompts(id: string, type: string, done: string[] = []) {
    mineTask.update({ costInfo: { id, orderType: named(type) } });
    const data = done.map((name) => ({ checkTypeEnum: named(name), exist: true }));
    server.selectByOrderAndCheckType.mockResolvedValue({ code: 1, data });
    await carCheck.selectByOrderAndCheckType();
    return carCheck.getState().checkModalVisible;
  }
  // A is a trailer move and stops before the prompt is considered. B has both checks. C lacks the
  // receive check and is prompted.
  expect(await prompts('A', 'MOVE_BUSINESS')).toBe(false);
  expect(await prompts('B', 'OUT_BUSINESS', ['DISPATCH_CAR_CHECK', 'RECEIVE_CAR_CHECK'])).toBe(false);
  expect(await prompts('C', 'OUT_BUSINESS', ['DISPATCH_CAR_CHECK'])).toBe(true);
  // C now lacks both checks, yet its id is already stored, so the prompt goes down again.
  expect(await prompts('C', 'OUT_BUSINESS')).toBe(false);
  // Just the order that was prompted is stored, and once.
  expect(await storage.get('orderIds')).toBe('["C"]');
});
