import { Keyboard } from 'react-native';
import { isObject } from '@/core/json';
import { globalModel } from '@/core/models/global';
import { openOnTop } from '@/core/navigation/openOnTop';
import { navigateBeneath, openRoutes, resetTo, whenTreeIsReady } from '@/core/navigation/root';
import type { RouteArgs } from '@/core/navigation/types';
import { closeHostedPages, isOwnPageShown, openHostedPage, ownNaviState } from '@/platform/navi/ownNavi';
import { parseRouteConfig } from '../navigation/routeConfig';
import type { ScreenTarget } from './pushTarget';

const OPEN_DELAY_MS = 1000;

/** A tap can start the app, and the token check takes its time. If that ends at the sign-in, nothing opens. */
export const whenAtWork = (action: () => void) =>
  whenTreeIsReady(() => {
    if (globalModel.getState().token) action();
  });

const idOf = (params: unknown) => (isObject(params) ? String(params.id) : undefined);

/** A page counts from the moment it is asked for: after a sleep, an arrival and the tap on it are handled at once. */
function isRecordOpen([name, params]: RouteArgs) {
  const pages = ownNaviState.get().pages.map((page) => {
    const config = parseRouteConfig(page);
    return { name: config?.routeName, params: config?.params };
  });
  return [...pages, ...openRoutes()].some((route) => route.name === name && idOf(route.params) === idOf(params));
}

/** In a page of its own, so that the screens beneath keep their focus and with it all that was entered. */
function openAbove(route: RouteArgs) {
  if (isRecordOpen(route)) {
    // What was entered in an open record stays. An open list may lie under its details, so it is shown.
    if (!route[1]) openOnTop(...route);
    return;
  }
  Keyboard.dismiss();
  openHostedPage(route[0], route[1], { unasked: true });
}

/**
 * The screen beneath the navigation page records the drive, so it stays. The forms above it go, as they do without a
 * navigation: the same form opened for another order would take over what they hold in the store.
 */
function startAfresh() {
  closeHostedPages();
  if (!isOwnPageShown()) resetTo('Home');
}

/** A page may have opened by itself since the start afresh. It stays on top, and he comes to the route after it. */
const openFromHome = (route: RouteArgs) => (isOwnPageShown() ? openOnTop : navigateBeneath)(...route);

/** Opens the screen that a push leads to: over our own navigation page, while that is shown. */
export function openPushedScreen({ open: route, fromHome }: ScreenTarget) {
  whenAtWork(() => {
    if (fromHome) startAfresh();
    setTimeout(() => whenAtWork(() => (fromHome ? openFromHome : openAbove)(route)), OPEN_DELAY_MS);
  });
}
