/*
 * Holds the attendance state that the tabs share and the calls that fill it. Effects ask the api
 * and put what comes back through rules before it reaches the state. Where requests can overtake
 * one another, an effect takes a turn first and writes its answer only while that turn is still
 * the newest. The two clock kinds, ATTENDANCE and MOVE_TRAILER, keep separate turns and are told
 * apart by applyType. A list has to be announced through showRecords before it is loaded, since a
 * load for a kind not listed is dropped.
 */
import { selectLocationListByNameLike } from '@/core/api/basicData';
import { createLatest, latestOnly } from '@/core/async/latestOnly';
import { keepQuiet, watchForNews } from '@/core/async/quietly';
import type { CallOptions } from '@/core/http/endpoints';
import { type Answer, dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import type { SlotUpdate } from '@/forms/uploadedIdx';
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
import type { ApplyType, ClockType, PositionCheck, YearMonth } from './types';

/** A loss shows on the page. A toast would cover the word on what was sent. */
export const AFTER_SEND: CallOptions = { silentError: true };

/**
 * Reads one kind's clock out of the shared state, lays the change over it and writes it back, so
 * fields absent from the change keep their value.
 */
const withClock = (state: AttendanceState, applyType: ClockType, change: Partial<ClockState>) => ({
  ...state,
  ...clockFields(applyType, { ...clockStateOf(state, applyType), ...change }),
});

export const driverAttendance = defineModel('driverAttendance', {
  state: initialState,
  reducers: {
    updateClock: (state, { applyType, ...change }: { applyType: ClockType } & Partial<ClockState>) =>
      withClock(state, applyType, change),
    askForCheck(state) {
      state.checksAsked += 1;
    },
    showRecords(state, { applyType, recordTitle }: { applyType: ApplyType; recordTitle: string }) {
      // Only a change of kind empties the list: showing the same kind again keeps its rows in view
      // until fresh ones arrive, though they no longer count as known.
      if (state.listedType !== applyType) state.applyList = [];
      state.isListKnown = false;
      state.listedType = applyType;
      state.recordTitle = recordTitle;
    },
    updateUploadedIdxImmer(state, { key, value }: SlotUpdate) {
      // Replaces one slot and keeps the others, so several uploads can finish in whatever order.
      state.uploadedIdx = { ...state.uploadedIdx, [key]: value };
    },
    updateReportUploadedIdxImmer(state, { key, value }: SlotUpdate) {
      state.reportUploadedIdx = { ...state.reportUploadedIdx, [key]: value };
    },
  },
  effects: ({ update, updateClock, getState }) => {
    // One turn per kind, so that a check for one does not void a check for the other. Position and
    // attendance checks are apart for the same reason.
    const beginPositionCheck = { ATTENDANCE: createLatest(), MOVE_TRAILER: createLatest() };
    const beginAttendanceCheck = { ATTENDANCE: createLatest(), MOVE_TRAILER: createLatest() };
    // Shared by both list endpoints, because they fill the same applyList.
    const beginList = createLatest();
    const isListed = (applyType: ApplyType) => getState().listedType === applyType;

    const listing =
      (endpoint: typeof api.getAttendanceApplyList) =>
      async ({ applyType }: { applyType: ApplyType }, options?: CallOptions) => {
        // A reload that follows a slow submit must not take the list from the tab chosen meanwhile.
        if (!isListed(applyType)) return undefined;
        const isCurrent = beginList();
        const isNews = watchForNews();
        const answer = await endpoint({ applyType }, options);
        // An answer that is no news, was overtaken by a newer load or belongs to a kind no longer
        // listed leaves the state alone, but the caller still gets it.
        if (!isNews(answer) || !isCurrent() || !isListed(applyType)) return answer;
        update({ isListLost: !isAnswered(answer) });
        // An answer that came but failed keeps the rows as they were. On success, data that is not
        // an array is read as an empty list.
        if (isSuccess(answer)) update({ isListKnown: true, applyList: Array.isArray(answer.data) ? answer.data : [] });
        return answer;
      };

    // Common to the opening check and the reading after a clock-in; take decides which further
    // fields the answer changes. Its result is spread last, so it can override checking and
    // isLost.
    async function askForTime(
      applyType: ClockType,
      take: (answer: Answer<string>) => Partial<ClockState>,
      options?: CallOptions,
    ) {
      const isCurrent = beginAttendanceCheck[applyType]();
      updateClock({ applyType, checking: true, isLost: false });
      const answer = await api.checkAttendance({ applyType }, options);
      // An overtaken check must not clear checking either, since the newer one may still be
      // running.
      if (isCurrent()) updateClock({ applyType, checking: false, isLost: !isAnswered(answer), ...take(answer) });
      return answer;
    }

    return {
      /** An earlier position check, finished or not, says nothing about where the driver is now. */
      async forgetPosition({ applyType }: { applyType: ClockType }) {
        // Taking a turn without using it voids the position check in flight.
        beginPositionCheck[applyType]();
        const { time } = clockStateOf(getState(), applyType);
        // Once a clock-in time is known there is nothing to wait for, so the loading message is
        // set only without one.
        updateClock({ applyType, status: 0, range: {}, message: time ? '' : LOADING_MESSAGE });
      },

      /** Gives exactly null when the driver has yet to clock in. */
      async checkAttendance({ applyType }: { applyType: ClockType }) {
        const answer = await askForTime(applyType, afterAttendanceCheck);
        // A failed check gives undefined, so it cannot be mistaken for the null of a driver who
        // has not clocked in.
        return isSuccess(answer) ? answer.data : undefined;
      },

      /** After a clock-in: its time is news, but no other answer takes back what the driver has been told. */
      rereadClockIn: ({ applyType }: { applyType: ClockType }) =>
        askForTime(applyType, (answer) => (dataOf(answer) ? afterAttendanceCheck(answer) : {}), AFTER_SEND),

      async checkLocation(check: PositionCheck) {
        const { applyType } = check;
        const isCurrent = beginPositionCheck[applyType]();
        const answer = await api.checkLocation(check);
        // The clock state is read after the wait, so the rule weighs the position against a
        // clock-in time learnt meanwhile.
        if (isCurrent()) updateClock({ applyType, ...afterPositionCheck(answer, clockStateOf(getState(), applyType)) });
      },

      /** Only learns of clock-ins: whether the button works is for the showing's own checks to say. */
      async refreshAttendanceStatus() {
        const start = keepQuiet();
        for (const applyType of ['ATTENDANCE', 'MOVE_TRAILER'] as const) {
          const answer = await start(() => api.checkAttendance({ applyType }, AFTER_SEND));
          // An answer without a time changes nothing, which leaves the status and a running check
          // as they are.
          if (dataOf(answer)) updateClock({ applyType, ...afterAttendanceCheck(answer) });
        }
      },

      async getDriverJobType() {
        const answer = await api.getDriverJobType();
        // A failed answer keeps the earlier key; a success without one stores null.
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

      async selectAttendanceDetailList(shown: YearMonth) {
        const answer = await api.selectAttendanceDetailList(shown);
        return isSuccess(answer) ? answer.data : undefined;
      },

      getStatisticData: latestOnly(async (shown: YearMonth, isCurrent): Promise<void> => {
        const details = await driverAttendance.selectAttendanceDetailList(shown);
        // A failed load gives undefined and keeps the month shown, while an empty list is truthy
        // and still replaces it.
        if (details && isCurrent()) update(monthStatistics(shown, details, new Date()));
      }),

      selectLocationListByNameLike: latestOnly(async (query: { locationName: string }, isCurrent) => {
        const answer = await selectLocationListByNameLike(query);
        // A failed or overtaken search leaves the earlier options in place.
        if (!isSuccess(answer) || !isCurrent()) return;
        const addresses = (answer.data ?? []).map(({ address }) => address ?? '');
        update({ locationNameOptions: addresses.map((address) => ({ value: address, label: address })) });
      }),
    };
  },
});
