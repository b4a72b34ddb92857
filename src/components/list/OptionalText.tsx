import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '../Text';
import { isPresent } from './isPresent';

/** A text that takes no room while it is empty. */
export function OptionalText({ style, children }: { style?: StyleProp<TextStyle>; children?: ReactNode }) {
  return isPresent(children) ? <Text style={style}>{children}</Text> : null;
}
