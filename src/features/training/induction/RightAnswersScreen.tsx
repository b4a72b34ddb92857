/*
 * Shows the attempt still held in the `driverExam` model against the right answers. It loads
 * nothing itself, so it depends on that attempt not having been reset since.
 */
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { ExamReview } from '../exam/ExamPaper';
import { driverExam } from './model';
import { toQuestion } from './rules';

export default function RightAnswersScreen({ navigation, route }: ScreenProps<'RightAnswers'>) {
  // The ids serve the retry alone, not the choice of questions.
  const { trainId, examResultId } = route.params;
  const { examQueList, answerObj } = useModel(driverExam, (state) => state);
  return (
    <ExamReview
      questions={examQueList.map(toQuestion)}
      answerObj={answerObj}
      onRetry={() => navigation.navigate('DriverExam', { trainId, examResultId })}
    />
  );
}
