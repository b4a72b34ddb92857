/*
 * Walks a user who cannot sign in through a password reset: solve the slider and ask for a code,
 * check the code, set the new password, see the result. What is shown depends on the step in the
 * shared reset model, and the texts typed live there too, so an attempt outlasts the screen. One
 * button serves three steps: stepToSubmit reads the current step, and reset.submit runs the effect
 * that belongs to it. The effects move the step forward; the resend link moves it back.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ControlledRadio } from '@/components/ControlledRadio';
import { Button } from '@/components/kit/Button';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import { useCountdown } from '@/core/hooks/useCountdown';
import { HARMLESS_TWICE, type Mark } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { USER_TYPE } from '@/core/user';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { SlidingVerification } from '../captcha/SlidingVerification';
import { useCaptcha } from '../captcha/useCaptcha';
import { TextBox } from '../TextBox';
import { reset } from './model';
import { RESET_ACTIONS, RESET_STEP, type ResetStep } from './rules';

/**
 * For each kind, type goes to the reset model and identity is the text kept in storage.
 */
const USER_KINDS = [
  { label: '内部用户', type: USER_TYPE.INTERNAL_DRIVER, identity: 'driver' },
  { label: '外部用户', type: USER_TYPE.EXTERNAL_DRIVER, identity: 'service' },
];

/**
 * The choice shown is local to this component, so no radio is checked until one is pressed, even
 * when an unfinished attempt resumes.
 */
function UserKinds() {
  const [picked, setPicked] = useState<number>();
  return (
    <View style={styles.kinds}>
      {USER_KINDS.map(({ label, type, identity }) => (
        <ControlledRadio
          key={type}
          checked={picked === type}
          onPress={() => {
            setPicked(type);
            reset.update({ type });
            // The write is not awaited; the radio and the model change without waiting for
            // storage.
            void storage.set('identity', identity);
          }}
        >
          {label}
        </ControlledRadio>
      ))}
    </View>
  );
}

/**
 * Shows the seconds left until the given time, then a link. The link does not send a code itself:
 * it returns to the first step and raises resetVerify, so the slider is shown again and the main
 * button asks for the new code.
 */
function Resend({ at }: { at: number }) {
  const seconds = useCountdown(at);
  if (seconds > 0) return <Text style={styles.tips}>{seconds}s</Text>;
  return (
    <Pressable role="button" onPress={() => reset.update({ step: RESET_STEP.SEND_CODE, resetVerify: true })}>
      <Text style={styles.link}>重新发送</Text>
    </Pressable>
  );
}

/**
 * The name is still there to greet with because createPassword clears just the token and the two
 * passwords, not userName.
 */
function Done({ userName }: { userName: string }) {
  return (
    <View style={styles.done}>
      <Glyph name="circle-check" size={64} color="#22A559" />
      <Text style={styles.doneTitle}>密码重置成功!</Text>
      <Text style={styles.tips}>恭喜 {userName}请前往登录页面登录</Text>
    </View>
  );
}

/**
 * Runs when the screen is left. After a finished reset the whole model is cleared, so the next
 * visit starts at the first step. Otherwise the passwords go, while step, account and token stay
 * for resuming.
 */
function forgetSecrets() {
  if (reset.getState().step === RESET_STEP.DONE) reset.resetState();
  else reset.resetState('passWord', 'confirmPassWord');
}

/** Nothing while the new password and its confirmation differ. */
function stepToSubmit() {
  const { step, passWord, confirmPassWord } = reset.getState();
  // DONE has no entry in RESET_ACTIONS, so there is no action to run; this check also narrows the
  // type to the steps that submit accepts.
  if (step === RESET_STEP.DONE) return undefined;
  // The passwords are compared at step 3 alone. With step 2 the step is returned at once; with
  // step 3 and "a" against "b" the alert is shown and the result is undefined.
  if (step !== RESET_STEP.NEW_PASSWORD || passWord === confirmPassWord) return step;
  showAlert('两次输入的密码不一致！');
}

/** A password that has been set uses up its code, so a second call would be refused as if nothing had changed. */
const mark: Mark<ResetStep> = { ...HARMLESS_TWICE, isReplaced: (step) => step !== RESET_STEP.NEW_PASSWORD };

export default function ResetScreen() {
  // The whole state is selected because the fields, the button's needs and the step all read from
  // it, so a change to any of them must render again.
  const state = useModel(reset, (all) => all);
  const [submit, busy] = useSend(reset.submit, { prepare: stepToSubmit, mark, tell: '' });
  const captcha = useCaptcha({
    resetVerify: state.resetVerify,
    // resetVerify is a one-time signal, raised by the resend link or by a failed request for a
    // code. It is lowered once seen, so that raising it again counts as a change.
    onResetSeen: () => reset.update({ resetVerify: false }),
    onId: (uid) => reset.update({ uid }),
  });
  // The effect does nothing on mounting; it returns forgetSecrets as its cleanup, which React
  // calls on unmounting.
  useEffect(() => forgetSecrets, []);

  const { step } = state;
  // Ties a text box to one model field. bound('userName') gives state.userName as the value and an
  // onChangeText that updates userName, so stepToSubmit and the effects read the latest text from
  // the model.
  const bound = (field: 'userName' | 'phoneKaptcha' | 'passWord' | 'confirmPassWord') => ({
    value: state[field],
    onChangeText: (text: string) => reset.update({ [field]: text }),
  });

  return (
    <ScreenRoot noHeader>
      {step === RESET_STEP.DONE ? (
        <Done userName={state.userName} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
          <TextBox placeholder="请输入账号" editable={step === RESET_STEP.SEND_CODE} {...bound('userName')} />
          {step === RESET_STEP.SEND_CODE ? (
            <SlidingVerification host={settings.CAPTCHA_BASE_API} {...captcha} />
          ) : (
            <TextBox
              placeholder="请输入短信验证码"
              keyboardType="numeric"
              editable={step === RESET_STEP.CHECK_CODE}
              // Also beside an accepted code: the server may refuse the password because that has run out.
              extra={<Resend at={state.resendAt} />}
              {...bound('phoneKaptcha')}
            />
          )}
          {step === RESET_STEP.NEW_PASSWORD ? (
            <>
              <TextBox placeholder="请输入密码" secureTextEntry {...bound('passWord')} />
              <TextBox placeholder="请确认输入的密码" secureTextEntry {...bound('confirmPassWord')} />
            </>
          ) : null}
          <UserKinds />
          <Button
            type="primary"
            size="large"
            loading={busy}
            disabled={RESET_ACTIONS[step].needs.some((field) => !state[field])}
            onPress={() => submit()}
          >
            {RESET_ACTIONS[step].label}
          </Button>
        </ScrollView>
      )}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  kinds: { flexDirection: 'row', gap: 24 },
  tips: { fontSize: size.minor, color: color.font.textTips },
  link: { fontSize: size.minor, color: color.font.textLink },
  done: { alignItems: 'center', gap: 12, paddingTop: 64 },
  doneTitle: { fontSize: size.H3, fontWeight: size.midWeight },
});
