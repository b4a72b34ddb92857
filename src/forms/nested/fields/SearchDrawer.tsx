/*
 * Runs a keyword search in a drawer and lists what it finds. `typed` follows the input; `keyword`
 * is what is searched for, and is set from `typed` after a pause or directly by the return key. A
 * change of `keyword`, or opening the drawer, calls `refetch`. `renderItem` gets the form's
 * setters and `closeModal`, so that a row can store its record and close the drawer.
 */
import { useEffect, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { TextInput } from '@/components/kit/TextInput';
import { color, size } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import type { SearchOptions, SearchRecord } from '../types';
import { LINE_COLOR } from './blockStyles';

const TYPING_PAUSE_MS = 300;

type Request = NonNullable<SearchOptions['request']>;

interface Props extends SearchOptions {
  request: Request;
  renderItem: NonNullable<SearchOptions['renderItem']>;
  name: string;
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/**
 * Gives a disabled drawer no data, no loading state and no fetch.
 */
const noSearch: Request = () => ({ isLoading: false, refetch: () => undefined });

/**
 * A falsy part is passed over, so a code of 0 falls through to the id: `{ code: 0, id: 7 }` at
 * index 2 gives `7-2`. The index keeps keys apart when records repeat.
 */
const recordKey = ({ code, id, name }: SearchRecord, index: number) =>
  `${code || id || name || 'SearchBar-Select'}-${index}`;

const Separator = () => <View style={styles.separator} />;

export function SearchDrawer(props: Props) {
  // `request` is a hook, so a drawer that stops calling it has to be a new one.
  return props.disabled ? <Search key="off" {...props} request={noSearch} /> : <Search key="on" {...props} />;
}

function Search({
  title = '查询',
  placeholder = '请输入查询内容',
  autoRequest = true,
  disabled = false,
  request: useRequest,
  renderItem,
  name,
  visible,
  setVisible,
}: Props) {
  const { setValue, clearErrors } = useFormContext();
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');
  const { data, isLoading, refetch } = useRequest({ keyword });

  // What is typed during a search waits for its end.
  useEffect(() => {
    if (!visible || !autoRequest || isLoading) return;
    // Each keystroke clears the previous timer: with `a` typed at 0 ms and `b` at 200 ms, only
    // `ab` is taken, at 500 ms. Because of the trimming, an added space leaves the keyword the
    // same and starts no new search.
    const timer = setTimeout(() => setKeyword(typed.trim()), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed, visible, autoRequest, isLoading]);

  // Keeps `refetch` out of the effect's dependencies, where a new function identity after a render
  // would start another fetch.
  const search = useEvent((_keyword: string) => void refetch());
  useEffect(() => {
    // Opening searches even with `autoRequest` off, since that flag holds back only the timer.
    if (visible) search(keyword);
  }, [visible, keyword, search]);

  /** It opens with an empty input, and so with what the empty keyword finds. */
  function closeModal() {
    setTyped('');
    setKeyword('');
    setVisible(false);
  }

  return (
    <NewDrawer
      inWindow
      isOpen={visible}
      drawerTitle={title}
      drawerHeight={windowHeight * 0.75}
      closeDrawer={closeModal}
    >
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={LINE_COLOR}
        editable={!disabled}
        returnKeyType="search"
        onChangeText={setTyped}
        onSubmitEditing={({ nativeEvent: { text } }) => {
          setTyped(text);
          // During a request the keyword is left alone; with `autoRequest` on, the timer effect
          // takes up the typed text afterwards.
          if (!isLoading) setKeyword(text.trim());
        }}
        style={styles.input}
      />
      <FlatList
        data={Array.isArray(data) ? data : []}
        keyExtractor={recordKey}
        renderItem={({ item, index }) => renderItem({ item, index, name, setValue, clearErrors, closeModal })}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={isLoading ? <ActivityIndicator color={color.navy} style={styles.spinner} /> : null}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={12}
        maxToRenderPerBatch={12}
        windowSize={5}
        removeClippedSubviews
        style={styles.list}
      />
    </NewDrawer>
  );
}

const styles = StyleSheet.create({
  input: {
    height: 50,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    borderWidth: size.hairlineWidth,
    borderColor: LINE_COLOR,
    borderRadius: 4,
    fontSize: size.main,
    color: color.font.textMain,
  },
  list: { flex: 1, marginTop: 8, marginHorizontal: 16 },
  separator: { height: size.hairlineWidth, backgroundColor: '#E5E5E5' },
  spinner: { marginTop: 40 },
});
