import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import type { Navigation, ParamList, RouteArgs, RouteName, ScreenProps } from './types';

/** The root stack's route that holds the main stack. */
export const MAIN_ROUTE = 'Main';

export const navigationRef = createNavigationContainerRef<ParamList>();

/** The screen in view, for code that is not a screen. The navigation tree keeps it current; screens never write it. */
export const navigationHolder: {
  isNavigatingToSignIn: boolean;
  navigation?: Navigation;
  route?: ScreenProps['route'];
} = { isNavigatingToSignIn: false };

/** Opens a route from anywhere, returning to it when it is already in the stack. */
export function navigate(...[name, params]: RouteArgs) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Replaces the main stack and closes every modal route. */
export function reset(state: { routes: { name: RouteName; params?: object }[] }) {
  if (navigationRef.isReady()) navigationRef.resetRoot({ routes: [{ name: MAIN_ROUTE, state }] });
}

export const resetTo = (...[name, params]: RouteArgs) => reset({ routes: [{ name, params }] });
