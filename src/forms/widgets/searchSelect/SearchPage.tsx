import { useMemo, useState } from 'react';
import { ActivityIndicator, Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icons } from '@/components/Icons';
import { Glyph } from '@/components/kit/Glyph';
import { Mask } from '@/components/kit/Mask';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { blackBack } from '@/icons/arrows';
import { deleteAll } from '@/icons/fields';
import { LetterList } from './LetterList';
import { type Choice, type NamedRecord, search } from './sections';
import { useEnrichedRecords } from './useEnrichedRecords';

interface Props {
  records: readonly NamedRecord[];
  initialText: string;
  chosenLabels: readonly (string | undefined)[];
  history: readonly Choice[];
  onClearHistory: () => void;
  onChoose: (choice: Choice) => void;
  onClose: () => void;
}

export function SearchPage({ records, initialText, chosenLabels, history, onClearHistory, onChoose, onClose }: Props) {
  const [text, setText] = useState(initialText);
  const enriched = useEnrichedRecords(records);
  const sections = useMemo(() => enriched && search(enriched, text), [enriched, text]);
  const close = useDebounced(onClose);
  const choose = useDebounced(onChoose);
  const clearHistory = useDebounced(onClearHistory);

  return (
    <Mask visible opacity={0.1} onDismiss={onClose}>
      <SafeAreaView style={styles.page}>
        <View style={styles.bar}>
          <TouchableOpacityEm aria-label="返回" onPress={() => close()} style={styles.control}>
            <Icons xml={blackBack} size={18} />
          </TouchableOpacityEm>
          <View style={styles.box}>
            <Glyph name="search" size={18} color={color.font.textTips} />
            <TextInput
              role="searchbox"
              aria-label="查询内容"
              placeholder="输入查询内容..."
              placeholderTextColor={color.input.placeholder}
              maxLength={100}
              value={text}
              onChangeText={setText}
              style={styles.input}
            />
          </View>
          {/* The list follows every edit, so all that is left to do is to uncover it. */}
          <TouchableOpacityEm aria-label="搜索" onPress={Keyboard.dismiss} style={styles.control}>
            <Text style={styles.searchLabel}>搜索</Text>
          </TouchableOpacityEm>
        </View>
        <View style={styles.historyHead}>
          <Text style={styles.historyTitle}>历史记录:</Text>
          <TouchableOpacityEm aria-label="清空历史记录" onPress={() => clearHistory()} style={styles.control}>
            <Icons xml={deleteAll} size={18} />
          </TouchableOpacityEm>
        </View>
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          style={styles.history}
          contentContainerStyle={styles.chips}
        >
          {history.map((choice) => (
            <TouchableOpacityEm
              key={choice.value}
              aria-label={`历史记录 ${choice.label}`}
              onPress={() => choose(choice)}
              style={styles.chip}
            >
              <Text style={styles.chipLabel}>{choice.label}</Text>
            </TouchableOpacityEm>
          ))}
        </ScrollView>
        {sections ? (
          <LetterList
            sections={sections}
            chosenLabels={chosenLabels}
            onPress={({ id, name }) => choose({ value: id, label: name })}
          />
        ) : (
          <ActivityIndicator aria-label="加载中" color={color.navy} />
        )}
      </SafeAreaView>
    </Mask>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.blockBg },
  bar: { height: 52, flexDirection: 'row', alignItems: 'center' },
  control: { height: 44, paddingHorizontal: 14, justifyContent: 'center' },
  box: {
    flex: 1,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 18,
    backgroundColor: color.background.pageBg,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 36,
    padding: 0,
    fontSize: size.main,
    color: color.font.textMain,
    outlineWidth: 0,
  },
  searchLabel: { color: color.label.main },
  historyHead: { paddingLeft: 16, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  historyTitle: { fontWeight: '600' },
  history: { flexGrow: 0, flexShrink: 0 },
  chips: { paddingHorizontal: 16, gap: 10 },
  chip: {
    minWidth: 50,
    height: 30,
    marginBottom: 12,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: color.theme,
  },
  chipLabel: { fontSize: size.minor, color: color.font.textInBg },
});
