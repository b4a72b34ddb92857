import { closeHostedPage } from '@/platform/navi/ownNavi';
import { pageControlModule } from '@/platform/navi/pageControlModule';

/** Moves the user between the navigation page and the screens of the main app. */
export const PageControl = {
  navigateToMainWithRoute: (routeName: string, params?: object): void =>
    pageControlModule.navigateToMainWithRoute(routeName, params ? JSON.stringify(params) : ''),
  goBack(): void {
    if (!closeHostedPage()) pageControlModule.goBack();
  },
  setTouchThrough: (enabled: boolean): void => pageControlModule.setTouchThrough?.(enabled),
};
