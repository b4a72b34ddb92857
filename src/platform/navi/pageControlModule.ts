import { exitApp } from '../exitApp';
import { findNativeModule } from '../nativeModule';
import { openHostedPage, ownNaviState } from './ownNavi';
import type { PageControlModule } from './types';

/** Shows the pages that our own layer is asked for while no navigation runs. */
export interface PageHost {
  open(routeName: string, params: object | undefined): void;
  /** False when there is no page to return to. */
  close(): boolean;
}

let host: PageHost | undefined;

export function setPageHost(next: PageHost | undefined): void {
  host = next;
}

const ownPageControl: PageControlModule = {
  navigateToMainWithRoute(routeName, paramsJson) {
    const open = ownNaviState.get().session ? openHostedPage : host?.open;
    open?.(routeName, paramsJson ? JSON.parse(paramsJson) : undefined);
  },
  goBack() {
    // Beneath the app's first page lies the phone's home screen.
    if (!ownNaviState.get().session && !host?.close()) exitApp();
  },
};

export const pageControlModule = findNativeModule<PageControlModule>('PageControl') ?? ownPageControl;
