/*
 * Wraps `AppContent` in the hosts and providers it runs under. The nesting matters, since context
 * reaches only what lies inside: `NaviPageHost` and the content can use `Providers`, while
 * `ToastHost` stands outside and, as the later sibling, draws over the overlays.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '@/components/kit/overlay';
import { GestureRoot } from '@/platform/GestureRoot';
import { ToastHost } from '@/platform/ToastHost';
import { AppContent, type AppProps } from './AppContent';
import { NaviPageHost } from './naviPage/NaviPageHost';
import { Providers } from './Providers';

export function App(props: AppProps) {
  return (
    <GestureRoot style={styles.root}>
      <SafeAreaProvider>
        <OverlayHost>
          <Providers>
            <NaviPageHost>
              <AppContent {...props} />
            </NaviPageHost>
          </Providers>
        </OverlayHost>
        <ToastHost />
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
