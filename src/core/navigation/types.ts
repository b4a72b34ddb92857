import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

/** Every route with its parameters. Each feature adds its own to this interface, in its `routes.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouteParams {}

export type RouteName = keyof RouteParams;
export type ParamList = { [Name in RouteName]: RouteParams[Name] };

export type Navigation = StackNavigationProp<ParamList>;

export interface ScreenProps<Name extends RouteName = RouteName> {
  navigation: StackNavigationProp<ParamList, Name>;
  route: RouteProp<ParamList, Name>;
}

/** A route's name and its parameters, which may be left out only where the route allows it. */
export type RouteArgs<Name extends RouteName = RouteName> = {
  [N in Name]: undefined extends RouteParams[N]
    ? [name: N, params?: RouteParams[N]]
    : [name: N, params: RouteParams[N]];
}[Name];
