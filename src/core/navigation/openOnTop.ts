import { openHostedPage, ownNaviState } from '@/platform/navi/ownNavi';
import { isInFrontTree, navigate } from './root';
import type { RouteArgs } from './types';

/**
 * Opens a route for a tap that belongs to no screen, such as one on a notice. What lies over the app covers its screens,
 * and a page that has opened by itself keeps its tree to itself, so the route then gets a page of its own.
 */
export function openOnTop(...route: RouteArgs) {
  const [name, params] = route;
  const { session, pages } = ownNaviState.get();
  const isCovered = session !== null || pages.length > 0;
  if (isCovered && !(pages.length > 0 && isInFrontTree(name))) openHostedPage(name, params);
  else navigate(...route);
}
