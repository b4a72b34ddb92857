import { type ReactNode, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { TextInput } from '@/components/kit/TextInput';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { LEGACY_TEXT_COLOR } from '../fieldStyles';
import type { SelectOption } from '../options';

export interface SearchLayerProps<Option extends SelectOption> {
  options: readonly Option[];
  loading?: boolean;
  placeholder?: string;
  /** Drawn between the search row and the list. */
  header?: ReactNode;
  renderOption?: (option: Option) => ReactNode;
  onFocus?: () => void;
  onChangeText?: (text: string) => void;
  onSelect: (option: Option) => void;
  /** Offers the typed text itself as a choice. */
  onManualConfirm?: (text: string) => void;
  onCancel: () => void;
}

/** The full-screen search page. It is open while it is mounted, and neither filters nor closes by itself. */
export function SearchLayer<Option extends SelectOption>({
  options,
  loading,
  placeholder = '输入搜索...',
  header,
  renderOption,
  onFocus,
  onChangeText,
  onSelect,
  onManualConfirm,
  onCancel,
}: SearchLayerProps<Option>) {
  const [text, setText] = useState('');
  const handleEdit = (typed: string) => {
    setText(typed);
    onChangeText?.(typed);
  };

  return (
    <WindowLayer onRequestClose={onCancel}>
      <SafeAreaView style={styles.page}>
        <View style={styles.bar}>
          <View style={styles.box}>
            <Glyph name="search" size={20} color="#ccc" />
            <TextInput
              role="searchbox"
              aria-label="搜索"
              value={text}
              placeholder={placeholder}
              placeholderTextColor="#000"
              style={styles.input}
              onFocus={() => onFocus?.()}
              onChangeText={handleEdit}
            />
          </View>
          <BarButton title="取消" onPress={onCancel} />
          {onManualConfirm ? <BarButton title="完成输入" onPress={() => onManualConfirm(text)} /> : null}
        </View>
        {header}
        {loading ? (
          <ActivityIndicator aria-label="加载中" size="large" color={color.navy} style={styles.spinner} />
        ) : (
          <FlatList
            data={options}
            keyboardShouldPersistTaps="handled"
            // A server may list one value twice.
            keyExtractor={({ value }, index) => `${value}:${index}`}
            renderItem={({ item }) => (
              <Pressable
                role="button"
                aria-label={String(item.label)}
                style={styles.row}
                onPress={() => onSelect(item)}
              >
                {renderOption ? renderOption(item) : <Text>{item.label}</Text>}
              </Pressable>
            )}
          />
        )}
      </SafeAreaView>
    </WindowLayer>
  );
}

function BarButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={title} style={styles.barButton} onPress={() => onPress()}>
      <Text>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.pageBg },
  bar: { flexDirection: 'row', height: 40, margin: 10 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: color.background.blockBg,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    padding: 0,
    fontSize: size.main,
    color: LEGACY_TEXT_COLOR,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  barButton: { justifyContent: 'center', paddingLeft: 12, paddingRight: 4 },
  spinner: { marginTop: '35%' },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: size.standardPaddingHorizontal,
    paddingVertical: 10,
    borderBottomWidth: size.hairlineWidth,
    borderBottomColor: color.border.split,
    backgroundColor: color.background.blockBg,
  },
});
