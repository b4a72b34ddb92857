/*
 * Declares the calls for the results of induction training, its notice and the saving of a
 * signature.
 */
import type { EnumRecord } from '../enums';
import { postForm, postJson } from '../http/endpoints';

export interface ExamInfo {
  trainId?: number | string;
  examResultId?: number | string;
  passScore?: number;
}

/**
 * Either enum can be null or missing, which is a third case beside yes and no.
 */
export interface InductionResult extends ExamInfo {
  isPass?: EnumRecord | null;
  isSign?: EnumRecord | null;
}

export const selectExamAndSignResult = postForm<void, InductionResult>(
  '/api/inductionTraining/selectExamAndSignResult',
  { silentError: true },
);
export const selectNotify = postJson<void, { notifyId?: string }>('/api/inductionTraining/selectNotify', {
  silentError: true,
});
/**
 * The ids must be text here, whereas `trainId` in `ExamInfo` may be a number: 12 has to become
 * "12" first.
 */
export const saveOrUpdateSignResult = postJson<{ signResultId: string; trainId: string; signImgId: string }>(
  '/api/inductionTraining/saveOrUpdateSignResult',
);
