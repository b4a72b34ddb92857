import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '@/components/kit/overlay';
import { ToastHost } from '@/platform/ToastHost';
import { AppContent, type AppProps } from './AppContent';
import { NaviPageHost } from './naviPage/NaviPageHost';
import { Providers } from './Providers';

export function App(props: AppProps) {
  return (
    <GestureHandlerRootView style={styles.root}>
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
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
