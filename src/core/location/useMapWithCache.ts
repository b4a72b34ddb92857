/*
 * Joins `useMap`, which fetches a fix, to a cache that lives as long as the component. The cache
 * decides whether a fetch is needed, and the hook tells it when to look: on mounting and, if
 * wanted, on focus. Its two observables drive the rendering.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { useEvent } from '../hooks/useEvent';
import { whileFocused } from '../navigation/whileFocused';
import type { LocationNeed } from './locate';
import { createLocationCache } from './locationCache';
import { useMap } from './useMap';

const CACHE_MINUTES = 5;

/** Keeps the last fix for some minutes, and refreshes it when the screen comes into view. */
export function useMapWithCache(cacheMinutes = CACHE_MINUTES, refreshOnFocus = true, need?: LocationNeed) {
  const { getCurrentLocationPromise } = useMap(need);
  // A function, because the cache is created once and asks for the lifetime at each check. The
  // default gives 5 * 60,000 = 300,000 ms.
  const lifetime = useEvent(() => cacheMinutes * 60_000);
  const [cache] = useState(() => createLocationCache(getCurrentLocationPromise, lifetime));
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    // Runs on mounting even when `refreshOnFocus` is off.
    cache.refreshOnView();
    return cache.dispose;
  }, [cache]);

  useEffect(
    () => (refreshOnFocus ? whileFocused(navigation, cache.refreshOnView) : undefined),
    [cache, navigation, refreshOnFocus],
  );

  // `isCacheValid` is a snapshot of this render and does not change by itself when the lifetime
  // ends; `getCacheStatus` works it out anew at each call.
  return {
    currentLocation: useSyncExternalStore(cache.shownFix.subscribe, cache.shownFix.get),
    loading: useSyncExternalStore(cache.loading.subscribe, cache.loading.get),
    getCurrentLocation: cache.getCurrentLocation,
    getCurrentLocationSync: cache.getCurrentLocationSync,
    refreshLocation: cache.refreshLocation,
    getCacheStatus: cache.getCacheStatus,
    isCacheValid: cache.getCacheStatus().isValid,
  };
}

/** For a screen that reads only the coordinates. */
export const usePositionWithCache = () => useMapWithCache(CACHE_MINUTES, true, 'position');
