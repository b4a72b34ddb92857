import { isValidElement, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { OptionalText } from './OptionalText';

/** An element as it is, anything else as a text. */
export function TextOrElement({ style, children }: { style?: StyleProp<TextStyle>; children?: ReactNode }) {
  return isValidElement(children) ? children : <OptionalText style={style}>{children}</OptionalText>;
}
