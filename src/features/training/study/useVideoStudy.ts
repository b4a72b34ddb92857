/*
 * Ties the player to the study time of one user and course. For each sitting the cached total and
 * position are read first; then, every second, the player's own played time is added to that base,
 * reported and written back to the cache. Loading a video and reaching its end run the same check
 * of the cache, which leads to the signature.
 */
import { useEffect, useRef, useState } from 'react';
import type { VideoPlayerHandle } from '@/components/video/VideoPlayer';
import { useInterval } from '@/core/hooks/useInterval';
import { useLeadingDebounce } from '@/core/hooks/useLeadingDebounce';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import { useUser } from '@/core/hooks/useUser';
import type { VideoLoadEvent } from '@/platform/video/types';
import type { Course, CourseParams } from '../course/types';
import { studyTimeCache } from '../shared/studyTimeCache';
import { isFinished, isSigned, isWatched, locksAssessment } from './rules';
import { useStudyReports } from './useStudyReports';

const END_DEBOUNCE_MS = 2000;

/** Counts a video's study time on top of what the phone remembers, and asks for the signature once it is watched. */
export function useVideoStudy(course: Course | undefined, { type, refresh }: CourseParams, openSignature: () => void) {
  const courseId = course?.courseId;
  const loginName = useUser()?.loginName;
  const player = useRef<VideoPlayerHandle>(null);
  const [returns, setReturns] = useState(0);
  // The sitting is stored with its figures, so cacheRead can tell whether they belong to the
  // present sitting or to an earlier one.
  const [start, setStart] = useState({ sitting: '', base: 0, position: 0 });
  const [assessmentLocked, setAssessmentLocked] = useState(false);
  // Each sitting gets a new player, whose played seconds start from 0, and so needs the cache read anew.
  const sitting = [loginName, courseId, refresh, returns].join();

  const report = useStudyReports();

  useOnReturn(() => setReturns((count) => count + 1));

  useEffect(() => {
    if (courseId === undefined) return;
    // A read that ends after its sitting has passed is ignored, or older figures could replace
    // newer ones.
    let isCurrent = true;
    void studyTimeCache.get(loginName, courseId).then((cached) => {
      if (!isCurrent) return;
      // A figure missing from the cache leaves the held one in place. The text "0" is truthy, so a
      // stored zero does replace it.
      setStart(({ base, position }) => ({
        sitting,
        base: Number(cached?.studySumTime || base) || 0,
        position: Number(cached?.videoPosition || position) || 0,
      }));
    });
    return () => {
      isCurrent = false;
    };
  }, [loginName, courseId, sitting]);

  useInterval(() => {
    if (courseId === undefined || isFinished(course) || !player.current) return;
    const { play, currentTime, duration } = player.current.getState();
    const played = player.current.getPlayTime();
    // Recording stops in the last second. For a video of 100 s the last position stored can be 98,
    // which already meets the limit of 97 for a watched video.
    if (!play || currentTime >= duration - 1 || played === 0) return;
    // The played time covers the whole sitting, so it is added to the base and not to the last
    // sum: 40 and 12 give 52, a second later 53.
    const studySumTime = String(Math.trunc(start.base + played));
    report({ courseId, studySumTime, studyMode: 'ONLINE', type });
    void studyTimeCache.set(loginName, courseId, studySumTime, String(Math.trunc(currentTime)));
  }, 1000);

  async function finishIfWatched(event?: VideoLoadEvent) {
    if (!course || courseId === undefined || isFinished(course)) return;
    // A load event brings the duration with it; at the end the player is asked. If neither knows
    // it, 0 makes the check below fail.
    const duration = Math.trunc(event?.duration || player.current?.getState().duration || 0);
    if (!isWatched(await studyTimeCache.get(loginName, courseId), duration)) return;
    // Storing the full duration as the position makes a later check find the video watched, even
    // if the user leaves without signing.
    void studyTimeCache.set(loginName, courseId, String(start.base + 1), String(duration));
    if (!isSigned(course)) openSignature();
    setAssessmentLocked(locksAssessment(course));
  }
  // The wrapper passes no argument on, so whatever the player hands to its end handler is not
  // taken for a load event.
  const handleEnd = useLeadingDebounce(() => finishIfWatched(), END_DEBOUNCE_MS);

  return {
    cacheRead: start.sitting === sitting,
    assessmentLocked,
    playerProps: { ref: player, initialTime: start.position, onLoad: finishIfWatched, handleEnd },
  };
}
