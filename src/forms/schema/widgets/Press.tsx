/*
 * Draws the value as a row with an arrow and hands that value to the entry's `onPress` when
 * pressed. It writes nothing to the form itself.
 */
import { Glyph } from '@/components/kit/Glyph';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import type { XFormWidgetProps } from '../types';
import { type Lockable, PlainValue, widgetStyles } from './widgetBasics';

interface PressProps extends XFormWidgetProps<string | number>, Lockable {
  onPress?(value: string | number | null | undefined): void;
}

/** A value row whose press is the screen's to handle. */
export function Press({ schema, value, readOnly, isView, disabled, onPress }: PressProps) {
  // A locked field loses both arrow and press, so `onPress` runs only on an open one. It gets null
  // or undefined while the field is empty.
  if (isView || readOnly || disabled) return <PlainValue value={value} />;
  return (
    <Touchable
      accessibilityRole="button"
      aria-label={schema.label}
      activeOpacity={0.2}
      onPress={() => onPress?.(value)}
      style={widgetStyles.row}
    >
      <Text style={widgetStyles.text}>{value}</Text>
      <Glyph name="right" size={20} color="#A19EA0" />
    </Touchable>
  );
}
