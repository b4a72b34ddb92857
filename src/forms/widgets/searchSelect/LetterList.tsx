import { useMemo, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Touchable } from '@/components/kit/Touchable';
import { VirtualList } from '@/components/list/VirtualList';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import type { LetterSection, SectionItem } from './sections';

const HEADER_HEIGHT = 20;
const ROW_HEIGHT = 50;

/** A section's header, or one of its items, with its place in the list. */
interface Line {
  letter: string;
  item?: SectionItem;
  offset: number;
  length: number;
}

function layOut(sections: readonly LetterSection[]): Line[] {
  let end = 0;
  const place = (letter: string, item?: SectionItem) => {
    const line = { letter, item, offset: end, length: item ? ROW_HEIGHT : HEADER_HEIGHT };
    end += line.length;
    return line;
  };
  return sections.flatMap(({ title, data }) => [place(title), ...data.map((item) => place(title, item))]);
}

function Row({ item, chosen, onPress }: { item: SectionItem; chosen: boolean; onPress: () => void }) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-label={item.name}
      aria-checked={chosen}
      activeOpacity={0.75}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.mark, chosen && styles.chosenMark]}>
        {chosen ? <Glyph name="check" size={12} color={color.icon.light} /> : null}
      </View>
      <View style={styles.initialBox}>
        <Text style={styles.initial}>{item.firstName}</Text>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {item.name}
      </Text>
    </Touchable>
  );
}

interface Props {
  sections: readonly LetterSection[];
  chosenLabels: readonly (string | undefined)[];
  onPress: (item: SectionItem) => void;
}

/** Records under their letters, with an index at the right edge. */
export function LetterList({ sections, chosenLabels, onPress }: Props) {
  const list = useRef<FlatList<Line>>(null);
  const lines = useMemo(() => layOut(sections), [sections]);
  const jump = useDebounced((letter: string) => {
    const header = lines.find((line) => line.letter === letter);
    if (header) list.current?.scrollToOffset({ offset: header.offset, animated: false });
  });

  return (
    <View style={styles.holder}>
      <VirtualList
        ref={list}
        data={lines}
        initialNumToRender={20}
        keyExtractor={({ offset }) => String(offset)}
        getItemLayout={(_, index) => ({ index, offset: lines[index]?.offset ?? 0, length: lines[index]?.length ?? 0 })}
        renderItem={({ item: { letter, item } }) =>
          item ? (
            <Row item={item} chosen={chosenLabels.includes(item.name)} onPress={() => onPress(item)} />
          ) : (
            <Text role="heading" style={styles.header}>
              {letter}
            </Text>
          )
        }
      />
      <View style={styles.index}>
        {sections.map(({ title }) => (
          <Pressable
            key={title}
            role="button"
            aria-label={title}
            hitSlop={{ top: 0, bottom: 0 }}
            onPress={() => jump(title)}
          >
            <Text style={styles.letter}>{title}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { flex: 1 },
  header: {
    height: HEADER_HEIGHT,
    lineHeight: HEADER_HEIGHT,
    paddingLeft: 16,
    backgroundColor: color.background.pageBg,
  },
  row: {
    height: ROW_HEIGHT,
    paddingLeft: 16,
    paddingRight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderColor: '#efefef',
  },
  mark: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    borderWidth: 1,
    borderColor: color.font.textIgnore,
  },
  chosenMark: { borderColor: color.theme, backgroundColor: color.theme },
  initialBox: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center', backgroundColor: color.theme },
  initial: { fontSize: fontSize.big, color: color.font.textInBg },
  name: { flex: 1 },
  index: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: 26,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  letter: { lineHeight: 18, textAlign: 'center', color: '#666666' },
});
