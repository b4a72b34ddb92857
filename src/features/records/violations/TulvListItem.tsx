/*
 * Draws one row: thumb, content, extra and arrow from left to right, each but the content left out
 * when not given. Plain texts are wrapped in styled Text, while elements pass through as they are.
 * The row reacts to touch only when it has an onPress, and the remaining props go to the
 * touchable.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm, type TouchableOpacityEmProps } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { Picture } from '@/platform/Picture';

/**
 * Maps the arrow prop to a glyph name. "empty" has no entry here and is handled where the arrow is
 * drawn.
 */
const ARROWS = { horizontal: 'right', down: 'down', up: 'up' } as const;
const ALIGNMENTS = { top: 'flex-start', middle: 'center', bottom: 'flex-end' } as const;

interface Props extends TouchableOpacityEmProps {
  /** A picture's address, or an element. */
  thumb?: ReactNode;
  /** The number 0 shows nothing, like an empty value. */
  extra?: ReactNode;
  /** "empty" only keeps an arrow's space. */
  arrow?: keyof typeof ARROWS | 'empty';
  /**
   * Reaches only plain texts among the children. Elements keep their own look.
   */
  contentStyle?: StyleProp<TextStyle>;
  extraTextStyle?: StyleProp<TextStyle>;
  /** Without it each text is cut after one line. */
  wrap?: boolean;
  /**
   * Makes the row taller and an address thumb larger, 36 instead of 22. It does not affect how
   * texts are cut, which is up to wrap.
   */
  multipleLine?: boolean;
  /**
   * Takes effect only together with multipleLine. Other rows stay centred.
   */
  align?: keyof typeof ALIGNMENTS;
}

export function TulvListItem(props: Props) {
  const {
    thumb,
    extra,
    arrow,
    contentStyle,
    extraTextStyle,
    wrap,
    multipleLine,
    align = 'middle',
    style,
    children,
    ...row
  } = props;
  // React Native needs strings inside a Text, so each loose string or number gets its own.
  // Children.map hands over undefined and booleans as null, so the null check covers them too:
  // 'a', false and an element give one Text, nothing, and the element itself.
  const lines = (nodes: ReactNode, look: StyleProp<TextStyle>) =>
    Children.map(nodes, (node) =>
      node === null || isValidElement(node) ? (
        node
      ) : (
        <Text numberOfLines={wrap ? undefined : 1} style={look}>
          {node}
        </Text>
      ),
    );
  // An extra whose element has several children is replaced by those children, so that its texts
  // get the extra style. The wrapping element and its own style are dropped. With a single child,
  // props.children is no array and the element stays whole.
  const extraParts =
    isValidElement<{ children?: ReactNode }>(extra) && Array.isArray(extra.props.children)
      ? extra.props.children
      : extra;

  // The caller's style comes last and so wins over the row's own, including the alignment.
  return (
    <TouchableOpacityEm
      {...row}
      touchable={Boolean(row.onPress)}
      style={[styles.item, multipleLine && [styles.tall, { alignItems: ALIGNMENTS[align] }], style]}
    >
      {typeof thumb === 'string' ? (
        <Picture source={{ uri: thumb }} style={multipleLine ? styles.largeThumb : styles.thumb} />
      ) : (
        thumb
      )}
      <View style={styles.content}>{lines(children, [styles.caption, contentStyle])}</View>
      {extra ? <View style={styles.extra}>{lines(extraParts, [styles.extraText, extraTextStyle])}</View> : null}
      {arrow ? (
        <View style={styles.arrow}>
          {arrow === 'empty' ? null : <Glyph name={ARROWS[arrow]} size={14} color={color.icon.iconMain} />}
        </View>
      ) : null}
    </TouchableOpacityEm>
  );
}

/** A secondary line under an item's content. */
function Brief({ wrap, children }: { wrap?: boolean; children?: ReactNode }) {
  // The default is the reverse of the row's: a brief wraps unless wrap is explicitly false.
  return (
    <Text numberOfLines={wrap === false ? 1 : undefined} style={[styles.caption, styles.brief]}>
      {children}
    </Text>
  );
}

TulvListItem.Brief = Brief;

/**
 * Content and extra share the free width one to three, so a row with an extra gives most of its
 * room to the right side.
 */
const styles = StyleSheet.create({
  item: {
    minHeight: 44,
    paddingVertical: 10,
    paddingRight: 15,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: size.hairlineWidth,
    borderColor: color.border.split,
  },
  tall: { paddingVertical: 16 },
  thumb: { width: 22, height: 22 },
  largeThumb: { width: 36, height: 36 },
  content: { flex: 1 },
  caption: { fontSize: size.minor, color: color.font.textTips },
  brief: { marginTop: 4, fontSize: size.tips },
  extra: { flex: 3 },
  extraText: { textAlign: 'right', fontSize: size.minor },
  arrow: { width: 14 },
});
