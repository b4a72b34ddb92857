import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { TabPages } from '@/components/tabs/TabPages';
import { color, fontSize } from '@/components/theme';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { acceptTask, selectTaskDetail } from '../api';
import { ORANGE } from '../look';
import { hasStatus } from '../rules';
import type { MoveTrailerTaskRecord, SortType } from '../types';
import type { TaskFetch } from './TaskFeed';
import { type ListUpdates, TaskList } from './TaskList';

const TABS: { key: string; title: string; sortType?: SortType }[] = [
  { key: 'default', title: '默认排序' },
  { key: 'duration', title: '按发布时长', sortType: 2 },
  { key: 'priority', title: '按优先级', sortType: 3 },
  { key: 'urge', title: '按已催次数', sortType: 4 },
];

export function SortTabView({
  buildFetch,
  ...updates
}: ListUpdates & { buildFetch: (sortType?: SortType) => TaskFetch }) {
  const navigation = useAppNavigation();
  const [selected, setSelected] = useState(0);

  const [onTaskAction, busy] = useSingleFlight(async (row: MoveTrailerTaskRecord) => {
    const answer = await (hasStatus(row, 'WAITING') ? acceptTask(row.taskId) : selectTaskDetail(row.taskId));
    if (isSuccess(answer) && navigation.isFocused())
      navigation.navigate('MoveTrailerTaskDetail', { task: answer.data, knownTask: row });
  });

  const pills = (
    <View style={styles.bar}>
      {TABS.map(({ key, title }, index) => (
        <TouchableOpacityEm
          key={key}
          role="tab"
          aria-label={title}
          aria-selected={index === selected}
          style={[styles.pill, index === selected && styles.selectedPill]}
          onPress={() => setSelected(index)}
        >
          <Text style={[styles.title, index === selected && styles.selectedTitle]}>{title}</Text>
        </TouchableOpacityEm>
      ))}
    </View>
  );

  return (
    <>
      <TabPages
        lazy
        animationEnabled={false}
        routes={TABS}
        index={selected}
        onIndexChange={setSelected}
        renderTabBar={() => pills}
        renderScene={({ route }) => (
          <TaskList
            {...updates}
            onFetch={buildFetch(route.sortType)}
            onAction={onTaskAction}
            active={route === TABS[selected]}
          />
        )}
      />
      <Loading loading={busy} />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 6, padding: 12 },
  pill: {
    flexGrow: 1,
    alignItems: 'center',
    paddingVertical: 7,
    borderRadius: 16,
    backgroundColor: color.background.blockBg,
  },
  selectedPill: { backgroundColor: ORANGE },
  title: { fontSize: fontSize.common },
  selectedTitle: { fontWeight: 'bold', color: color.font.textInBg },
});
