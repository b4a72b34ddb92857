/*
 * Registers the account screens and declares the params each one takes. The import functions let a
 * screen's code load when it is needed rather than with this list.
 */
import { standardHeader } from '@/components/standardHeader';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { DriverInfo } from './personal/types';

/**
 * Adds to the app-wide route types by declaration merging. EmergencyContactEdit may come without
 * params, and its screen handles that.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    SignIn: undefined;
    Verification: undefined;
    EditPassWord: undefined;
    Reset: undefined;
    PersonalInfo: undefined;
    EmergencyContactEdit: DriverInfo | undefined;
    ResignationApply: undefined;
    ShareAPP: undefined;
  }
}

/**
 * The two password screens turn off their own header, so theirs is set here.
 */
export const accountRoutes = [
  route('SignIn', () => import('./signIn/SigninScreen')),
  route(
    'EditPassWord',
    () => import('./password/EditPassWordScreen'),
    () => standardHeader('修改密码'),
  ),
  route(
    'Reset',
    () => import('./password/ResetScreen'),
    () => standardHeader('找回密码'),
  ),
  route('ResignationApply', () => import('./resignation/ResignationApplyScreen')),
  route('PersonalInfo', () => import('./personal/PersonalInfoScreen')),
  route('EmergencyContactEdit', () => import('./personal/EmergencyContactEditScreen')),
  modalRoute('Verification', () => import('./signIn/VerificationScreen')),
  modalRoute('ShareAPP', () => import('./share/ShareAPPScreen')),
];
