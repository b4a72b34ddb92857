/*
 * Runs two timers over one clock: each second advances it, and every ten seconds a report sends
 * the new total. Leaving the screen reports the seconds left over. Both timers count only while
 * the course is open for study and the screen is focused. The countdown to the signature does not
 * use this clock but the studied time in the course record.
 */
import dayjs from 'dayjs';
import { useEffect, useMemo, useRef, useState } from 'react';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { showAlert } from '@/core/alerts';
import { useCountdown } from '@/core/hooks/useCountdown';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useEvent } from '@/core/hooks/useEvent';
import { useInterval } from '@/core/hooks/useInterval';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { steadyNow } from '@/platform/steadyClock';
import type { Course } from '../course/types';
import { afterSecond, isStudying, STARTED_CLOCK, type StudyClock, secondsUntilSigning, studiedSeconds } from './rules';
import { useStudyReports } from './useStudyReports';

const REPORT_SECONDS = 10;
const ACTIVITY_DEBOUNCE_MS = 1500;

/** Reports the time spent on a PDF course, warns an idle reader and counts down to the signature. */
export function useReadingStudy(course: Course | undefined, type: string | undefined) {
  const focused = useScreenFocused();
  const [clock, setClock] = useState(STARTED_CLOCK);
  const studying = isStudying(course, dayjs());
  const studied = studiedSeconds(course);
  const courseId = course?.courseId;
  const counting = studying && focused;
  const adjust = (change: Partial<StudyClock>) => setClock((held) => ({ ...held, ...change }));

  // With the seconds of the reports that have had no answer yet.
  const reported = useRef({ courseId, total: 0 });
  const send = useStudyReports({
    onRefused() {
      // Drops the refused total, so the next report builds on the record's figure again.
      reported.current.total = 0;
    },
  });

  function report(seconds: number) {
    if (!isStudying(course, dayjs())) return;
    // Another course starts from zero, or it would be credited with the time of the one before.
    if (reported.current.courseId !== courseId) reported.current = { courseId, total: 0 };
    // The record may lag behind what was sent, so the larger figure is the base: 40 s in the
    // record and 60 s sent make 70 after ten more.
    const studySumTime = Math.max(reported.current.total, studied) + seconds;
    reported.current.total = studySumTime;
    send({ courseId, studySumTime, studyMode: 'ONLINE', type });
  }

  useInterval(() => {
    if (counting) setClock(afterSecond);
  }, 1000);

  useInterval(() => {
    // Also while idle.
    if (counting) report(REPORT_SECONDS);
    adjust({ activeSeconds: 0 });
  }, REPORT_SECONDS * 1000);

  // Leaving 4 s after a regular report sends those 4 s, which would otherwise be lost.
  const reportOnLeaving = useEvent(() => report(clock.activeSeconds));
  useOnFocus(() => {
    adjust({ activeSeconds: 0 });
    return reportOnLeaving;
  });

  const noteActivity = useDebounced(() => {
    if (counting) adjust({ idleSeconds: 0 });
  }, ACTIVITY_DEBOUNCE_MS);

  useEffect(() => {
    // Tied to the active flag, which stays false while idle, so further seconds do not raise the
    // alert again as long as noteActivity keeps its identity.
    if (!clock.active) showAlert('检测到当前不在学习', noteActivity);
  }, [clock.active, noteActivity]);

  // This is a fixed moment, not a remaining time. It is memoised because computing it on each
  // drawing would push it ahead every second and the countdown would never end.
  const signableAt = useMemo(
    () => (studying ? steadyNow() + secondsUntilSigning(studied) * 1000 : 0),
    [studying, studied],
  );

  return { focused, countdown: useCountdown(signableAt), noteActivity };
}
