/*
 * Shows the outcome of an assessment and leads on from it. Score and paper come from the route,
 * the course from the training model. Confirming drops the cached study time before going back to
 * the course, while retry and review pass the same paper on.
 */
import { useUser } from '@/core/hooks/useUser';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { training } from '../course/model';
import { ExamResult } from '../exam/ExamResult';
import { studyTimeCache } from '../shared/studyTimeCache';

export default function AssessmentResultScreen({ navigation, route }: ScreenProps<'AssessmentResult'>) {
  const { userScore, passScore, examContent, from } = route.params;
  const loginName = useUser()?.loginName;
  const course = useModel(training, (state) => state.curseInfo);
  const paper = { examContent, from, courseId: route.params.courseId ?? course.courseId };
  // The model's id wins here and the route's id wins in `paper`; either fills in when the other is
  // missing.
  const courseId = course.courseId ?? paper.courseId;

  // A `from` other than 'video', undefined included, leads to the Material screen.
  const returnToCourse = () =>
    popToIfExistsElseNavigate(navigation, from === 'video' ? 'TrainingDetail' : 'Material', {
      courseId,
      title: course.courseName,
      type: 'headquarter',
      refresh: Date.now(),
    });

  async function confirm() {
    if (courseId !== undefined) await studyTimeCache.clear(loginName, courseId);
    // The driver may have left this screen while the cache was being cleared; navigating then
    // would pull him away from where he went.
    if (navigation.isFocused()) returnToCourse();
  }

  return (
    <ExamResult
      userScore={userScore}
      passScore={passScore}
      failWord="不合格"
      onStudyAgain={returnToCourse}
      onRetry={() => navigation.navigate('Assessment', paper)}
      onConfirm={confirm}
      onReview={() => navigation.navigate('AssessmentRightAnswers', paper)}
    />
  );
}
