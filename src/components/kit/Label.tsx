import { Children, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';

const isTextual = (child: ReactNode) => !isValidElement(child) || child.type === Text;

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle & TextStyle>; textStyle?: StyleProp<TextStyle> };

/** The label of a control: one text when it is made of texts and numbers, a plain container otherwise. */
export function Label({ children, style, textStyle }: Props) {
  const parts = Children.toArray(children);
  if (parts.length === 0) return null;
  if (parts.every(isTextual)) return <Text style={[styles.label, style, textStyle]}>{children}</Text>;
  return (
    <View style={[styles.label, style]}>
      {Children.map(children, (child) =>
        typeof child === 'string' || typeof child === 'number' ? <Text style={textStyle}>{child}</Text> : child,
      )}
    </View>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } });
