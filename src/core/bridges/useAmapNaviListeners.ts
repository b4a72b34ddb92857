import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { useEvent } from '../hooks/useEvent';
import { whileFocused } from '../navigation/whileFocused';
import { type NaviHandlers, subscribeToNavi } from './naviSubscriptions';

export interface NaviListenerOptions extends NaviHandlers {
  enabled?: boolean;
  /** Every value that the handlers read: new handlers take effect only when one of these changes. */
  deps?: unknown[];
  /** Stay subscribed while another screen covers this one. */
  keepAliveOnBlur?: boolean;
  allowBackground?: boolean;
  /** Of several screens with an owner id, only the one that subscribed last hears the events. Fixed at first render. */
  ownerId?: string;
}

function useNaviSubscription(options: NaviListenerOptions, label: string) {
  const { enabled = true, deps = [], keepAliveOnBlur = false, allowBackground = false } = options;
  const [ownerId] = useState(options.ownerId);
  const navigation = useContext(NavigationContext);
  const screen = keepAliveOnBlur ? undefined : navigation;
  const currentHandlers = useEvent(() => options);

  useEffect(() => {
    if (!enabled) return;
    return whileFocused(screen, () => subscribeToNavi(currentHandlers(), { ownerId, allowBackground, label }));
  }, [enabled, screen, currentHandlers, ownerId, allowBackground, label, ...deps]);
}

/** Listens to navigation events while the screen has focus. */
export function useAmapNaviListeners(options: NaviListenerOptions = {}): void {
  useNaviSubscription(options, 'subscription');
}

/** Listens to navigation events while the component is mounted, inside a navigator or not. */
export function useAmapNaviGlobalListeners(options: Omit<NaviListenerOptions, 'keepAliveOnBlur'> = {}): void {
  const { allowBackground = true } = options;
  useNaviSubscription({ ...options, allowBackground, keepAliveOnBlur: true }, 'global subscription');
}
