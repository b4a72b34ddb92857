/*
 * Runs one attempt at a course's assessment. The questions come from the route, the answers live
 * in the assessment model, and the sheet is blanked on focus and whenever another paper is shown.
 * Submitting turns the sheet's total into a submission; its arrival updates the models and the
 * study time cache, and the result screen follows.
 */
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useUser } from '@/core/hooks/useUser';
import { isAlike } from '@/core/isAlike';
import type { ScreenProps } from '@/core/navigation/types';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { selectById } from '../course/api';
import { training } from '../course/model';
import { ExamPaper } from '../exam/ExamPaper';
import { totalOf } from '../exam/rules';
import { studyTimeCache } from '../shared/studyTimeCache';
import { submitExamResultAndFinish } from './api';
import { assessment } from './model';
import { hasResult, PASS_SCORE, questionsOf, submissionOf } from './rules';

export default function AssessmentScreen({ navigation, route }: ScreenProps<'Assessment'>) {
  const { courseId, examContent, from } = route.params;
  const loginName = useUser()?.loginName;
  const sheet = useModel(assessment, ({ answerObj, scoreObj }) => ({ answerObj, scoreObj }));
  // The model may hold another course than the one in the route; the mark below then gets
  // undefined instead of a foreign record.
  const course = useModel(training, ({ curseInfo }) => (isAlike(curseInfo.courseId, courseId) ? curseInfo : undefined));
  const questions = questionsOf(examContent);

  useOnFocus(() => void assessment.initPage());
  // Another paper must never be drawn with these answers.
  useBeforePaint(() => void assessment.initPage(), [courseId, from, questions.length]);

  const [submit, submitting] = useSend(submitExamResultAndFinish, {
    prepare: () => submissionOf(courseId, totalOf(sheet)),
    about: courseId,
    mark:
      courseId === undefined
        ? undefined
        : itsChange(() => selectById({ courseId, studyMode: 'ONLINE' }), course, hasResult),
    tell: '',
    onArrived() {
      void assessment.finish(courseId);
      // This report carries no `studySumTime`, so `recordStudy` leaves the held course as it is.
      void training.recordStudy({ courseId, studyMode: 'ONLINE', type: 'headquarter' });
      if (courseId !== undefined) void studyTimeCache.reset(loginName, courseId);
    },
    // The score is taken from the callback's argument, not from the sheet, which is blanked again
    // on focus.
    onDone: (_, { userScore }) =>
      navigation.navigate('AssessmentResult', { passScore: PASS_SCORE, examContent, from, courseId, userScore }),
  });

  return (
    <ExamPaper
      title="考试培训"
      loading={submitting}
      questions={questions}
      sheet={sheet}
      onChange={assessment.update}
      onSubmit={() => submit()}
    />
  );
}
