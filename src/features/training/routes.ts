import type { ExamInfo } from '@/core/api/induction';
import type { RouteEntry } from '@/core/navigation/defineRoute';
import type { TrainingCheckInQrPayload } from './course/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    DriverExamList: undefined;
    DriverExam: ExamInfo;
    DriverExamResult: undefined;
    RightAnswers: undefined;
    Training: { refreshEvaluateTab?: boolean } | undefined;
    TrainingDetail: undefined;
    TrainingCommit: undefined;
    LocalTrainingDetail: undefined;
    CheckIn: { scanData: TrainingCheckInQrPayload };
    Material: undefined;
    Assessment: undefined;
    AssessmentResult: undefined;
    AssessmentRightAnswers: undefined;
  }
}

export const trainingRoutes: RouteEntry[] = [];
