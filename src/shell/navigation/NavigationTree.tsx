/*
 * Builds the tree of navigators: a root stack that holds the main stack as one screen, with the
 * modal routes beside it. The route text goes down to `MainStack`, which takes its first screen
 * from it; with such a text the theme and both stacks turn transparent, so that what lies beneath
 * shows through. More than one tree can be mounted at a time, and `InFrontContext` tells the
 * `ScreenHost` around each screen whether its tree is the newest.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type PropsWithChildren, use, useLayoutEffect, useRef, useState } from 'react';
import { DetachScreensContext } from '@/components/kit/SystemWindow';
import { globalModel } from '@/core/models/global';
import type { RouteEntry } from '@/core/navigation/defineRoute';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { bringToFront, MAIN_ROUTE, onTreeReady, type Tree } from '@/core/navigation/root';
import type { ScreenProps } from '@/core/navigation/types';
import { modalStack, stackPageData } from '../routes';
import { createMountOrder, useMountOrder } from '../useMountOrder';
import { returningRouter } from './returningRouter';
import {
  getMainNavigatorScreenOptions,
  getRootNavigatorScreenOptions,
  getRouteConfig,
  parseRouteConfig,
} from './routeConfig';
import { ScreenHost } from './ScreenHost';
import './phoneControls';

interface Props {
  /** The JSON text of the route on which the native side has opened the app. */
  initialRouteConfig?: string;
}

/**
 * Both navigators are made from this one object; each rendered `Navigator` still keeps a state of
 * its own.
 */
const Stack = createStackNavigator();

/**
 * Kept at module level, so that all mounted trees are ranked in the same order.
 */
const trees = createMountOrder();

const TRANSPARENT_THEME = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: 'transparent', card: 'transparent' },
};

// The navigators know routes by text only; `route()` has tied each name to its screen's parameters.
const asScreenProps = (props: { navigation: unknown; route: object }) => props as ScreenProps;

/**
 * `ScreenHost` sits inside the screen's render function, so its focus effect follows this very
 * screen. Params given on navigating are merged over `initialParams`.
 */
const toScreen = ({ name, component: Screen, options }: RouteEntry, initialParams: object) => (
  <Stack.Screen key={name} name={name} options={(props) => options(asScreenProps(props))} initialParams={initialParams}>
    {(props) => (
      <ScreenHost {...asScreenProps(props)}>
        <Screen {...asScreenProps(props)} />
      </ScreenHost>
    )}
  </Stack.Screen>
);

function MainStack({ initialRouteConfig }: Props) {
  // Worked out on the first render only, so a token that changes later does not move an open
  // stack. Text that cannot be read falls back to the token: "Home" with one, "SignIn" without.
  const [{ routeName, params }] = useState(
    () => parseRouteConfig(initialRouteConfig) ?? getRouteConfig(globalModel.getState().token),
  );
  // An unknown route name makes `find` give undefined, and the navigator then starts at its first
  // screen.
  return (
    <Stack.Navigator
      detachInactiveScreens={use(DetachScreensContext)}
      initialRouteName={stackPageData.find(({ name }) => name === routeName)?.name}
      screenOptions={getMainNavigatorScreenOptions(Boolean(initialRouteConfig))}
      UNSTABLE_router={returningRouter}
    >
      {stackPageData.map((entry) => toScreen(entry, params))}
    </Stack.Navigator>
  );
}

/** The root stack: the main stack, and the modal routes that cover it. Children are drawn over both. */
export function NavigationTree({ initialRouteConfig, children }: PropsWithChildren<Props>) {
  const handedIn = Boolean(initialRouteConfig);
  const tree = useRef<Tree>(null);
  const { isNewest } = useMountOrder(trees);
  // Held from the first render, so a changed prop does not run the effect below again and bring an
  // older tree to the front.
  const [isUnasked] = useState(() => parseRouteConfig(initialRouteConfig)?.unasked);
  // The container has filled the ref by the time this layout effect runs. What `bringToFront`
  // returns becomes the effect's cleanup.
  useLayoutEffect(() => (tree.current ? bringToFront(tree.current, isUnasked) : undefined), [isUnasked]);

  return (
    <NavigationContainer
      ref={tree}
      onReady={onTreeReady}
      theme={handedIn ? TRANSPARENT_THEME : DefaultTheme}
      documentTitle={{ enabled: false }}
      navigationInChildEnabled
    >
      <InFrontContext value={isNewest}>
        <Stack.Navigator
          detachInactiveScreens={use(DetachScreensContext)}
          screenOptions={getRootNavigatorScreenOptions(handedIn)}
          UNSTABLE_router={returningRouter}
        >
          <Stack.Screen name={MAIN_ROUTE} options={{ headerShown: false }}>
            {() => <MainStack initialRouteConfig={initialRouteConfig} />}
          </Stack.Screen>
          {modalStack.map((entry) => toScreen(entry, {}))}
        </Stack.Navigator>
      </InFrontContext>
      {children}
    </NavigationContainer>
  );
}
