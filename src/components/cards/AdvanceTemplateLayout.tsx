/*
 * Puts a ScreenRoot with cleared backgrounds on a gradient, and in it a scrolling CardPro that
 * holds the children and the buttons. The remaining props go to ScreenRoot after the defaults, so
 * a caller can replace the icon colour or the bar style.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QelButton } from '../QelButton';
import { ScreenRoot } from '../ScreenRoot';
import { ScrollView } from '../ScrollView';
import { Text } from '../Text';
import { color, common, size } from '../theme';
import { CardPro, type CardProProps } from './CardPro';

/**
 * The label is also the React key, so labels within one page must differ.
 */
export interface LayoutButton {
  label: string;
  press?: () => void;
  btnloading?: boolean;
  /**
   * Left out, it counts as true.
   */
  show?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface Props extends ComponentProps<typeof ScreenRoot> {
  cardTitle?: string;
  /** From top to bottom. */
  colors?: readonly [string, string, ...string[]];
  /**
   * Spread after the defaults, so its headerTitle replaces cardTitle and its style replaces the
   * growing card style. With onlyBtn the card goes, and with it the children and the buttons.
   */
  cardProOptions?: CardProProps;
  btns?: readonly LayoutButton[];
}

/** A gradient page with one card and a row of buttons at the card's foot. */
export function AdvanceTemplateLayout({
  title = '',
  cardTitle = '',
  colors = ['#3554CE', '#AD8FFF'],
  headerStyle,
  containerStyle,
  cardProOptions,
  btns = [],
  children,
  ...screen
}: Props) {
  // The gradient shows because header and content are transparent and the screen look has no root
  // background. A modal pageType would paint the root over it. Each button is a QelButton of the
  // "warning" type, so it ignores presses for its first 2000 ms, and its loading grey covers a
  // background given in style.
  return (
    <LinearGradient colors={colors} style={common.flex1}>
      <ScreenRoot
        title={
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        }
        backIconColor={color.icon.light}
        headerStyle={[styles.clear, headerStyle]}
        containerStyle={[styles.clear, containerStyle]}
        barStyle="light-content"
        {...screen}
      >
        <ScrollView>
          <CardPro headerTitle={cardTitle} style={styles.card} {...cardProOptions}>
            {children}
            {btns.length > 0 ? (
              <View style={styles.buttons}>
                {btns.map(({ label, press, btnloading, show = true, style }) =>
                  show ? (
                    <QelButton
                      key={label}
                      type="warning"
                      loading={btnloading}
                      onPress={press}
                      style={[styles.button, style]}
                    >
                      {label}
                    </QelButton>
                  ) : null,
                )}
              </View>
            ) : null}
          </CardPro>
        </ScrollView>
      </ScreenRoot>
    </LinearGradient>
  );
}

/**
 * Equal flex shares the row's width evenly among the visible buttons.
 */
const styles = StyleSheet.create({
  title: { fontSize: size.main, fontWeight: 'bold', letterSpacing: 2, color: color.font.textInBg },
  clear: { backgroundColor: 'transparent' },
  card: { flexGrow: 1 },
  buttons: { marginHorizontal: 20, marginBottom: 20, flexDirection: 'row', gap: 12 },
  button: { flex: 1, borderRadius: 4 },
});
