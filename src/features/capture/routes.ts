import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    VideoUploadDemo: undefined;
    ScanCode: undefined;
    WriteName: undefined;
    ImageRecognition: undefined;
    ScanPage: undefined;
  }
}

export const captureRoutes: RouteEntry[] = [];
