/*
 * Builds a record card from optional parts: tags above it, then header, titles, labelled lines,
 * annexes and action rows. It holds no state and decides little itself: a date above the card
 * changes the spacing, `hide` removes lines and buttons, and `ActionRow` draws each button that is
 * left.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { color, size, themeVars } from '../theme';
import { ActionRow, type CardButton } from './ActionRow';
import { isPresent } from './isPresent';
import { OptionalText } from './OptionalText';
import { TextOrElement } from './TextOrElement';

export interface ContentLine {
  label?: ReactNode;
  /**
   * When this is absent, the label gives up its 90 wide column and takes the whole line.
   */
  value?: ReactNode;
  /**
   * A hidden line leaves no gap, since nothing is rendered for it.
   */
  hide?: boolean;
}

export interface ListItemProps {
  /** A section marker above the card. */
  listTag?: ReactNode;
  /** A centred separator above the card, usually a date. */
  contentTag?: ReactNode;
  /**
   * The top margin of 15 on an undated card is applied after this and wins over a `marginTop`
   * given here.
   */
  containerStyle?: StyleProp<ViewStyle>;
  icon?: ReactNode;
  /**
   * Its text is drawn even when this is absent, because its `flex: 1` keeps `headerExtra` at the
   * right edge.
   */
  headerTitle?: ReactNode;
  headerExtra?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  contentTitle?: ReactNode;
  contentTitleStyle?: StyleProp<TextStyle>;
  /**
   * Nested in the title's text, so it runs on directly behind the title.
   */
  contentWarnTitle?: ReactNode;
  contentWarnTitleStyle?: StyleProp<TextStyle>;
  contentTitleExtra?: ReactNode;
  contentTitleExtraStyle?: StyleProp<TextStyle>;
  contentSubTitle?: ReactNode;
  contentSubTitleStyle?: StyleProp<TextStyle>;
  contentData?: readonly ContentLine[];
  /** Drawn under the content lines. `AnnexedListItem` of the media layer fills it from an `annexList`. */
  annexes?: ReactNode;
  /**
   * The label is the key, so the visible buttons of a card need different labels. Hidden ones are
   * filtered out before counting: of a hidden one, A and B, A comes first and gets no top line,
   * while B gets one.
   */
  btns?: readonly CardButton[];
}

/** The record card. */
export function ListItem({ listTag, contentTag, contentData = [], btns = [], ...props }: ListItemProps) {
  // With a date, `listTag` is placed absolutely, 15 from the top, where the date's own margin puts
  // the date too, so both share one line. The date's lower margin then separates the card, which
  // drops its own 15.
  const dated = isPresent(contentTag);
  return (
    <View>
      <OptionalText style={[styles.tag, dated ? styles.listTagBesideDate : styles.listTag]}>{listTag}</OptionalText>
      <OptionalText style={[styles.tag, styles.contentTag]}>{contentTag}</OptionalText>
      <View style={[styles.card, props.containerStyle, !dated && styles.spaced]}>
        <View style={[styles.header, props.headerStyle]}>
          {props.icon ? <View style={styles.icon}>{props.icon}</View> : null}
          <Text style={styles.headerTitle}>{props.headerTitle}</Text>
          <TextOrElement style={styles.extra}>{props.headerExtra}</TextOrElement>
        </View>
        <View style={styles.content}>
          <View style={styles.titleRow}>
            <Text style={[styles.title, props.contentTitleStyle]}>
              {props.contentTitle}
              <OptionalText style={[styles.warning, props.contentWarnTitleStyle]}>
                {props.contentWarnTitle}
              </OptionalText>
            </Text>
            <OptionalText style={[styles.extra, props.contentTitleExtraStyle]}>{props.contentTitleExtra}</OptionalText>
          </View>
          <OptionalText style={[styles.subtitle, props.contentSubTitleStyle]}>{props.contentSubTitle}</OptionalText>
          {contentData.map(({ label, value, hide }, index) =>
            hide ? null : (
              // biome-ignore lint/suspicious/noArrayIndexKey: lines have no identity and labels may repeat
              <View key={index} style={styles.line}>
                <Text style={[styles.label, !isPresent(value) && styles.alone]}>{label}</Text>
                <Text style={styles.value}>{value}</Text>
              </View>
            ),
          )}
          {props.annexes}
        </View>
        {btns
          .filter(({ hide }) => !hide)
          .map((button, index) => (
            <ActionRow key={button.label} button={button} style={index > 0 && styles.furtherButton} />
          ))}
      </View>
    </View>
  );
}

/**
 * Spread into header and content, so each closes with a line. That is why the first button needs
 * none above it.
 */
const hairline = { borderColor: color.border.split, borderBottomWidth: size.hairlineWidth };

const styles = StyleSheet.create({
  tag: { fontSize: size.minor, color: color.font.textTips },
  listTag: { marginTop: 15, marginLeft: 16 },
  listTagBesideDate: { position: 'absolute', top: 15, left: 16 },
  contentTag: { marginVertical: 15, textAlign: 'center' },
  card: { marginHorizontal: 16, paddingHorizontal: 16, borderRadius: 4, backgroundColor: color.background.blockBg },
  spaced: { marginTop: 15 },
  header: { ...hairline, minHeight: 44, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { maxWidth: 20 },
  headerTitle: { flex: 1, fontSize: size.minor, color: themeVars.black },
  extra: { maxWidth: '60%', fontSize: size.tips, color: themeVars.gray },
  content: { ...hairline, paddingVertical: 12, gap: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: size.H3, lineHeight: 22, fontWeight: '600', color: themeVars.black },
  warning: { fontSize: 13, color: color.label.tips },
  subtitle: { fontSize: size.tips, color: themeVars.gray },
  line: { flexDirection: 'row' },
  label: { width: 90, fontSize: size.minor, lineHeight: 20, color: color.font.textTips },
  alone: { width: '100%' },
  value: { flex: 1, fontSize: size.minor, lineHeight: 20, fontWeight: '600', color: themeVars.black },
  furtherButton: { borderTopWidth: size.hairlineWidth, borderColor: color.border.split },
});
