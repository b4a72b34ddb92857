/*
 * Joins the capture screens to the app's navigation. The module augmentation gives each name its
 * parameter types, and the list pairs the same names with import functions, so a renamed screen
 * has to change in both places.
 */
import { standardHeader } from '@/components/standardHeader';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { ScanPageParams } from '@/core/scanPage';
import type { ScanCodeParams, WriteNameParams } from './types';

declare module '@/core/navigation/types' {
  // Where `undefined` is part of the type, a screen can be opened without parameters and has to
  // supply its own defaults.
  interface RouteParams {
    VideoUploadDemo: undefined;
    ScanCode: ScanCodeParams | undefined;
    WriteName: WriteNameParams | undefined;
    ImageRecognition: { saveKey?: string } | undefined;
    ScanPage: ScanPageParams | undefined;
  }
}

export const captureRoutes = [
  modalRoute('ScanPage', () => import('./ScanPageScreen')),
  route('ScanCode', () => import('./scanCode/ScanCodeScreen')),
  route(
    'WriteName',
    () => import('./signature/WriteNameScreen'),
    () => standardHeader('签字'),
  ),
  route('ImageRecognition', () => import('./ImageRecognitionScreen')),
  route(
    'VideoUploadDemo',
    () => import('./videoDemo/VideoUploadDemoScreen'),
    () => standardHeader('视频上传Demo'),
  ),
];
