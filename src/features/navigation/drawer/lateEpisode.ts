import dayjs from 'dayjs';

const LATE_FOR_MS = 300_000;

export interface LateEpisode {
  /** The time of the first late estimate since the leg was last on time. */
  lateSince?: number;
  /** A notice has been decided, and the drawer has not closed since. */
  noticeOpen: boolean;
  /** The start of the clock hour in which the last notice was given. */
  lastNoticeHour?: number;
}

interface Estimate {
  late: boolean;
  now: number;
  /** The hour has just begun, and the driver is not looking at the drawer. */
  mayNotify: boolean;
}

/** Follows a delay from estimate to estimate. One that has lasted five minutes is announced, once in a clock hour. */
export function followDelay(episode: LateEpisode, { late, now, mayNotify }: Estimate) {
  if (!late) return { episode: { noticeOpen: false, lastNoticeHour: episode.lastNoticeHour }, notify: false };
  if (episode.noticeOpen) return { episode, notify: false };

  const { lastNoticeHour } = episode;
  // The phone's clock may have been set back.
  const lateSince = Math.min(episode.lateSince ?? now, now);
  const hour = dayjs(now).startOf('hour').valueOf();
  const notify = mayNotify && now - lateSince > LATE_FOR_MS && lastNoticeHour !== hour;
  return { episode: { lateSince, noticeOpen: notify, lastNoticeHour: notify ? hour : lastNoticeHour }, notify };
}
