import { type PropsWithChildren, useEffect, useRef } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { color, common } from '@/components/theme';
import { messageOf } from '@/core/errorMessage';
import { globalModel } from '@/core/models/global';
import { navigationHolder } from '@/core/navigation/root';
import { requestPhonePermission } from '@/core/permissions';
import { useModel } from '@/core/store/hooks';
import { afterInteractions } from '@/platform/afterInteractions';
import { onBackKey } from '@/platform/backKey';
import { hotUpdateClient } from '@/platform/hotUpdate';
import { useHotUpdate } from './useHotUpdate';

const LOGIN_RECHECK_DELAY = 400;

async function checkToken() {
  // The gate is back after a maintenance window, and the user was at work before it.
  if (navigationHolder.route && navigationHolder.route.name !== 'SignIn') return;
  try {
    await globalModel.authToken();
  } catch (error) {
    console.warn('[AuthLoading] authToken failed', messageOf(error));
    // The user signs in again rather than wait for good.
    globalModel.update({ authState: true });
  }
}

function useRecheckAfterLogin(check: () => void) {
  const tick = useModel(globalModel, (state) => state.loginHotUpdateTick);
  const tickAtMount = useRef(tick);

  useEffect(() => {
    if (tick === tickAtMount.current) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cancelWait = afterInteractions(() => {
      timer = setTimeout(check, LOGIN_RECHECK_DELAY);
    });
    return () => {
      cancelWait();
      clearTimeout(timer);
    };
  }, [tick, check]);
}

function Gate({ children }: PropsWithChildren) {
  const authState = useModel(globalModel, (state) => state.authState);
  const { status, manualCheckUpdate } = useHotUpdate();

  useEffect(() => {
    void requestPhonePermission();
    void globalModel.updateAppVersion(hotUpdateClient.getInstalledVersion);
    void checkToken().then(manualCheckUpdate);
  }, [manualCheckUpdate]);
  useRecheckAfterLogin(manualCheckUpdate);

  const updating = status !== 'NONE';
  useEffect(() => {
    if (!updating) return;
    Keyboard.dismiss();
    const backKey = onBackKey(() => true);
    return () => backKey.remove();
  }, [updating]);

  // The screens stay mounted under an update: when it is put off or its download fails, they are as they were.
  return (
    <>
      <View aria-hidden={updating} style={common.flex1}>
        {authState ? children : null}
      </View>
      {updating || !authState ? (
        <SafeAreaView style={[StyleSheet.absoluteFill, styles.loading]}>
          <ActivityIndicator size="large" color={color.navy} aria-label="加载中" />
        </SafeAreaView>
      ) : null}
    </>
  );
}

/** Holds the navigation tree back until the token is checked, and covers it while a hot update is applied. */
export function AuthLoadingScreen({ withoutLoading, children }: PropsWithChildren<{ withoutLoading: boolean }>) {
  return withoutLoading ? children : <Gate>{children}</Gate>;
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', justifyContent: 'center', backgroundColor: color.background.blockBg },
});
