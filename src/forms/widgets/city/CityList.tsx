/*
 * Shows a tree of districts one level at a time, with a tab for each level of the walk. The rules
 * of the walk live in `cityWalk`; this component holds its state and draws it. A pressed row
 * yields the next walk and, when the choice is complete, a path, which is reported before the
 * drawer closes.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import type { District } from '@/core/api/basicData';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { type CityPath, type CityWalk, pressNode, shownNodes, tabLabels } from './cityWalk';

const ACTIVE_COLOR = '#f00';

interface Props {
  data: readonly District[];
  isOpen: boolean;
  closeDrawer: () => void;
  onSelect: (path: CityPath) => void;
}

/** The drawer that walks down the tree. It reopens where the last choice was made. */
export function CityList({ data, isOpen, closeDrawer, onSelect }: Props) {
  // `chosen` holds a node for each level and `level` is the open tab. The state sits outside the
  // drawer, so closing does not reset it while this component stays mounted.
  const [walk, setWalk] = useState<CityWalk>({ chosen: [], level: 0 });

  function press(node: District) {
    const next = pressNode(walk, node);
    setWalk(next.walk);
    // The walk is stored before this return, so a press that only leads a level deeper still moves
    // the list on. Without a path the drawer stays open.
    if (!next.path) return;
    onSelect(next.path);
    closeDrawer();
  }

  // Pressing a tab changes only the level and keeps the choices. The list is keyed by level, so
  // each change of level mounts it anew and it starts at the top.
  return (
    <NewDrawer inWindow isOpen={isOpen} drawerHeight="90%" drawerTitle="请选择省市" closeDrawer={closeDrawer}>
      <View role="tablist" style={[styles.line, styles.tabs]}>
        {(data.length > 0 ? tabLabels(walk) : []).map((label, level) => (
          <TouchableOpacityEm
            // biome-ignore lint/suspicious/noArrayIndexKey: a tab stands for its level
            key={level}
            role="tab"
            aria-label={label}
            aria-selected={level === walk.level}
            onPress={() => setWalk({ ...walk, level })}
            style={styles.tab}
          >
            <Text style={level === walk.level && styles.active}>{label}</Text>
          </TouchableOpacityEm>
        ))}
      </View>
      <ScrollView key={walk.level} keyboardShouldPersistTaps="handled" style={styles.list}>
        {shownNodes(data, walk).map((node) => {
          // Compared at the open level only, because a province and its city can share a value. A
          // level with nothing chosen yet marks no row.
          const chosen = walk.chosen[walk.level]?.value === node.value;
          return (
            <TouchableOpacityEm
              key={node.value}
              aria-label={node.label}
              aria-selected={chosen}
              onPress={() => press(node)}
              style={[styles.line, styles.row]}
            >
              <Text>{node.label}</Text>
              {chosen ? <Glyph name="check" size={18} color={ACTIVE_COLOR} /> : null}
            </TouchableOpacityEm>
          );
        })}
      </ScrollView>
    </NewDrawer>
  );
}

const styles = StyleSheet.create({
  line: {
    marginHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: '#E8E9EE',
  },
  tabs: { gap: 24 },
  tab: { paddingVertical: 12 },
  active: { color: ACTIVE_COLOR },
  list: { flex: 1 },
  row: { minHeight: 48, justifyContent: 'space-between' },
});
