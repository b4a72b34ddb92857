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
    TrainingCommit: {
      courseInfoId: number;
      type: 'WAIT_EVALUATE' | 'FINISH_EVALUATE';
      title: string;
      fromWhichPage?: 'home' | 'training';
    };
    LocalTrainingDetail: undefined;
    CheckIn: { scanData: TrainingCheckInQrPayload };
    Material: { courseId: number | string; type?: string; title?: string };
    Assessment: undefined;
    AssessmentResult: undefined;
    AssessmentRightAnswers: undefined;
  }
}

export const trainingRoutes: RouteEntry[] = [];
