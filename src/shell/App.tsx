import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '@/components/kit/overlay';
import { globalModel } from '@/core/models/global';
import { useModel } from '@/core/store/hooks';
import { ToastHost } from '@/platform/ToastHost';
import { NavigationTree } from './navigation/NavigationTree';
import { Providers } from './Providers';

export interface AppProps {
  initialRouteConfig?: string;
}

function AppContent({ initialRouteConfig }: AppProps) {
  const authState = useModel(globalModel, (state) => state.authState);
  useEffect(() => {
    void globalModel.authToken();
  }, []);
  return authState ? <NavigationTree initialRouteConfig={initialRouteConfig} /> : null;
}

export function App(props: AppProps) {
  return (
    <GestureHandlerRootView style={styles.root}>
      <SafeAreaProvider>
        <OverlayHost>
          <Providers>
            <AppContent {...props} />
          </Providers>
        </OverlayHost>
        <ToastHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
