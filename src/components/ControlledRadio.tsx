/*
 * Draws a ring, a dot and a label as one pressable row. It keeps no checked state: a press goes to
 * the holder, and the dot follows once the holder passes a new `checked`. The only thing held here
 * is the dot's animated diameter.
 */
import { useEffect, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
} from 'react-native';
import { Label } from './kit/Label';
import { Pressable } from './kit/Pressable';
import { color, size } from './theme';

/**
 * View props left over go to the outer container, except `aria-label`, which goes to the pressable
 * that carries the radio role.
 */
export type ControlledRadioProps = ViewProps & {
  checked?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /** Off for a read-only answer, which must stay legible. */
  dimWhenDisabled?: boolean;
  /**
   * Includes the border of 1: with the defaults, 14 remain inside the ring and the dot of 10 has 2
   * around it.
   */
  circleSize?: number;
  thumbSize?: number;
  /** Accepted, but ring and dot keep their colour: `tint` changes it. */
  color?: string;
  tint?: string;
  textStyle?: StyleProp<TextStyle>;
};

/** The app's one radio button; its state belongs to the holder. */
export function ControlledRadio({
  checked = false,
  onPress,
  disabled = false,
  dimWhenDisabled = true,
  circleSize = 16,
  thumbSize = 10,
  color: _color,
  tint = color.navy,
  style,
  textStyle,
  children,
  'aria-label': label,
  ...props
}: ControlledRadioProps) {
  // Made once and kept across renders. It starts at 0, so a radio that is checked from the outset
  // grows its dot on mounting.
  const [diameter] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const toValue = checked ? thumbSize : 0;
    // The native driver cannot animate width and height. Clamping keeps the dot from swelling past
    // `thumbSize` before it settles.
    const spring = Animated.spring(diameter, { toValue, overshootClamping: true, useNativeDriver: false });
    spring.start();
    // Ends the old spring before the next begins, which then sets out from the diameter reached so
    // far.
    return () => spring.stop();
  }, [checked, diameter, thumbSize]);

  return (
    <View {...props} style={[styles.container, style]}>
      <Pressable
        role="radio"
        aria-label={label}
        aria-checked={checked}
        disabled={disabled}
        onPress={onPress}
        style={styles.row}
      >
        <View
          style={[styles.ring, { width: circleSize, height: circleSize, borderRadius: circleSize, borderColor: tint }]}
        >
          <Animated.View
            style={{ width: diameter, height: diameter, borderRadius: thumbSize, backgroundColor: tint }}
          />
        </View>
        <Label
          style={[styles.label, disabled && dimWhenDisabled && styles.dimmed]}
          textStyle={[styles.text, textStyle]}
        >
          {children}
        </Label>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginRight: 10, marginBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center' },
  ring: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  label: { marginLeft: 6 },
  text: { fontSize: size.minor },
  dimmed: { opacity: 0.3 },
});
