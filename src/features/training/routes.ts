import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    DriverExamList: undefined;
    DriverExam: undefined;
    DriverExamResult: undefined;
    RightAnswers: undefined;
    Training: undefined;
    TrainingDetail: undefined;
    TrainingCommit: undefined;
    LocalTrainingDetail: undefined;
    CheckIn: undefined;
    Material: undefined;
    Assessment: undefined;
    AssessmentResult: undefined;
    AssessmentRightAnswers: undefined;
  }
}

export const trainingRoutes: RouteEntry[] = [];
