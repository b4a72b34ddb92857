/*
 * Lets a group of copy buttons share one "copied" mark. A press runs the button's own `onCopy` and
 * then puts its key into the provider, whose timer clears it again. Buttons compare their key with
 * the active one, so two with the same key light up together.
 */
import { createContext, type ReactNode, use, useEffect, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';

const CopiedKey = createContext<{ activeKey?: string; activate: (key: string) => void } | null>(null);

/** Holds the one copied mark of the buttons inside it, for `duration` milliseconds. */
export function CopyButtonProvider({ children, duration = 3000 }: { children?: ReactNode; duration?: number }) {
  const [activeKey, activate] = useState<string>();
  useEffect(() => {
    if (activeKey === undefined) return;
    const timer = setTimeout(() => activate(undefined), duration);
    // A new key cancels the old timer, which would otherwise wipe the new mark too early.
    return () => clearTimeout(timer);
  }, [activeKey, duration]);
  // Buttons are not rendered again through the context unless the active key changes.
  const value = useMemo(() => ({ activeKey, activate }), [activeKey]);
  return <CopiedKey value={value}>{children}</CopiedKey>;
}

type Props = {
  copyKey?: string;
  /** Puts the text on the clipboard. */
  onCopy?: () => void;
  label?: string;
  copiedLabel?: string;
  color?: string;
  copiedColor?: string;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
};

export function CopyButton({
  copyKey,
  onCopy,
  label = '（复制）',
  copiedLabel = '✓已复制',
  color = '#FF0000',
  copiedColor = '#22A559',
  textStyle,
  disabled = false,
}: Props) {
  const provider = use(CopiedKey);
  if (!provider) throw new Error('CopyButton must be used within CopyButtonProvider');
  // Without the first test, a button lacking a key would match the undefined active key and look
  // copied from the start.
  const copied = Boolean(copyKey) && copyKey === provider.activeKey;
  const text = copied ? copiedLabel : label;
  const copy = () => {
    // Copying comes first: if it throws, no mark is shown. A button without a key still copies but
    // gets no mark.
    onCopy?.();
    if (copyKey) provider.activate(copyKey);
  };
  return (
    <Pressable role="button" disabled={disabled || copied} onPress={copy}>
      <Text style={[styles.text, { color: copied ? copiedColor : color }, textStyle]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ text: { fontSize: size.tips } });
