/*
 * Holds the decisions on studying, signing and assessment as pure functions of the course record.
 * Nothing here keeps state or reads the time, so callers pass in the present moment and replace
 * the clock value with the one returned.
 */
import dayjs, { type Dayjs } from 'dayjs';
import type { Course } from '../course/types';
import type { StudyTime } from '../shared/studyTimeCache';

const PASSED_KEY = 17501;
const FAILED_KEY = 17502;
const SIGN_AFTER_SECONDS = 180;
const IDLE_LIMIT_SECONDS = 90;

/** The route's course; undefined until its record has loaded. */
type OpenCourse = Course | undefined;

export const isFinished = (course?: Pick<Course, 'studyStatus'>) => course?.studyStatus?.name === 'FINISHED';
export const hasAssessment = (course: OpenCourse) => course?.isExam?.name === 'WHETHER_YES';
export const isSigned = (course: OpenCourse) => Boolean(course?.signPic);
export const hasPassed = (course: OpenCourse) => course?.isPass?.key === PASSED_KEY;
/**
 * A course without a result is not locked, and neither is a failed one, which can be tried again;
 * any other result locks it.
 */
export const locksAssessment = ({ isPass }: Course) => Boolean(isPass) && isPass?.key !== FAILED_KEY;
/**
 * "12.7" gives 12, and a missing or unreadable figure gives 0.
 */
export const studiedSeconds = (course: OpenCourse) => Math.trunc(Number(course?.studySumTime)) || 0;

/** `duration` is in whole seconds. */
export function isWatched(cached: StudyTime | null, duration: number) {
  const time = Number(cached?.studySumTime) || 0;
  const position = Number(cached?.videoPosition) || 0;
  // Either figure is enough. Without the first test an unknown duration of 0 would count as
  // watched, since 0 is more than -5.
  return duration > 0 && (time >= duration - 5 || position >= duration - 3);
}

const isPastDeadline = ({ finishDeadline }: Course, now: Dayjs) =>
  Boolean(finishDeadline) && now.diff(dayjs(finishDeadline), 'second') >= 1;

export const isStudying = (course: OpenCourse, now: Dayjs) =>
  course !== undefined && !isFinished(course) && !isPastDeadline(course, now);

/**
 * 50 s studied leave 130 s to wait; 200 s leave none.
 */
export const secondsUntilSigning = (studied: number) => Math.max(0, SIGN_AFTER_SECONDS - studied);

/** The signature button of a PDF course. `countdown` is in seconds. */
export function signButtonOf(course: OpenCourse, facts: { assessmented: boolean; countdown: number; now: Dayjs }) {
  if (!course) return { label: '签名', enabled: false };
  // The order of the cases matters: a signed course says so even after its deadline, and a passed
  // deadline comes before the countdown, so nobody waits for a signature that stays closed.
  if (course.isPass || facts.assessmented || isSigned(course)) return { label: '已签名', enabled: false };
  if (isPastDeadline(course, facts.now)) return { label: '签名', enabled: false };
  if (facts.countdown > 0) return { label: `${facts.countdown}s后可签名`, enabled: false };
  return { label: '签名', enabled: true };
}

export interface StudyClock {
  active: boolean;
  /** Since the reader last touched the document. */
  idleSeconds: number;
  /** Since the last regular report. */
  activeSeconds: number;
}

/**
 * Starting at 1 allows 90 counted seconds, while a touch sets the figure to 0 and so allows 91.
 */
export const STARTED_CLOCK: StudyClock = { active: true, idleSeconds: 1, activeSeconds: 0 };

/**
 * An idle clock keeps its figures, with idleSeconds at 91, until a touch resets it; the next
 * second then makes it active again.
 */
export const afterSecond = (clock: StudyClock): StudyClock =>
  clock.idleSeconds <= IDLE_LIMIT_SECONDS
    ? { active: true, idleSeconds: clock.idleSeconds + 1, activeSeconds: clock.activeSeconds + 1 }
    : { ...clock, active: false };
