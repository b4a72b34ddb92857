import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/components/Text';

/** What stands after a field: a unit as text, an icon or a button as itself. */
export function Suffix({ children, style }: { children: ReactNode; style?: StyleProp<TextStyle> }) {
  if (typeof children !== 'string' && typeof children !== 'number') return children;
  return <Text style={style}>{children}</Text>;
}
