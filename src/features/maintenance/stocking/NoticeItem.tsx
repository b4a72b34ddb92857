/*
 * Draws the pressable cards of the stocking notices: a title, an optional text at the right and a
 * fixed hint below. One private card holds the layout, and the two exported variants differ in the
 * styles they pass and in whether they accept a right-hand title.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, size } from '@/components/theme';

interface Props {
  title?: string;
  rightTitle?: string;
  onPress: () => void;
}

/**
 * The variant's styles come after the shared ones and win where both set a property. `titleStyle`
 * reaches the left title alone.
 */
function Card({
  title,
  rightTitle,
  onPress,
  style,
  titleStyle,
}: Props & { style: StyleProp<ViewStyle>; titleStyle?: StyleProp<TextStyle> }) {
  // The accessible name is the title alone, without the right-hand text or the hint.
  return (
    <TouchableOpacityEm aria-label={title} onPress={onPress} style={[styles.card, style]}>
      <View style={styles.titles}>
        <Text style={[styles.title, titleStyle]}>{title}</Text>
        <Text style={styles.title}>{rightTitle}</Text>
      </View>
      <Text style={styles.hint}>查看详情</Text>
    </TouchableOpacityEm>
  );
}

/** A month's card. */
export const NoticeItem = (props: Omit<Props, 'rightTitle'>) => <Card {...props} style={styles.month} />;

/** A vehicle's card. */
export const NoticeDetailItem = (props: Props) => <Card {...props} style={styles.vehicle} titleStyle={styles.plate} />;

/**
 * The standard card is spread first, so that the gap and background given here override its own.
 */
const styles = StyleSheet.create({
  card: { ...common.card.standard, gap: 12, backgroundColor: color.background.blockBg },
  month: { marginTop: 1 },
  vehicle: { borderBottomWidth: size.hairlineWidth, borderColor: color.border.split },
  titles: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontSize: size.main, color: color.font.textMain },
  plate: { fontWeight: 'bold' },
  hint: { fontSize: size.tips, color: color.font.textTips },
});
