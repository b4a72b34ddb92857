import type { StackNavigationOptions } from '@react-navigation/stack';
import { isObject, parseJson } from '@/core/json';

export interface RouteConfig {
  routeName: string;
  params: object;
  /** The page has opened by itself. */
  unasked?: boolean;
}

export const getRouteConfig = (token: string | null): RouteConfig => ({
  routeName: token ? 'Home' : 'SignIn',
  params: {},
});

/** The route on which the native side wants the app to open; undefined when its text cannot be read. */
export function parseRouteConfig(text: string | undefined): RouteConfig | undefined {
  const config = parseJson(text);
  if (!isObject(config)) return undefined;
  return {
    routeName: String(config.routeName),
    params: isObject(config.params) ? config.params : {},
    unasked: config.unasked === true,
  };
}

// Without `flex` a card grows with its content in a browser, and nothing inside it scrolls.
const OPAQUE: StackNavigationOptions = { cardStyle: { flex: 1 } };
const OVER_NAVIGATION_PAGE: StackNavigationOptions = {
  presentation: 'transparentModal',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};

export const getRootNavigatorScreenOptions = (handedIn: boolean): StackNavigationOptions =>
  handedIn ? OVER_NAVIGATION_PAGE : { ...OPAQUE, presentation: 'modal' };

export const getMainNavigatorScreenOptions = (handedIn: boolean) => (handedIn ? OVER_NAVIGATION_PAGE : OPAQUE);
