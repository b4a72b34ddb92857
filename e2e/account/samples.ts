/*
 * Lists the account routes to open, with the parameters one of them needs; a null user marks those
 * reached signed out.
 */
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  SignIn: { as: null },
  Verification: { as: null },
  Reset: { as: null, needsNoAnswer: true },
  EditPassWord: {},
  PersonalInfo: {},
  EmergencyContactEdit: { params: { emergencyContact: '王秀兰', emergencyPhone: '13900001234' } },
  ResignationApply: {},
  ShareAPP: {},
});
