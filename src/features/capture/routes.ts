import { standardHeader } from '@/components/standardHeader';
import { type RouteEntry, route } from '@/core/navigation/defineRoute';
import type { ScanPageParams } from '@/core/scanPage';

declare module '@/core/navigation/types' {
  interface RouteParams {
    VideoUploadDemo: undefined;
    ScanCode: undefined;
    WriteName: undefined;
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
