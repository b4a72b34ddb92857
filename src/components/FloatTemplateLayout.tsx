/*
 * Lays out a screen whose coloured header runs on into a band that scrolls away together with the
 * card. The screen root supplies the header and its own behaviour, the scroller holds band, card
 * and extra content, and `loadingDom` comes after it. Further props pass through to the screen
 * root and come last, so a caller can replace the back icon's colour or the bar style.
 */
import type { ReactNode } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { screenWidth, windowHeight } from './dimensions';
import { Scroller } from './kit/Scroller';
import { ScreenRoot, type ScreenRootProps } from './ScreenRoot';
import { Text } from './Text';
import { color, size } from './theme';

export type FloatTemplateLayoutProps = ScreenRootProps & {
  /** Shown on the blue band, above the card. */
  headerContent?: ReactNode;
  /** Below the card; it scrolls with it. */
  extraDom?: ReactNode;
  /** After the scrolling area; it stays in place. */
  loadingDom?: ReactNode;
  /**
   * Spread after the default, so it can also change how taps are treated while the keyboard is
   * open.
   */
  scrollProps?: ScrollViewProps;
};

/** A page with a blue band and a white card floating over it. */
export function FloatTemplateLayout({
  title = '标题',
  headerContent,
  headerStyle,
  extraDom,
  loadingDom,
  scrollProps,
  children,
  ...props
}: FloatTemplateLayoutProps) {
  return (
    <View style={[styles.backdrop, styles.blue]}>
      <ScreenRoot
        title={
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        }
        backIconColor={color.icon.light}
        headerStyle={[styles.blue, headerStyle]}
        barStyle="light-content"
        {...props}
      >
        <Scroller keyboardShouldPersistTaps="handled" {...scrollProps}>
          <View style={[styles.band, styles.blue]}>{headerContent}</View>
          <View style={styles.card}>{children}</View>
          {extraDom}
        </Scroller>
        {loadingDom}
      </ScreenRoot>
    </View>
  );
}

/**
 * The card is pulled up by 86 into the band's bottom padding of 100, which leaves 14 of blue under
 * the header content, the same as at the sides. In a window 900 high the card is at least 600
 * high, even when it is empty.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1 },
  blue: { backgroundColor: color.background.templatePlaceholderBg },
  title: {
    maxWidth: screenWidth * 0.6,
    fontSize: size.main,
    fontWeight: 'bold',
    letterSpacing: 2,
    color: color.font.textInBg,
  },
  band: { paddingHorizontal: 14, paddingBottom: 100 },
  card: {
    minHeight: (windowHeight * 2) / 3,
    marginTop: -86,
    marginHorizontal: 14,
    paddingBottom: 40,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: color.background.blockBg,
  },
});
