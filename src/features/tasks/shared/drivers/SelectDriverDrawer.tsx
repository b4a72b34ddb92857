/*
 * Lets the user search for a driver and hands the tapped one to `onChange`. Typing passes through
 * a debounce into `id`, which is part of the query key, so each settled text has its own request
 * and cache entry. The seat alters only the title here: the parent decides where the pick is
 * stored, and closes the drawer.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { windowHeight } from '@/components/dimensions';
import { TextInput } from '@/components/kit/TextInput';
import { LoadingCover } from '@/components/Loading';
import { NewDrawer } from '@/components/NewDrawer';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { selectDriverList } from '@/core/api/orderModify';
import { useDebounced } from '@/core/hooks/useDebounced';
import { answeredData } from '@/core/http/apiQuery';
import { DriverLines } from './DriverLines';
import type { DriverCandidate, Seat } from './rules';

interface Props {
  visible: boolean;
  setVisible: () => void;
  type: Seat;
  onChange: (driver: DriverCandidate) => void;
}

export function SelectDriverDrawer({ visible, setVisible, type, onChange }: Props) {
  return (
    <NewDrawer
      isOpen={visible}
      closeDrawer={setVisible}
      drawerTitle={type === 'driverFirst' ? '变更主驾司机' : '变更副驾司机'}
      drawerHeight={windowHeight * 0.75}
      style={styles.drawer}
    >
      <DriverSearch onChange={onChange} />
    </NewDrawer>
  );
}

/** Exists only while the drawer is open, so each opening starts with an empty search. */
function DriverSearch({ onChange }: Pick<Props, 'onChange'>) {
  // Holds the settled text, not each keystroke. The input is uncontrolled, so what is typed shows
  // at once while the search waits.
  const [id, setId] = useState('');
  const search = useDebounced(setId);
  // There is no `enabled` condition, so a search also runs on mount, before anything is typed.
  // `isLoading` is true only while a text has no cached result: going from "12" to "123" covers
  // the list until the answer comes, while going back to "12" can show the cached drivers straight
  // away.
  const { data: drivers, isLoading } = useQuery({
    queryKey: ['selectDriverList', { id }],
    // React Query treats undefined from a query function as an error, so an answer without data
    // becomes an empty list.
    queryFn: async () => answeredData(await selectDriverList({ id })) ?? [],
    retry: false,
  });

  return (
    <>
      <TextInput
        aria-label="姓名/工号"
        placeholder="姓名/工号"
        placeholderTextColor={color.input.placeholder}
        style={styles.input}
        onChangeText={search}
      />
      <View style={styles.results}>
        <FlatList
          data={drivers}
          keyExtractor={(driver) => String(driver.id)}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
          ItemSeparatorComponent={DashLine}
          renderItem={({ item }) => (
            <TouchableOpacityEm aria-label={item.driverName} style={styles.row} onPress={() => onChange(item)}>
              <DriverLines
                name={item.driverName}
                details={`  ${item.empId ?? ''}  ${item.fleetName ?? ''}`}
                phone={item.driverPhone}
              />
            </TouchableOpacityEm>
          )}
        />
        {isLoading ? <LoadingCover /> : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // The keyboard shrinks the screen under it.
  drawer: { maxHeight: '100%' },
  input: {
    height: 40,
    marginHorizontal: 20,
    marginVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: size.main,
    color: color.font.textMain,
    backgroundColor: color.background.pageBg,
  },
  results: { flex: 1 },
  list: { paddingHorizontal: 20 },
  row: { flexDirection: 'row' },
});
