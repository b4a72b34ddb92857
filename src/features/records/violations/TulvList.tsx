/*
 * Draws a block of rows between an optional header and footer caption. Remaining view props go to
 * the outer view, and the rows are passed as children, usually built with TulvList.Item.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { isPresent } from '@/components/list/isPresent';
import { TextOrElement } from '@/components/list/TextOrElement';
import { color, size } from '@/components/theme';
import { TulvListItem } from './TulvListItem';

/**
 * A caption may be given as content or as a function that returns it. A function is called anew on
 * each render.
 */
type Caption = ReactNode | (() => ReactNode);

interface Props extends ViewProps {
  renderHeader?: Caption;
  renderFooter?: Caption;
  hasBodyBottomLine?: boolean;
}

/**
 * The function is resolved before the presence check, so one that returns nothing draws no caption
 * strip either.
 */
function renderCaption(caption: Caption) {
  const content = typeof caption === 'function' ? caption() : caption;
  return isPresent(content) ? <TextOrElement style={styles.caption}>{content}</TextOrElement> : null;
}

/** Rows of a caption at the left and a value at the right. */
export function TulvList({ renderHeader, renderFooter, hasBodyBottomLine, children, ...view }: Props) {
  return (
    <View {...view}>
      {renderCaption(renderHeader)}
      <View style={[styles.body, hasBodyBottomLine && styles.bottomLine]}>{children}</View>
      {renderCaption(renderFooter)}
    </View>
  );
}

// Lets callers reach the row component through the list, without a second import.
TulvList.Item = TulvListItem;

/**
 * The body pads the left by 15 and the rows pad their own right, so the line under each row starts
 * indented and runs to the right edge.
 */
const styles = StyleSheet.create({
  caption: {
    paddingHorizontal: 15,
    paddingVertical: 9,
    fontSize: size.minor,
    color: color.font.textTips,
    backgroundColor: color.background.pageBg,
  },
  body: {
    paddingLeft: 15,
    borderTopWidth: size.hairlineWidth,
    borderColor: color.border.split,
    backgroundColor: color.background.blockBg,
  },
  bottomLine: { borderBottomWidth: size.hairlineWidth },
});
