/*
 * Declares the parameters of the navigation feature's screens and registers the screens under the
 * same names. A name has to agree in both places and with the strings used to open it, such as
 * `targetRoute` in the more menu.
 */
import { route } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  // Merges with the interface of the same name in the core module, adding to it without replacing
  // it.
  interface RouteParams {
    NaviErrorReportScreen: { orderId: string; orderSectionId: number | string };
    JamEvidenceOverlay: undefined;
    NaviOverlayDemo: object | undefined;
    NaviOverlayBridge:
      | { targetRoute?: string; targetParams?: object; bootstrapType?: string; bootstrapPayload?: { orderId?: string } }
      | undefined;
    /** The order is `orderId` of the model `abnormalEvents`. `sourceType` is 1 from the navigation page. */
    NewEventReport: { sourceType?: number; from?: string; pushPageNameSource?: string } | undefined;
  }
}

/**
 * Passing a function around `import()` puts off loading a screen's module until that function is
 * called.
 */
export const navigationRoutes = [
  route('NaviErrorReportScreen', () => import('./errorReport/NaviErrorReportScreen')),
  route('JamEvidenceOverlay', () => import('./jam/JamEvidenceOverlayScreen')),
  route('NaviOverlayDemo', () => import('./overlay/NaviOverlayDemoScreen')),
  route('NaviOverlayBridge', () => import('./overlay/NaviOverlayBridgeScreen')),
  route('NewEventReport', () => import('./eventReport/EventReportScreen')),
];
