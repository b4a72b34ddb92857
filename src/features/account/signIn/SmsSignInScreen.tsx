/*
 * Draws the phone number form and starts both steps of signing in by SMS. The send button asks
 * smslogin for a code, and that answer decides whether the slider appears and whether the number
 * has several identities. The log-in button then checks the code, or first asks which identity to
 * use. Everything typed goes into the model, from which the effects read it, so they need few
 * arguments.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isMobliePhone } from '@/components/phoneNumbers';
import { QelButton } from '@/components/QelButton';
import { showAlert } from '@/core/alerts';
import { useCountdown } from '@/core/hooks/useCountdown';
import { useLoading, useModel } from '@/core/store/hooks';
import { SlidingVerification } from '../captcha/SlidingVerification';
import { useCaptcha } from '../captcha/useCaptcha';
import { ConsentGate } from './ConsentGate';
import { Input } from './Input';
import { smslogin } from './model';
import { canCheckCode } from './rules';
import { SelectionModal } from './SelectionModal';
import { IDLE_BUTTON_COLOR } from './SubmitBtn';

function SendButton({ disabled }: { disabled: boolean }) {
  // 0 means no wait. sendCaptcha sets the end time only after a successful send, so a refused one
  // can be retried at once.
  const [resendAt, setCountdown] = useState(0);
  const seconds = useCountdown(resendAt);
  const sending = useLoading(smslogin, 'sendCaptcha');

  function send() {
    // Read at the press, so the button need not follow these fields.
    const { mobile, uid, verificationVisible } = smslogin.getState();
    // sendCaptcha clears uid once it has its answer, so a visible slider has to be solved again
    // before the next send.
    if (verificationVisible && !uid) showAlert('请先滑动滑块验证');
    else if (isMobliePhone(mobile)) void smslogin.sendCaptcha({ setCountdown });
    else showAlert('请输入正确的手机号');
  }

  return (
    <QelButton
      loading={sending}
      disabled={disabled || sending || seconds > 0}
      style={styles.send}
      textStyle={styles.sendText}
      onPress={send}
    >
      {seconds > 0 ? `${seconds}s后重发` : '获取验证码'}
    </QelButton>
  );
}

export function SmsSignInScreen() {
  const { mobile, phoneKaptcha, verificationVisible, resetVerify, hasMultipleIdentities } = useModel(
    smslogin,
    (state) => state,
  );
  const checking = useLoading(smslogin, 'verifyMsg');
  const [choosingIdentity, setChoosingIdentity] = useState(false);
  const captcha = useCaptcha({
    resetVerify,
    onResetSeen: () => smslogin.update({ resetVerify: false }),
    onId: (uid) => smslogin.update({ uid }),
  });

  return (
    <>
      <Input
        label="+86"
        showLabelBorder
        placeholder="请输入手机号"
        keyboardType="numeric"
        value={mobile}
        onChangeText={(text) => smslogin.update({ mobile: text })}
      />
      {verificationVisible ? (
        <View style={styles.captcha}>
          <SlidingVerification host="/api/access" {...captcha} />
        </View>
      ) : null}
      <Input
        placeholder="请输入验证码"
        keyboardType="numeric"
        value={phoneKaptcha}
        onChangeText={(text) => smslogin.update({ phoneKaptcha: text })}
        extra={<SendButton disabled={!mobile} />}
      />
      <ConsentGate
        loading={checking}
        disabled={!canCheckCode(mobile, phoneKaptcha)}
        onLogIn={() => (hasMultipleIdentities ? setChoosingIdentity(true) : smslogin.verifyMsg())}
      />
      <SelectionModal
        visible={choosingIdentity}
        onSelect={(kind) => {
          setChoosingIdentity(false);
          // 'external' adds a user type to the request; 'internal' passes false, the default, and
          // adds none.
          void smslogin.verifyMsg({ loginExternalUser: kind === 'external' });
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  captcha: { marginTop: 16 },
  send: { height: 36, backgroundColor: IDLE_BUTTON_COLOR },
  sendText: { fontSize: 14, color: '#000' },
});
