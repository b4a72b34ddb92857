import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    NaviErrorReportScreen: undefined;
    JamEvidenceOverlay: undefined;
    NaviOverlayDemo: undefined;
    NaviOverlayBridge: undefined;
    NewEventReport: undefined;
  }
}

export const navigationRoutes: RouteEntry[] = [];
