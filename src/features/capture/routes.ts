import { standardHeader } from '@/components/standardHeader';
import { type RouteEntry, route } from '@/core/navigation/defineRoute';
import type { ScanPageParams } from '@/core/scanPage';
import type { ScanCodeParams, WriteNameParams } from './types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    VideoUploadDemo: undefined;
    ScanCode: ScanCodeParams | undefined;
    WriteName: WriteNameParams | undefined;
    ImageRecognition: { saveKey?: string } | undefined;
    ScanPage: ScanPageParams | undefined;
  }
}

export const captureRoutes: RouteEntry[] = [
  route(
    'VideoUploadDemo',
    () => import('./videoDemo/VideoUploadDemoScreen'),
    () => standardHeader('视频上传Demo'),
  ),
];
