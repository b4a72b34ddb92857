/*
 * Pairs the paper from the route with the answers still held in the assessment model. Nothing is
 * fetched, so the answers can be shown only until `initPage` blanks the sheet for another attempt.
 */
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { ExamReview } from '../exam/ExamPaper';
import { assessment } from './model';
import { questionsOf } from './rules';

export default function AssessmentRightAnswersScreen({ navigation, route }: ScreenProps<'AssessmentRightAnswers'>) {
  return (
    <ExamReview
      questions={questionsOf(route.params.examContent)}
      answerObj={useModel(assessment, (state) => state.answerObj)}
      praise="回答正确！"
      onRetry={() => navigation.navigate('Assessment', route.params)}
    />
  );
}
