/*
 * Draws a block of label and value lines under an optional title. `Descriptions` only stacks the
 * title and its children, while each `Descriptions.Item` among them lays out its own line. Neither
 * keeps any state.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { OptionalText } from '../list/OptionalText';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { fontSize, themeVars } from '../theme';

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

export function Descriptions({ title, titleStyle, children }: Props) {
  return (
    <View>
      <OptionalText style={[styles.title, titleStyle]}>{title}</OptionalText>
      {children}
    </View>
  );
}

interface ItemProps {
  label?: ReactNode;
  /**
   * Only a React element is drawn. A plain string or number is left out, since React Native
   * rejects text outside a text component.
   */
  icon?: ReactNode;
  labelColor?: string;
  valueColor?: string;
  /**
   * Its presence alone decides whether the value area is touchable. The label does not react.
   */
  onPress?: () => void;
  /**
   * It is put inside a `Text`, so it should be text or something that may stand within text.
   */
  children?: ReactNode;
}

/**
 * Label and value area share the width as 1 to 2: a line of 300 gives them 100 and 200. The icon
 * takes its width from the value area, and the value fills what is left.
 */
function DescriptionsItem({
  label,
  icon,
  labelColor = themeVars.font.textGray,
  valueColor = themeVars.font.textBlack,
  onPress,
  children,
}: ItemProps) {
  return (
    <View style={styles.line}>
      <Text style={[styles.label, { color: labelColor }]}>{label}</Text>
      <TouchableOpacityEm touchable={Boolean(onPress)} onPress={onPress} style={styles.valueArea}>
        <Text style={[styles.value, { color: valueColor }]}>{children}</Text>
        {isValidElement(icon) ? icon : null}
      </TouchableOpacityEm>
    </View>
  );
}

// Hung on the component so that callers need a single import.
Descriptions.Item = DescriptionsItem;

const styles = StyleSheet.create({
  title: { marginBottom: 22, textAlign: 'center', fontSize: fontSize.normal, fontWeight: 'bold', letterSpacing: 2 },
  line: { marginBottom: 6, paddingVertical: 6, flexDirection: 'row' },
  label: { flex: 1, fontSize: fontSize.small },
  valueArea: { flex: 2, flexDirection: 'row', alignItems: 'center' },
  value: { flex: 1, fontSize: fontSize.small, fontWeight: 'bold' },
});
