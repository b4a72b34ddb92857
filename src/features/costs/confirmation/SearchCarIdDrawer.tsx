/*
 * Lets the driver search for a plate and pick one. Typing updates the field at once and the
 * query's id after a delay, and the matches are listed below. A pick reports the plate and then
 * closes by the same path as a dismissal, so the next opening starts with an empty search.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { TextInput } from '@/components/kit/TextInput';
import { List } from '@/components/list/List';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { selectByIdAndType } from '@/core/api/basicData';
import { useDebounced } from '@/core/hooks/useDebounced';
import { apiQuery } from '@/core/http/apiQuery';

interface Props {
  isOpen: boolean;
  onChoose: (plate: string) => void;
  onClose: () => void;
}

export function SearchCarIdDrawer({ isOpen, onChoose, onClose }: Props) {
  // Two states for one input: text follows every keystroke, as a controlled field must, while id
  // trails behind it and is what the request uses.
  const [text, setText] = useState('');
  const [id, setId] = useState('');
  const search = useDebounced(setId);
  // Nothing is requested while the drawer is closed, though the component stays mounted. A failed
  // search is not retried, and the list shows no plates for it.
  const cars = useQuery({ ...apiQuery('selectByIdAndType', selectByIdAndType, { id }), enabled: isOpen, retry: false });

  function type(typed: string) {
    setText(typed);
    search(typed);
  }

  // The parent keeps this component mounted, so the search has to be cleared by hand. Going
  // through type empties the field and also sends the empty text to the debounced search, so that
  // id follows.
  function close() {
    type('');
    onClose();
  }

  return (
    <NewDrawer isOpen={isOpen} drawerHeight="75%" drawerTitle="选择车牌" closeDrawer={close}>
      <TextInput
        aria-label="输入车牌号"
        placeholder="输入车牌号"
        placeholderTextColor={color.input.placeholder}
        value={text}
        style={styles.input}
        onChangeText={type}
      />
      {/* The drawer's own loading mask is a window, which would take the keyboard away at each search. */}
      {cars.isLoading ? <ActivityIndicator aria-label="加载中" color={color.navy} /> : null}
      <List
        data={cars.isError ? [] : cars.data}
        keyExtractor={(car) => car.id}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        ItemSeparatorComponent={() => <DashLine />}
        renderItem={({ item }) => (
          <TouchableOpacityEm
            aria-label={item.id}
            style={styles.car}
            onPress={() => {
              // Only passes the plate on: in DriverConfitmScreen it lands in the confirming
              // drawer, and nothing is sent until the driver signs.
              onChoose(item.id);
              close();
            }}
          >
            <Text>{item.id}</Text>
          </TouchableOpacityEm>
        )}
      />
    </NewDrawer>
  );
}

const styles = StyleSheet.create({
  input: {
    height: 44,
    marginVertical: 8,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: size.main,
    color: color.font.textMain,
    backgroundColor: color.background.pageBg,
  },
  list: { flex: 1, paddingHorizontal: 16 },
  car: { paddingVertical: 14, paddingHorizontal: 12 },
});
