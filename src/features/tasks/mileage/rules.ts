/*
 * Turns a mileage application into form values and back, and judges a typed mileage. The photos
 * are one comma-separated text in the application and a list in the form, so correctionValues
 * splits what applicationOf joins.
 */
import { moneyReg } from '@/forms/rules';
import { finishedFileIds } from '@/media/finishedFileIds';
import { withUnit } from '../rules';
import type { MileageApplication, MileageApplyInfo } from '../types';

export const StatusColor: Partial<Record<string, string>> = {
  STATUS_WAIT: '#AAAAAA',
  STATUS_PASS: '#0000BF',
  STATUS_NOPASS: '#D9001B',
  STATUS_ADJUST: '#F59A23',
};

export type CorrectionValues = Omit<MileageApplication, 'applyMileagePhotos'> & {
  applyMileagePhotos?: string[];
  auditRemark?: string | null;
};

/**
 * Both a missing status and an empty object count as no application.
 */
export const hasApplication = (info: MileageApplyInfo) => Object.keys(info.modifyMileageAuditStatus ?? {}).length > 0;

/**
 * With an application 12.5 becomes "12.5 公里" and null the empty text. Without one the number stays
 * bare, so that it can be edited.
 */
export function correctionValues(info: MileageApplyInfo): CorrectionValues {
  // A read-only field draws no unit of its own.
  const mileage = (kilometres: number | null | undefined) =>
    hasApplication(info) ? withUnit(kilometres, '公里') : (kilometres ?? '');
  return {
    orderId: info.orderId,
    actualSchedule: info.actualSchedule,
    plannedMileage: mileage(info.plannedMileage),
    statementMileage: mileage(info.statementMileage),
    applyModifyMileage: mileage(info.applyModifyMileage),
    applyMileagePhotos: finishedFileIds(String(info.applyMileagePhotos ?? '').split(',')),
    remark: info.remark,
    auditRemark: info.auditRemark,
  };
}

export const applicationOf = (values: CorrectionValues): MileageApplication => ({
  ...values,
  applyMileagePhotos: finishedFileIds(values.applyMileagePhotos).join(','),
});

/** The empty text is left to the required rule. */
export function trueMileageError(text: string) {
  if (text === '') return undefined;
  // Comes before the pattern so that "00" is told that it is zero. "012" counts as 12 and "abc" as
  // NaN, so both go on to the pattern.
  if (Number(text) === 0) return '公里数必须大于0';
  return moneyReg.test(text) ? undefined : '请输入数字，小数点最多后两位';
}
