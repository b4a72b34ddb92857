import { type PropsWithChildren, useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { globalModel } from '@/core/models/global';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { loadOnUse } from '@/core/navigation/loadOnUse';
import { useModel } from '@/core/store/hooks';
import { dropNavigation, ownNaviState } from '@/platform/navi/ownNavi';
import { AppContent } from '../AppContent';
import { AppLight } from '../AppLight';
import { createMountOrder, useMountOrder } from '../useMountOrder';

const hosts = createMountOrder();

const NaviPage = loadOnUse(() => import('./NaviPage'));

/**
 * Does for our own navigation layer what the native module does itself: lays the navigation page over the app, which
 * stays mounted, and over that "AppLight" and the app's pages that it opens.
 */
export function NaviPageHost({ children }: PropsWithChildren) {
  const state = useSyncExternalStore(ownNaviState.subscribe, ownNaviState.get);
  const signedIn = useModel(globalModel, ({ token }) => Boolean(token));
  // A native navigation page opens whole app roots, of which the newest draws the pages.
  const { isNewest } = useMountOrder(hosts);
  const { session } = state;
  const pages = isNewest ? state.pages : [];

  useEffect(() => {
    if (!signedIn) dropNavigation();
  }, [signedIn]);

  return (
    <>
      <View aria-hidden={session !== null || pages.length > 0} style={styles.app}>
        {children}
      </View>
      {session ? (
        <InFrontContext value={pages.length === 0}>
          <View aria-hidden={pages.length > 0} style={StyleSheet.absoluteFill}>
            <NaviPage {...state} session={session} />
            <AppLight />
          </View>
        </InFrontContext>
      ) : null}
      {pages.map((config, depth) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages come and go at the top only
        <View key={depth} aria-hidden={depth < pages.length - 1} style={StyleSheet.absoluteFill}>
          <AppContent initialRouteConfig={config} />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
