/*
 * Declares the parameters of the training screens and pairs each route name with a lazy import of
 * its screen. The two halves are tied together by name: the interface merges into the navigation
 * module's own types, while the array carries the loaders and, where needed, header options. A
 * screen that is added, renamed or removed has to change in both.
 */
import { standardHeader } from '@/components/standardHeader';
import { color } from '@/components/theme';
import type { ExamInfo } from '@/core/api/induction';
import { route } from '@/core/navigation/defineRoute';
import type { AssessmentParams } from './assessment/types';
import type { CourseParams, TrainingCheckInQrPayload } from './course/types';
import type { ExamIds } from './induction/types';

/**
 * TypeScript merges this interface with the RouteParams of that module. A key declared again
 * elsewhere with another type is a compile error.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    DriverExamList: undefined;
    DriverExam: ExamIds;
    DriverExamResult: ExamInfo & { userScore?: number };
    RightAnswers: ExamIds;
    /**
     * The union with undefined lets this screen be opened without parameters, so its code has to
     * allow for none.
     */
    Training: { refreshEvaluateTab?: boolean } | undefined;
    TrainingDetail: CourseParams;
    TrainingCommit: {
      courseInfoId: number;
      type: 'WAIT_EVALUATE' | 'FINISH_EVALUATE';
      title: string;
      fromWhichPage?: 'home' | 'training';
    };
    LocalTrainingDetail: { courseInfoId: number; type?: string };
    CheckIn: { scanData: TrainingCheckInQrPayload };
    Material: CourseParams;
    Assessment: AssessmentParams;
    AssessmentResult: AssessmentParams & { passScore: number; userScore?: number };
    AssessmentRightAnswers: AssessmentParams;
  }
}

/**
 * Each import() sits inside a function, so a screen's module is loaded only when its loader runs.
 * TrainingDetail also passes header options: they are computed from its parameters, fall back to
 * an empty title and turn the gesture off.
 */
export const trainingRoutes = [
  route('DriverExamList', () => import('./induction/DriverExamListScreen')),
  route('DriverExam', () => import('./induction/DriverExamScreen')),
  route('DriverExamResult', () => import('./induction/DriverExamResultScreen')),
  route('RightAnswers', () => import('./induction/RightAnswersScreen')),
  route('Training', () => import('./home/TrainingScreen')),
  route(
    'TrainingDetail',
    () => import('./study/TrainingDetailScreen'),
    ({ route: { params } }) =>
      standardHeader(params?.title ?? '', {
        gestureEnabled: false,
        headerTitleStyle: undefined,
        headerStyle: { backgroundColor: color.background.blockBg },
      }),
  ),
  route('TrainingCommit', () => import('./evaluation/TrainingCommitScreen')),
  route('LocalTrainingDetail', () => import('./onSite/LocalTrainingDetailScreen')),
  route('CheckIn', () => import('./onSite/CheckInScreen')),
  route('Material', () => import('./study/MaterialScreen')),
  route('Assessment', () => import('./assessment/AssessmentScreen')),
  route('AssessmentResult', () => import('./assessment/AssessmentResultScreen')),
  route('AssessmentRightAnswers', () => import('./assessment/AssessmentRightAnswersScreen')),
];
