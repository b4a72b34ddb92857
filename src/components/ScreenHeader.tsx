/*
 * Lays out a title bar that can extend up under the status bar, and supplies the back control that
 * ScreenRoot puts in its left slot by default. The side slots are positioned absolutely, so their
 * widths do not push the title off centre.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { screenWidth } from './dimensions';
import { Glyph } from './kit/Glyph';
import { Pressable } from './kit/Pressable';
import { Text } from './Text';
import { color, size } from './theme';

/**
 * Height of the bar without the status bar part. The slots and the back button share it so that
 * their contents line up.
 */
const HEIGHT = 44;

type Props = {
  title: ReactNode;
  left: ReactNode;
  right: ReactNode;
  /** How far the header reaches up under the status bar. */
  topInset: number;
  style: StyleProp<ViewStyle>;
  rightStyle: StyleProp<ViewStyle>;
};

/**
 * With a topInset of 47 the bar is 91 high and the title is centred in the lower 44. The slots
 * hang from the bottom edge, so they stay below the status bar too.
 */
export function ScreenHeader({ title, left, right, topInset, style, rightStyle }: Props) {
  // A text gets the title style and one line, and an empty text is not announced as a heading.
  // Other nodes are drawn as they are and must bring their own style and role.
  const heading =
    typeof title === 'string' ? (
      <Text role={title ? 'heading' : undefined} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    ) : (
      title
    );
  return (
    <View style={[styles.header, { height: HEIGHT + topInset, paddingTop: topInset }, style]}>
      <View style={[styles.slot, styles.left]}>{left}</View>
      <View style={styles.centre}>{heading}</View>
      <View style={[styles.slot, styles.right, rightStyle]}>{right}</View>
    </View>
  );
}

/** The header's default left control: a back chevron, or a cross on a modal page. */
export function BackButton({ modal, tint, onPress }: { modal: boolean; tint: string; onPress: () => void }) {
  // The press event is dropped, so a handler such as backFun runs without arguments.
  return (
    <Pressable
      role="button"
      aria-label={modal ? '关闭' : '返回'}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.back, pressed && styles.pressed]}
    >
      {modal ? (
        <Glyph name="close" size={16} color={tint} style={styles.cross} />
      ) : (
        <Svg width={18} height={18} viewBox="0 0 11 18">
          <Path
            d="M9.5 1.5L2 9l7.5 7.5"
            fill="none"
            stroke={tint}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </Pressable>
  );
}

/**
 * The title takes at most 0.6 of the screen width, which leaves a fifth on each side, the same as
 * the left slot's limit. The slots use box-none so that their empty area does not catch touches.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  slot: { position: 'absolute', bottom: 0, height: HEIGHT, justifyContent: 'center', pointerEvents: 'box-none' },
  left: { left: 0, zIndex: 1, width: 60, maxWidth: screenWidth / 5, paddingLeft: 12 },
  right: { right: 0, minWidth: 60, maxWidth: screenWidth * 0.3, paddingRight: 12, alignItems: 'flex-end' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: screenWidth * 0.6, fontSize: size.main, fontWeight: size.midWeight, color: color.font.textMain },
  back: { height: HEIGHT, justifyContent: 'center' },
  cross: { marginLeft: 5 },
  pressed: { opacity: 0.6 },
});
