import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { SystemWindow } from '@/components/kit/SystemWindow';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { loadOnUse } from '@/core/navigation/loadOnUse';
import { passBackKey } from '@/platform/backKey';
import { ownNaviState } from '@/platform/navi/ownNavi';
import { AppContent } from '../AppContent';
import { AppLight } from '../AppLight';
import { createMountOrder, useMountOrder } from '../useMountOrder';

const hosts = createMountOrder();

const NaviPage = loadOnUse(() => import('./NaviPage'));

/**
 * Does for our own navigation layer what the native module does itself: lays the navigation page over the app, which
 * stays mounted, and over that "AppLight" and the app's pages that it opens. Each page has a window of its own, as Android
 * would lay any other window over it.
 */
export function NaviPageHost({ children }: PropsWithChildren) {
  const state = useSyncExternalStore(ownNaviState.subscribe, ownNaviState.get);
  // A native navigation page opens whole app roots, of which the newest draws the pages.
  const { isNewest } = useMountOrder(hosts);
  const { session } = state;
  const pages = isNewest ? state.pages : [];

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
        <SystemWindow key={depth} onRequestClose={passBackKey}>
          <AppContent initialRouteConfig={config} />
        </SystemWindow>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
