import { useEffect, useRef } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { useLookUps } from '@/core/hooks/useLookUp';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { assessment } from '../assessment/model';
import type { CourseKind } from '../assessment/types';
import { training } from '../course/model';
import type { Course, CourseParams } from '../course/types';
import { hasAssessment } from './rules';

/** Lets the signature screen slide away first. */
const ASSESSMENT_DELAY_MS = 700;

/** A branch course is asked for by another id than its record carries. */
const isRecordOf = (record: Course, { courseId, type }: CourseParams) =>
  record.courseId !== undefined && (type === 'branch' || String(record.courseId) === String(courseId));

/** What the video and the PDF screen share: the course's record, and the way through signature and assessment. */
export function useCourse(params: CourseParams, from: CourseKind) {
  const { courseId, type, refresh } = params;
  const navigation = useAppNavigation();
  const course = useModel(training, ({ curseInfo }) => (isRecordOf(curseInfo, params) ? curseInfo : undefined));
  const assessmented = useModel(assessment, (state) => state.assessmented);
  const assessmentTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const reading = useLookUps(training.selectById)({ courseId, type, studyMode: 'ONLINE' });

  const reload = useEvent(() => {
    void reading.reload();
    if (assessment.getState().assessmented) assessment.update({ assessmented: false });
  });

  useEffect(() => {
    const forget = () => training.resetState('curseInfo', 'studyDriverList');
    forget();
    return () => {
      // The next course may have loaded while this screen was still sliding away.
      if (isRecordOf(training.getState().curseInfo, { courseId, type })) forget();
    };
  }, [courseId, type]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these parameters asks for the record anew
  useEffect(() => {
    reload();
    return () => clearTimeout(assessmentTimer.current);
  }, [courseId, type, refresh, reload]);

  useOnReturn(reload);

  const openAssessment = useEvent(() => {
    if (!navigation.isFocused()) return;
    navigation.navigate('Assessment', { examContent: course?.examContent, courseId: course?.courseId, from });
  });

  const openSignature = useEvent(() => {
    if (!course || !navigation.isFocused()) return;
    const isExam = hasAssessment(course);
    const callbackId = registerNavigationCallback(() => {
      if (isExam) assessmentTimer.current = setTimeout(openAssessment, ASSESSMENT_DELAY_MS);
    });
    navigation.push('WriteName', {
      actionType: 'triaining',
      studyMode: 'ONLINE',
      studyStatus: 'FINISHED',
      courseId: course.courseId,
      isExam,
      callbackId,
    });
  });

  return { course, reading, assessmented, reload, openSignature, openAssessment };
}
