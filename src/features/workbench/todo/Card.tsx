/*
 * Draws one to-do card: a header with title and status, the text lines, and a row to press for
 * each button. It holds no state and decides nothing about the item; the texts come ready made
 * from the rules and the actions from the screen, so courses, upkeep tasks and reminders can share
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, size } from '@/components/theme';
import { arrowSvg } from '@/icons/arrows';
import { checkSvg } from '@/icons/records';
import type { CardTexts } from './rules';

interface Props {
  item: CardTexts;
  btns: { label: string; onPress: () => void }[];
}

/**
 * Lines and button labels serve as React keys, so they must differ within one card. A missing
 * description draws nothing, while its parts, when present, become one text with a line break
 * between them.
 */
export function Card({ item: { title, status, contents, description }, btns }: Props) {
  return (
    <View testID="todo-card" style={styles.card}>
      <View style={styles.header}>
        <Icons xml={checkSvg} size={20} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.status}>{status}</Text>
      </View>
      <View style={styles.body}>
        {contents.map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
        {description ? <Text style={styles.description}>{description.join('\n')}</Text> : null}
      </View>
      {btns.map(({ label, onPress }) => (
        <TouchableOpacityEm key={label} aria-label={label} onPress={onPress} style={styles.button}>
          <Text style={styles.label}>{label}</Text>
          <Icons xml={arrowSvg} size={12} />
        </TouchableOpacityEm>
      ))}
    </View>
  );
}

/**
 * The title's flex takes the width left over in the header, which keeps the status at the far
 * edge.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 14 },
  title: { flex: 1, fontSize: size.main, fontWeight: size.midWeight },
  status: { fontSize: size.minor, color: color.font.textWarn },
  body: { gap: 6, paddingVertical: 12 },
  line: { fontSize: size.minor },
  description: { fontSize: 13, lineHeight: 19, color: color.font.textTips },
  button: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: size.hairlineWidth,
    borderColor: color.input.split,
  },
  label: { fontSize: size.minor, color: color.theme },
});
