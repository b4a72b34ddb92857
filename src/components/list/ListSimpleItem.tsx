/*
 * Draws one list row as a touchable, with an optional heading above a box. The box holds a title
 * over a description on the left and an extra part on the right. Each text goes through
 * `OptionalText`, so a part without content leaves no empty line.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { color, common, size } from '../theme';
import { OptionalText } from './OptionalText';

interface Props {
  innerkey?: string | number;
  /**
   * Stands above the box, and stays when `customDesc` replaces it.
   */
  listTag?: ReactNode;
  /** An element that takes the place of the whole box. */
  customDesc?: ReactNode;
  title?: ReactNode;
  desc?: ReactNode;
  extra?: ReactNode;
  /**
   * Goes on the box alone, so it has no effect beside an element in `customDesc`.
   */
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/**
 * Only a React element counts as `customDesc`: a plain string or number there is ignored and the
 * usual box is drawn.
 */
export function ListSimpleItem({ innerkey, listTag, customDesc, title, desc, extra, style, onPress }: Props) {
  return (
    <TouchableOpacityEm key={innerkey} onPress={() => onPress?.()}>
      <OptionalText style={[styles.strong, styles.heading]}>{listTag}</OptionalText>
      {isValidElement(customDesc) ? (
        customDesc
      ) : (
        <View style={[styles.box, style]}>
          <View style={styles.texts}>
            <OptionalText style={styles.strong}>{title}</OptionalText>
            <OptionalText style={common.formTitle}>{desc}</OptionalText>
          </View>
          <OptionalText style={styles.strong}>{extra}</OptionalText>
        </View>
      )}
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 15, marginHorizontal: 16 },
  box: {
    marginTop: 10,
    marginHorizontal: 16,
    padding: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 2,
    backgroundColor: color.background.blockBg,
  },
  texts: { flex: 1, gap: 6 },
  strong: { fontSize: size.minor, fontWeight: '600', color: color.label.main },
});
