import type { DriverInfo, EmergencyContact } from './types';

export const PHONE_LENGTH = 11;

/** Whether the record holds this contact. A phone number may come as a number. */
export const isContactOf = (record: DriverInfo | null, { emergencyContact, emergencyPhone }: EmergencyContact) =>
  String(record?.emergencyContact) === emergencyContact && String(record?.emergencyPhone) === emergencyPhone;

/** The first thing wrong with a trimmed contact. */
export function contactProblem({ emergencyContact, emergencyPhone }: EmergencyContact) {
  if (!emergencyContact) return '请输入紧急联系人';
  if (!emergencyPhone) return '请输入紧急联系电话';
  return emergencyPhone.length === PHONE_LENGTH ? undefined : '请输入正确的手机号';
}
