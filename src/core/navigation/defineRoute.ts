import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType, ReactNode } from 'react';
import { loadOnUse } from './loadOnUse';
import type { RouteName, ScreenProps } from './types';

export interface RouteEntry<Name extends RouteName = RouteName> {
  name: Name;
  /** A modal route covers the whole main stack. */
  modal: boolean;
  component(props: ScreenProps<Name>): ReactNode;
  options(props: ScreenProps<Name>): StackNavigationOptions;
}

type LoadScreen<Name extends RouteName> = () => Promise<{ default: ComponentType<ScreenProps<NoInfer<Name>>> }>;

/** A main-stack route whose screen loads on first use. Without `options` the screen draws its own title bar. */
export function route<Name extends RouteName>(
  name: Name,
  load: LoadScreen<Name>,
  options: (props: ScreenProps<NoInfer<Name>>) => StackNavigationOptions = () => ({ headerShown: false }),
): RouteEntry<Name> {
  return { name, modal: false, component: loadOnUse<ScreenProps<Name>>(load), options };
}

export const modalRoute = <Name extends RouteName>(name: Name, load: LoadScreen<Name>): RouteEntry<Name> => ({
  ...route(name, load),
  modal: true,
});

/** The table of all routes. It does not compile while a declared route is missing, and names it. */
export const everyRoute = <Name extends RouteName>(
  entries: RouteEntry<Name>[] & (RouteName extends Name ? unknown : { missing: Exclude<RouteName, Name> }),
): RouteEntry[] => entries;
