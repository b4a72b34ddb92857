/*
 * Draws a card of up to three texts with an optional tag beside them and an optional action row
 * beneath. The card's press area holds the texts and the tag but not the row, which is its
 * sibling, so a press on the row calls only the button's own `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { color, size } from '../theme';
import { ActionRow, type CardButton } from './ActionRow';
import { OptionalText } from './OptionalText';

interface Props {
  title?: ReactNode;
  desc?: ReactNode;
  extra?: ReactNode;
  /**
   * Null and an empty text draw no tag box.
   */
  tag?: string | null;
  tagColor?: string;
  tagTextColor?: string;
  tagBorderColor?: string;
  btn?: CardButton;
  onPress?: () => void;
}

/** A card with a corner tag. */
export function ListImageItem({ title, desc, extra, tag, btn, onPress, ...colors }: Props) {
  // `colors` gathers the props that the parameters did not name. Each default stands alone: a
  // caller who sets only `tagColor` still gets a border in the theme's colour.
  const { tagColor = color.theme, tagTextColor = color.font.textInBg, tagBorderColor = color.theme } = colors;
  return (
    <View style={styles.card}>
      <TouchableOpacityEm onPress={() => onPress?.()} style={styles.box}>
        <View style={styles.texts}>
          <OptionalText style={styles.title}>{title}</OptionalText>
          <OptionalText style={styles.desc}>{desc}</OptionalText>
          <OptionalText style={styles.extra}>{extra}</OptionalText>
        </View>
        {tag ? (
          <View style={[styles.tag, { backgroundColor: tagColor, borderColor: tagBorderColor }]}>
            <Text style={{ fontSize: size.tips, color: tagTextColor }}>{tag}</Text>
          </View>
        ) : null}
      </TouchableOpacityEm>
      {btn && !btn.hide ? <ActionRow button={btn} style={styles.action} /> : null}
    </View>
  );
}

/**
 * `flex: 1` on the texts leaves the tag its own width at the right.
 */
const styles = StyleSheet.create({
  card: { marginTop: 10, marginHorizontal: 16, borderRadius: 3, backgroundColor: color.background.blockBg },
  box: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, padding: 14, gap: 8 },
  title: { fontSize: size.main, color: color.font.textMain },
  desc: { fontSize: size.minor, color: color.font.textTips },
  extra: { fontSize: size.tips, color: color.font.textTips },
  tag: {
    marginTop: 10,
    marginRight: 10,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 3,
    opacity: 0.9,
  },
  action: { marginHorizontal: 14, borderTopWidth: 0.5, borderColor: '#ddd' },
});
