import { CommonActions, createNavigationContainerRef, type NavigationContainerRef } from '@react-navigation/native';
import { createEmitter } from '@/platform/emitter';
import type { Navigation, ParamList, RouteArgs, RouteName, ScreenProps } from './types';

/** The root stack's route that holds the main stack. */
export const MAIN_ROUTE = 'Main';

export type Tree = NavigationContainerRef<ParamList>;

/** The navigation tree in front. */
export const navigationRef = createNavigationContainerRef<ParamList>();

let trees: Tree[] = [];
const frontChanged = createEmitter<void>();
/** The trees of pages that have opened by themselves. */
const unasked = new WeakSet<Tree>();

/** Each page that lies over the app has a tree of its own. Gives the function that takes the tree away. */
export function bringToFront(tree: Tree, isUnasked = false) {
  trees = [...trees, tree];
  if (isUnasked) unasked.add(tree);
  navigationRef.current = tree;
  return () => {
    trees = trees.filter((other) => other !== tree);
    navigationRef.current = trees.at(-1) ?? null;
    frontChanged.emit();
  };
}

/** Hears of a tree having come back to the front, of which its screens get no focus event. */
export const onReturnToFront = (listener: () => void) => frontChanged.listen(listener).remove;

export interface InTree {
  getParent(): InTree | undefined;
  getState(): { key: string };
}

/** A screen keeps its focus when its whole page has been closed, or covered by another. This tells. */
export function isBehind(navigation: InTree): boolean {
  const parent = navigation.getParent();
  if (parent) return isBehind(parent);
  return navigationRef.isReady() && navigation.getState().key !== navigationRef.getRootState()?.key;
}

const waitingForTree: (() => void)[] = [];

/** Runs the action at once or, while the gate holds the navigation tree back, as soon as that is there. */
export function whenTreeIsReady(action: () => void) {
  if (navigationRef.isReady()) action();
  else waitingForTree.push(action);
}

export function onTreeReady() {
  for (const action of waitingForTree.splice(0)) action();
}

/** The screen in view, for code that is not a screen. The navigation tree keeps it current; screens never write it. */
export const navigationHolder: {
  isNavigatingToSignIn: boolean;
  navigation?: Navigation;
  route?: ScreenProps['route'];
} = { isNavigatingToSignIn: false };

const navigateIn = (tree: Tree | undefined, [name, params]: RouteArgs) =>
  tree?.isReady() && tree.dispatch(CommonActions.navigate(name, params));

/** Opens a route from anywhere, returning to it when it is already in the stack. */
export const navigate = (...route: RouteArgs) => void navigateIn(navigationRef, route);

/** The same in the app's first tree, beneath any page that lies over it. */
export const navigateBeneath = (...route: RouteArgs) => void navigateIn(trees[0], route);

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Replaces the main stack and closes every modal route, in every tree but those that have opened by themselves. */
export function reset(state: { routes: { name: RouteName; params?: object }[] }) {
  for (const tree of trees) {
    if (tree.isReady() && !unasked.has(tree)) tree.resetRoot({ routes: [{ name: MAIN_ROUTE, state }] });
  }
}

export const resetTo = (...[name, params]: RouteArgs) => reset({ routes: [{ name, params }] });

type OpenRoute = { name: string; params?: object };

/** From the bottom up. The tabs inside "Home" are no routes of the table. */
function routesOf(tree: Tree): OpenRoute[] {
  const routes = tree.isReady() ? (tree.getRootState()?.routes ?? []) : [];
  return routes.flatMap((route): OpenRoute[] => (route.name === MAIN_ROUTE ? (route.state?.routes ?? []) : [route]));
}

/** The top of the stacks. */
export const currentRoute = () => routesOf(navigationRef).at(-1)?.name;

export const isInFrontTree = (name: RouteName) => routesOf(navigationRef).some((route) => route.name === name);

/** The routes of every tree, in view or not. */
export const openRoutes = () => trees.flatMap(routesOf);
