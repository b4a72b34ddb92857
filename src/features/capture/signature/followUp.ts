/*
 * Completes the task behind a signature once its image has a file id. `actionType` selects the
 * branch: save the risk signature, report a study or check-in, or simply hand the id back. Both
 * reports must succeed before `finish` runs the callback and leaves.
 */
import { users } from '@/core/models/users';
import { consumeNavigationCallback } from '@/core/navigation/callbacks';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { Navigation } from '@/core/navigation/types';
import { training } from '@/features/training/course/model';
import { studyTimeCache } from '@/features/training/shared/studyTimeCache';
import type { WriteNameParams } from '../types';

type Screen = Pick<Navigation, 'isFocused' | 'goBack' | 'dispatch'>;

/** Carries out what an uploaded signature was asked for. On a failure the screen stays, and so does the callback. */
export async function followUp(fileId: string, params: WriteNameParams, screen: Screen) {
  const { callbackId } = params;
  const callBack = () => void consumeNavigationCallback(callbackId)?.(fileId);

  // The callback runs first and may navigate by itself; focus is tested after it, so that no
  // second screen is popped.
  function finish(leave = () => screen.goBack()) {
    callBack();
    if (screen.isFocused()) leave();
  }

  switch (params.actionType) {
    case 'driverRiskSign':
      callBack();
      return users.saveOrUpdateSignResult({ signImgId: fileId });

    case 'triaining': {
      const { courseId, studyMode, studyStatus, isExam } = params;
      const loginName = users.getState().userData?.loginName;
      // Spreading `false` adds nothing, so for a course with an exam the report has no
      // `studyStatus` key at all.
      const report = { signPic: fileId, courseId, studyMode, ...(!isExam && { studyStatus }) };
      if (!(await training.recordStudy(report))) return;
      // Only now: after a failed report the driver would otherwise have to watch the whole video again.
      if (courseId !== undefined) await studyTimeCache.reset(loginName, courseId);
      return finish();
    }

    case 'checkIn': {
      const { courseId, studyPic, studyMode, studyStatus, zoneCourseId } = params;
      const report = { signPic: fileId, courseId, studyPic, studyMode, studyStatus };
      // A falsy result ends here, with the screen open and the callback unused for another
      // attempt.
      if (!(await training.recordStudy(zoneCourseId ? { ...report, zoneCourseId } : report))) return;
      return finish(() => popToIfExistsElseNavigate(screen, 'Training', { refreshEvaluateTab: true }));
    }

    // Nothing to report to the server: the caller gets the file id through the callback.
    case 'carHandover':
      return finish();
  }
}
