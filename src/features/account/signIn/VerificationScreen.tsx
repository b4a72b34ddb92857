/*
 * Takes the SMS code on a keypad of its own and has it checked as soon as the last box is filled,
 * with no confirm button. The code lives in smslogin, where verifyMsg reads it; the key handlers
 * change it there and the boxes redraw from it. A wrong code colours the boxes and stays, so it
 * can be corrected. When the countdown ends a link leads back, and leaving clears what the visit
 * left in the model.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useCountdown } from '@/core/hooks/useCountdown';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { keyboardDel } from '@/icons/fields';
import { steadyNow } from '@/platform/steadyClock';
import { smslogin } from './model';
import { CODE_PAD_LENGTH, RESEND_SECONDS } from './rules';

/**
 * The positions 0 to 4 for a length of 5.
 */
const BOXES = [...Array(CODE_PAD_LENGTH).keys()];

/**
 * Reads the current state instead of a rendered value, so quick presses each build on the last. A
 * digit too many returns before the update, so it neither shows nor sends the code a second time.
 */
function enter(digit: string) {
  const phoneKaptcha = smslogin.getState().phoneKaptcha + digit;
  if (phoneKaptcha.length > CODE_PAD_LENGTH) return;
  smslogin.update({ phoneKaptcha });
  // verifyMsg reads the code from the model, so the update has to come first.
  if (phoneKaptcha.length === CODE_PAD_LENGTH) void smslogin.verifyMsg();
}

/**
 * On an empty code slice gives the empty string again.
 */
const deleteLast = () => smslogin.update({ phoneKaptcha: smslogin.getState().phoneKaptcha.slice(0, -1) });

const digitKey = (digit: string) => (
  <Pressable key={digit} role="button" onPress={() => enter(digit)} style={styles.key}>
    <Text style={styles.keyText}>{digit}</Text>
  </Pressable>
);

/** A full-screen pad for the SMS code. */
export default function VerificationScreen({ navigation }: ScreenProps<'Verification'>) {
  const { mobile, phoneKaptcha, verifyCodeError } = useModel(smslogin, (state) => state);
  // The initializer runs on the first render only; a deadline worked out anew each time would keep
  // moving away.
  const [endsAt] = useState(() => steadyNow() + RESEND_SECONDS * 1000);
  const countdown = useCountdown(endsAt);

  // The cleanup runs on unmount. SmsSignInScreen shows the same phoneKaptcha, so digits left here
  // would turn up in its field.
  useEffect(() => () => smslogin.update({ resetVerify: true, phoneKaptcha: '', verifyCodeError: false }), []);

  return (
    <ScreenRoot pageType="modal">
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.countdown}>{countdown}"</Text>
        <Text style={styles.hint}>短信验证码已发送至{mobile}</Text>
        <Text style={styles.hint}>请输入验证码</Text>
        <View style={styles.boxes}>
          {BOXES.map((position) => (
            <View key={position} style={[styles.box, verifyCodeError && styles.wrongBox]}>
              <Text style={[styles.digit, verifyCodeError && styles.wrongDigit]}>{phoneKaptcha[position]}</Text>
            </View>
          ))}
        </View>
        <View style={styles.pad}>
          {[...'123456789'].map(digitKey)}
          <View style={styles.key} />
          {digitKey('0')}
          <Pressable role="button" aria-label="删除" onPress={deleteLast} style={styles.key}>
            <Icons xml={keyboardDel} size={32} />
          </Pressable>
        </View>
        {countdown === 0 ? (
          <Pressable role="link" onPress={() => navigation.goBack()}>
            <Text style={styles.again}>重新验证</Text>
          </Pressable>
        ) : null}
      </ScrollView>
    </ScreenRoot>
  );
}

/**
 * Keys of 110 in a pad of 330 make three to a row, and the empty view before 0 keeps it in the
 * middle column.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingVertical: 16 },
  countdown: { marginBottom: 12, fontSize: size.H1, fontWeight: 'bold' },
  hint: { lineHeight: 24, color: color.font.textTips },
  boxes: { flexDirection: 'row', gap: 6, marginVertical: 28 },
  box: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: color.border.split,
  },
  wrongBox: { borderWidth: 0, backgroundColor: '#FFE9E8' },
  digit: { fontSize: size.H1 },
  wrongDigit: { color: '#FF7D77' },
  pad: { width: 330, flexDirection: 'row', flexWrap: 'wrap', marginBottom: 16 },
  key: { width: 110, height: 68, alignItems: 'center', justifyContent: 'center' },
  keyText: { fontSize: size.H2 },
  again: { fontSize: size.tips, color: color.font.textLink },
});
