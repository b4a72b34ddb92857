/*
 * Fills the common result view for an induction exam and turns its buttons into navigation.
 */
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { ExamResult } from '../exam/ExamResult';

export default function DriverExamResultScreen({ navigation, route }: ScreenProps<'DriverExamResult'>) {
  // `DriverExamScreen` hands over the score and the pass mark, so nothing is loaded here; the two
  // ids are just passed on to a retry or the review.
  const { userScore, passScore, trainId, examResultId } = route.params;
  return (
    <ExamResult
      userScore={userScore}
      passScore={passScore}
      failWord="不及格"
      onRetry={() => navigation.navigate('DriverExam', { trainId, examResultId })}
      onConfirm={() => popToIfExistsElseNavigate(navigation, 'Home')}
      onReview={() => navigation.navigate('RightAnswers', { trainId, examResultId })}
    />
  );
}
