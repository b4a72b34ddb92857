import { globalModel } from '@/core/models/global';
import { currentRoute, navigate, resetTo, whenTreeIsReady } from '@/core/navigation/root';
import type { RouteArgs } from '@/core/navigation/types';
import { closeHostedPages, isOwnPageShown, openHostedPage, ownNaviState } from '@/platform/navi/ownNavi';

const OPEN_DELAY_MS = 1000;

/** A tap can start the app, and the token check takes its time. If that ends at the sign-in, nothing opens. */
const whenAtWork = (action: () => void) =>
  whenTreeIsReady(() => {
    if (globalModel.getState().token) action();
  });

function open(...route: RouteArgs) {
  const [name, params] = route;
  const { session, pages } = ownNaviState.get();
  const isOnTop = pages.length > 0 && currentRoute() === name;
  if (session && !isOnTop) openHostedPage(name, params);
  else navigate(...route);
}

/**
 * The screen beneath the navigation page records the drive, so it stays. The forms above it go, as they do without a
 * navigation: the same form opened for another order would take over what they hold in the store.
 */
function startAfresh() {
  if (isOwnPageShown()) closeHostedPages();
  else resetTo('Home');
}

/** Opens the screen that a push leads to: over our own navigation page, while that is shown. */
export function openPushedScreen(route: RouteArgs, fromHome = false) {
  whenAtWork(() => {
    if (fromHome) startAfresh();
    setTimeout(() => whenAtWork(() => open(...route)), OPEN_DELAY_MS);
  });
}
