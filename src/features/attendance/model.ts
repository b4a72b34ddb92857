import { selectLocationListByNameLike } from '@/core/api/basicData';
import { createLatest, latestOnly } from '@/core/async/latestOnly';
import type { Endpoint } from '@/core/http/endpoints';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import type { SlotUpdate } from '@/forms/uploadedIdx';
import { toast } from '@/platform/toast';
import * as api from './api';
import { afterAttendanceCheck, afterPositionCheck } from './clockIn/rules';
import {
  type AttendanceState,
  type ClockState,
  clockFields,
  clockStateOf,
  initialState,
  LOADING_MESSAGE,
} from './state';
import { monthStatistics } from './statistics/calendar';
import type { ApplyType, ClockInBody, ClockType, DateHints, MakeUpBody, PositionCheck, YearMonth } from './types';

const withClock = (state: AttendanceState, applyType: ClockType, change: Partial<ClockState>) => ({
  ...state,
  ...clockFields(applyType, { ...clockStateOf(state, applyType), ...change }),
});

export const driverAttendance = defineModel('driverAttendance', {
  state: initialState,
  reducers: {
    updateClock: (state, { applyType, ...change }: { applyType: ClockType } & Partial<ClockState>) =>
      withClock(state, applyType, change),
    showRecords(state, { applyType, recordTitle }: { applyType: ApplyType; recordTitle: string }) {
      if (state.listedType !== applyType) state.applyList = [];
      state.listedType = applyType;
      state.recordTitle = recordTitle;
    },
    updateUploadedIdxImmer(state, { key, value }: SlotUpdate) {
      state.uploadedIdx = { ...state.uploadedIdx, [key]: value };
    },
    updateReportUploadedIdxImmer(state, { key, value }: SlotUpdate) {
      state.reportUploadedIdx = { ...state.reportUploadedIdx, [key]: value };
    },
  },
  effects: ({ update, updateClock, getState }) => {
    const beginPositionCheck = { ATTENDANCE: createLatest(), MOVE_TRAILER: createLatest() };
    const beginAttendanceCheck = { ATTENDANCE: createLatest(), MOVE_TRAILER: createLatest() };
    const beginList = createLatest();
    const isListed = (applyType: ApplyType) => getState().listedType === applyType;

    const listing =
      (endpoint: typeof api.getAttendanceApplyList) =>
      async ({ applyType }: { applyType: ApplyType }) => {
        // A reload that follows a slow submit must not take the list from the tab chosen meanwhile.
        if (!isListed(applyType)) return;
        const isCurrent = beginList();
        const answer = await endpoint({ applyType });
        if (!isCurrent() || !isListed(applyType)) return;
        update({ isListLost: !isAnswered(answer) });
        if (isSuccess(answer)) update({ applyList: Array.isArray(answer.data) ? answer.data : [] });
      };

    const clockingIn = (applyType: ClockType, endpoint: Endpoint<ClockInBody>) => async (body: ClockInBody) => {
      const answer = await endpoint(body);
      if (!isSuccess(answer)) return;
      toast.success(answer.message ?? '');
      reloadClockIn(applyType);
    };

    const makingUp = (endpoint: Endpoint<MakeUpBody, DateHints>) => async (body: MakeUpBody) => {
      const answer = await endpoint(body);
      if (!isSuccess(answer)) return undefined;
      if (answer.data == null) toast.success(answer.message ?? '');
      return answer;
    };

    const applying =
      <Body>(endpoint: Endpoint<Body>) =>
      async (body: Body) => {
        const answer = await endpoint(body);
        if (isSuccess(answer)) {
          toast.success(answer.message ?? '');
          reloadBothClocks();
        }
        return answer?.code;
      };

    return {
      /** An earlier position check, finished or not, says nothing about where the driver is now. */
      async forgetPosition({ applyType }: { applyType: ClockType }) {
        beginPositionCheck[applyType]();
        const { time } = clockStateOf(getState(), applyType);
        updateClock({ applyType, status: 0, range: {}, message: time ? '' : LOADING_MESSAGE });
      },

      /** Gives exactly null when the driver has yet to clock in. */
      async checkAttendance({ applyType }: { applyType: ClockType }) {
        const isCurrent = beginAttendanceCheck[applyType]();
        updateClock({ applyType, checking: true });
        const answer = await api.checkAttendance({ applyType });
        if (isCurrent()) updateClock({ applyType, checking: false, ...afterAttendanceCheck(answer) });
        return isSuccess(answer) ? answer.data : undefined;
      },

      async checkLocation(check: PositionCheck) {
        const { applyType } = check;
        const isCurrent = beginPositionCheck[applyType]();
        const answer = await api.checkLocation(check);
        if (isCurrent()) updateClock({ applyType, ...afterPositionCheck(answer, clockStateOf(getState(), applyType)) });
      },

      /** Only learns of clock-ins: whether the button works is for the showing's own checks to say. */
      async refreshAttendanceStatus() {
        for (const applyType of ['ATTENDANCE', 'MOVE_TRAILER'] as const) {
          const answer = await api.checkAttendance({ applyType });
          if (dataOf(answer)) updateClock({ applyType, ...afterAttendanceCheck(answer) });
        }
      },

      async getDriverJobType() {
        const answer = await api.getDriverJobType();
        if (isSuccess(answer)) update({ driverJobTypeKey: answer.data?.key ?? null });
        return answer;
      },

      async queryDriverAttendanceStatus() {
        const answer = await api.queryDriverAttendanceStatus();
        if (isSuccess(answer)) update({ attendanceStatusEnum: answer.data ?? null });
        return answer;
      },

      getAttendanceApplyList: listing(api.getAttendanceApplyList),
      getAttendanceApplySickList: listing(api.getAttendanceApplySickList),
      insertAttendance: clockingIn('ATTENDANCE', api.insertAttendance),
      insertMoveTrailer: clockingIn('MOVE_TRAILER', api.insertMoveTrailer),
      insertClockAfter: makingUp(api.insertClockAfter),
      insertMoveTrailerAfter: makingUp(api.insertMoveTrailerAfter),
      insertSick: applying(api.insertSick),
      insertBusinessTrip: applying(api.insertBusinessTrip),
      insertInjury: applying(api.insertInjury),

      async selectAttendanceDetailList(shown: YearMonth) {
        const answer = await api.selectAttendanceDetailList(shown);
        return isSuccess(answer) ? answer.data : undefined;
      },

      getStatisticData: latestOnly(async (shown: YearMonth, isCurrent): Promise<void> => {
        const details = await driverAttendance.selectAttendanceDetailList(shown);
        if (details && isCurrent()) update(monthStatistics(shown, details, new Date()));
      }),

      selectLocationListByNameLike: latestOnly(async (query: { locationName: string }, isCurrent) => {
        const answer = await selectLocationListByNameLike(query);
        if (!isCurrent() || !isSuccess(answer)) return;
        const addresses = (answer.data ?? []).map(({ address }) => address ?? '');
        update({ locationNameOptions: addresses.map((address) => ({ value: address, label: address })) });
      }),
    };
  },
});

// Follow-ups go through the model's handle, so that their loading flags rise.
function reloadClockIn(applyType: ClockType): void {
  void driverAttendance.checkAttendance({ applyType });
  void driverAttendance.getAttendanceApplyList({ applyType });
}

function reloadBothClocks(): void {
  void driverAttendance.refreshAttendanceStatus();
}
