/*
 * Checks that answers arriving late do not disturb what the page shows by then. The api module is
 * mocked, and answerLater holds a request open so that a test can change the state first, answer
 * afterwards and await the call before looking. The model is one shared object, so it is reset
 * before each test.
 */
import * as api from './api';
import { driverAttendance } from './model';

jest.mock('./api');

/**
 * Makes the next call to the endpoint hang until the returned function is given its data; later
 * calls are not affected.
 */
function answerLater<Data>(endpoint: (...args: never[]) => Promise<{ data?: Data | null } | undefined>) {
  let answer: (data: Data) => void = () => {};
  jest.mocked(endpoint).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = (data) => resolve(Object.assign({ code: 1 }, { data }));
    }),
  );
  // Reads the variable when called, by which time the promise's executor has put the real resolver
  // there.
  return (data: Data) => answer(data);
}

beforeEach(() => driverAttendance.resetState());

test("one kind's records never stand under another's heading", async () => {
  driverAttendance.showRecords({ applyType: 'ATTENDANCE', recordTitle: '打卡记录' });
  driverAttendance.update({ applyList: [{ remark: 'held' }] });
  const answer = answerLater(api.getAttendanceApplyList);
  const loading = driverAttendance.getAttendanceApplyList({ applyType: 'ATTENDANCE' });
  // Switching the kind empties the list at once; the late answer must then find its kind no longer
  // listed.
  driverAttendance.showRecords({ applyType: 'INJURY', recordTitle: '工伤记录' });
  answer([{ remark: 'late' }]);
  await loading;
  expect(driverAttendance.getState().applyList).toEqual([]);
});

test('the position check of an earlier showing does not count', async () => {
  const answer = answerLater(api.checkLocation);
  const checking = driverAttendance.checkLocation({ applyType: 'ATTENDANCE', lat: 31, lng: 121 });
  // Takes the next turn, so the answer that follows is dropped and the status stays at 0.
  await driverAttendance.forgetPosition({ applyType: 'ATTENDANCE' });
  answer({ name: '上海', code: '1' });
  await checking;
  expect(driverAttendance.getState().attendanceStatus).toBe(0);
});

test("an earlier showing's check neither holds the button up nor greys it", async () => {
  const applyType = 'ATTENDANCE';
  let fail = () => {};
  jest.mocked(api.checkAttendance).mockReturnValueOnce(
    new Promise((resolve) => {
      fail = () => resolve(undefined);
    }),
  );
  const earlier = driverAttendance.checkAttendance({ applyType });
  jest.mocked(api.checkAttendance).mockResolvedValueOnce({ code: 1, data: null });
  await driverAttendance.checkAttendance({ applyType });
  jest.mocked(api.checkLocation).mockResolvedValueOnce({ code: 1, data: { name: '上海' } });
  await driverAttendance.checkLocation({ applyType, lat: 31, lng: 121 });
  const inRange = { attendanceStatus: 1, attendanceChecking: false };
  expect(driverAttendance.getState()).toMatchObject(inRange);
  fail();
  await earlier;
  // With no answer queued the mock gives undefined, which carries no clock-in time, so the refresh
  // leaves the status alone.
  await driverAttendance.refreshAttendanceStatus();
  expect(driverAttendance.getState()).toMatchObject(inRange);
});

test('a late month does not replace the one asked for after it', async () => {
  const answerMay = answerLater(api.selectAttendanceDetailList);
  const may = driverAttendance.getStatisticData({ year: 2024, month: 5 });
  jest.mocked(api.selectAttendanceDetailList).mockResolvedValueOnce({ code: 1, data: [] });
  await driverAttendance.getStatisticData({ year: 2024, month: 6 });
  answerMay([]);
  await may;
  // The calendar is filled in even for an empty list, so its first date tells which month won.
  expect(driverAttendance.getState().curMonthAttendanceDetails[0]?.date).toBe('2024-06-01');
});
