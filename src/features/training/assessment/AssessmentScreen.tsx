import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { training } from '../course/model';
import { ExamPaper } from '../exam/ExamPaper';
import { totalOf } from '../exam/rules';
import { studyTimeCache } from '../shared/studyTimeCache';
import { assessment } from './model';
import { PASS_SCORE, questionsOf, submissionOf } from './rules';

export default function AssessmentScreen({ navigation, route }: ScreenProps<'Assessment'>) {
  const { courseId, examContent, from } = route.params;
  const loginName = useUser()?.loginName;
  const sheet = useModel(assessment, ({ answerObj, scoreObj }) => ({ answerObj, scoreObj }));
  const questions = questionsOf(examContent);

  useOnFocus(() => void assessment.initPage());
  // Another paper must never be drawn with these answers.
  useBeforePaint(() => void assessment.initPage(), [courseId, from, questions.length]);

  const [submit, submitting] = useSingleFlight(async () => {
    const userScore = totalOf(sheet);
    await assessment.submitExamResultAndFinish(submissionOf(courseId, userScore));
    if (!assessment.getState().examFinished) return;
    void training.recordStudy({ courseId, studyMode: 'ONLINE', type: 'headquarter' });
    if (courseId !== undefined) void studyTimeCache.reset(loginName, courseId);
    if (navigation.isFocused()) {
      navigation.navigate('AssessmentResult', { passScore: PASS_SCORE, examContent, from, courseId, userScore });
    }
    assessment.update({ examFinished: false });
  });

  return (
    <ExamPaper
      title="考试培训"
      loading={submitting}
      questions={questions}
      sheet={sheet}
      onChange={assessment.update}
      onSubmit={submit}
    />
  );
}
