/*
 * Keeps one small JSON record per user and course in the phone's storage. Every operation runs
 * through one wrapper that logs a failure and answers with a fallback, null for a read and false
 * for a write.
 */
import { storage } from '@/platform/storage';
import type { CourseId } from '../course/types';

/** Both figures are whole seconds. */
export interface StudyTime {
  studySumTime: string;
  videoPosition: string;
  /**
   * Milliseconds, unlike the two figures above.
   */
  cachedAt: number;
}

type LoginName = string | undefined;

/**
 * The number 16 and the text "16" give the same key.
 */
const keyOf = (loginName: LoginName, courseId: CourseId) => `STUDY_TIME_CACHE_${loginName}_${courseId}`;

async function attempt<Result>(failure: string, fallback: Result, run: () => Promise<Result>) {
  try {
    // The await is needed: a promise returned bare would reject outside this try.
    return await run();
  } catch (error) {
    console.error(failure, error);
    return fallback;
  }
}

/** How long a user has watched a course's video, and where it stopped. No operation throws. */
export const studyTimeCache = {
  get: (loginName: LoginName, courseId: CourseId) =>
    attempt<StudyTime | null>('获取学习时间缓存失败:', null, async () => {
      const stored = await storage.get(keyOf(loginName, courseId));
      return stored ? JSON.parse(stored) : null;
    }),

  set: (loginName: LoginName, courseId: CourseId, studySumTime: string, videoPosition: string) =>
    attempt('保存学习时间缓存失败:', false, async () => {
      const record: StudyTime = { studySumTime, videoPosition, cachedAt: Date.now() };
      await storage.set(keyOf(loginName, courseId), JSON.stringify(record));
      return true;
    }),

  clear: (loginName: LoginName, courseId: CourseId) =>
    attempt('清除学习时间缓存失败:', false, async () => {
      await storage.remove(keyOf(loginName, courseId));
      return true;
    }),

  // Stores zeros instead of removing the record, so a later get finds a record and not null.
  reset: (loginName: LoginName, courseId: CourseId): Promise<boolean> =>
    studyTimeCache.set(loginName, courseId, '0', '0'),
};
