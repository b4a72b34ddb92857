/*
 * Builds the sign-in page: a logo above a sheet that holds the SMS form, the account form and a
 * footer that switches between them. Both forms stay mounted and only one is displayed, so the
 * switch has to clear their models itself. What is typed lives in the users and smslogin models,
 * while this screen keeps just which form is shown.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { useInsets } from '@/components/hooks/useInsets';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { color } from '@/components/theme';
import { appConfig, isNamedEnvironment } from '@/core/config';
import { storeDefaultApiHost } from '@/core/http/hosts';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import { useModel } from '@/core/store/hooks';
import { settings } from '@/platform/settings';
import { Logo } from '../Logo';
import { AccountSignIn } from './AccountSignIn';
import { Footer } from './Footer';
import { smslogin } from './model';
import { SmsSignInScreen } from './SmsSignInScreen';

/**
 * Needed since neither form unmounts on a switch. The send tally of smslogin is not among the
 * reset keys, so going back and forth does not start the count anew.
 */
function clearBothForms() {
  // The two settings are empty in every build but Develop.
  users.updateForm({ loginName: settings.DEV_LOGIN_NAME, password: settings.DEV_LOGIN_PASSWORD, validateCode: '' });
  // Hides the slider of the account form; the resetState call does the same for the SMS form.
  users.update({ verificationVisible: false });
  smslogin.resetState('mobile', 'phoneKaptcha', 'uid', 'verificationVisible');
}

/** A page out of view stays alive, so that it keeps its consent tick and its countdown. */
function Page({ title, shown, children }: PropsWithChildren<{ title: string; shown: boolean }>) {
  return (
    <ScrollView
      aria-label={title}
      keyboardShouldPersistTaps="handled"
      style={!shown && styles.hidden}
      contentContainerStyle={styles.page}
    >
      {children}
    </ScrollView>
  );
}

export default function SigninScreen() {
  const [bySms, setBySms] = useState(true);
  // || rather than ??, so an empty appVersion falls back to the configured version too.
  const version = useModel(globalModel, (state) => state.appVersion) || appConfig.version;
  const { bottom } = useInsets();

  // Runs once per mount. Neither call is awaited, so the page is drawn without waiting for them.
  useEffect(() => {
    if (isNamedEnvironment) void storeDefaultApiHost();
    void globalModel.updateJgRemoveAlias();
  }, []);

  return (
    <LinearGradient colors={['#3554CE', '#B76CD4']} style={styles.screen}>
      <ScreenRoot noHeader barStyle="light-content" edges={[]} containerStyle={styles.clear}>
        <View style={styles.logo}>
          <Logo width={150} color="#fff" />
        </View>
        <View style={[styles.sheet, { paddingBottom: bottom }]}>
          <Page title="手机号登录" shown={bySms}>
            <SmsSignInScreen />
          </Page>
          <Page title="账号登录" shown={!bySms}>
            <AccountSignIn />
          </Page>
          <Footer
            label={bySms ? '账号登录' : '手机验证码登录'}
            version={version}
            onPress={() => {
              clearBothForms();
              setBySms(!bySms);
            }}
          />
        </View>
      </ScreenRoot>
    </LinearGradient>
  );
}

/**
 * The sheet takes 70% of the window, so 560 of 800, and the logo fills what is left; flexShrink
 * lets the sheet give way when space is short.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  clear: { backgroundColor: 'transparent' },
  logo: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  sheet: { height: windowHeight * 0.7, flexShrink: 1, backgroundColor: color.background.blockBg },
  page: { alignItems: 'center', paddingTop: 32, paddingBottom: 8 },
  hidden: { display: 'none' },
});
