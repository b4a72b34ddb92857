/*
 * Draws the user name and password form. The texts live in the users model rather than here, so
 * users.login is called without arguments and the screen around can clear them. When the model
 * shows the slider captcha, its id is written into the same form as validateCode. canLogIn decides
 * from the form and the captcha's visibility whether the button may be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { users } from '@/core/models/users';
import { useLoading, useModel } from '@/core/store/hooks';
import { getMacAddress } from '@/platform/device';
import { storage } from '@/platform/storage';
import { SlidingVerification } from '../captcha/SlidingVerification';
import { useCaptcha } from '../captcha/useCaptcha';
import { ConsentGate } from './ConsentGate';
import { Input } from './Input';
import { canLogIn } from './rules';

/**
 * A falsy address is not written, so a value stored earlier stays. The address is stored as JSON,
 * quotes included when it is a string.
 */
async function storeMacAddress() {
  const mac = await getMacAddress();
  if (mac) await storage.set('mac', JSON.stringify(mac));
}

export function AccountSignIn() {
  const { formData, verificationVisible, resetVerify } = useModel(users, (state) => state);
  const loggingIn = useLoading(users, 'login');
  const captcha = useCaptcha({
    resetVerify,
    // Left at true, the next request for a reset would change nothing in the state.
    onResetSeen: () => users.update({ resetVerify: false }),
    onId: (validateCode) => users.updateForm({ validateCode }),
  });

  return (
    <>
      <Input
        label="用户名"
        labelWidth={80}
        placeholder="请输入用户名"
        autoCorrect={false}
        value={formData.loginName}
        onChangeText={(loginName) => users.updateForm({ loginName })}
      />
      <Input
        label="密码"
        labelWidth={80}
        placeholder="请输入密码"
        secureTextEntry
        autoComplete="password"
        value={formData.password}
        onChangeText={(password) => users.updateForm({ password })}
      />
      <View style={styles.gap} />
      {verificationVisible ? <SlidingVerification host="/api/access" {...captcha} /> : null}
      <ConsentGate
        loading={loggingIn}
        disabled={!canLogIn(formData, verificationVisible)}
        onPress={storeMacAddress}
        onLogIn={users.login}
      />
    </>
  );
}

const styles = StyleSheet.create({ gap: { height: 16 } });
