/*
 * Shows a number as a link and, when it is a mobile number, asks through an alert whether to dial
 * or just copy it. The number rules, copying and dialling come from phoneNumbers.
 */
import { StyleSheet } from 'react-native';
import { type AlertButton, alert } from '@/platform/alert';
import { Touchable } from './kit/Touchable';
import { copy, isMobliePhone, phone } from './phoneNumbers';
import { Text, type TextProps } from './Text';
import { color } from './theme';

type Props = TextProps & {
  canCopy?: boolean;
  /** Says so after copying. */
  copyTip?: boolean;
};

/** A phone number in blue. A press on a mobile number offers to dial or copy it. */
export function TextPhone({ children, style, canCopy = true, copyTip = false, ...props }: Props) {
  const offerDialling = () => {
    // The child must be one plain text. Text mixed with an expression in JSX arrives as an array,
    // so a press on it does nothing, as with a landline.
    if (typeof children !== 'string' || !isMobliePhone(children)) return;
    const copyOnly: AlertButton = {
      text: '仅复制',
      onPress: () => {
        copy(children);
        if (copyTip) alert({ title: '', message: '手机号码已复制', buttons: [], cancelable: true });
      },
    };
    // With canCopy false the copy button is left out and two remain.
    alert({
      title: '提示',
      message: '是否前往拨号？',
      cancelable: true,
      buttons: [
        ...(canCopy ? [copyOnly] : []),
        { text: '取消', style: 'cancel' },
        { text: '确认', onPress: () => phone(children) },
      ],
    });
  };
  return (
    <Touchable role="link" onPress={offerDialling}>
      <Text style={[styles.number, style]} {...props}>
        {children}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({ number: { color: color.theme } });
