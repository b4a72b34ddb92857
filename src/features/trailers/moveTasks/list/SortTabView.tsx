/*
 * Shows the task lists under their sort tabs and handles the button of a task. A waiting task is
 * accepted and then opened, while one in another state is read from the server and opened. Both
 * paths run inside one single flight, whose busy flag drives the loading mask. For an acceptance
 * with an unclear outcome, readListed looks the task up in the list, where the status EXECUTING
 * shows that it went through.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { TabPages } from '@/components/tabs/TabPages';
import { color, fontSize } from '@/components/theme';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useBackStep } from '@/core/navigation/useSmartBack';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { acceptTask, selectTaskDetail } from '../api';
import { ORANGE } from '../look';
import { hasStatus } from '../rules';
import type { MoveTrailerTaskRecord, SortType } from '../types';
import type { TaskFetch } from './TaskFeed';
import { type ListUpdates, TaskList } from './TaskList';

/**
 * The first tab has no sortType and leaves the order to the server. These objects are also the
 * routes, and the selected one is found by identity, so they must not be rebuilt on each render.
 */
const TABS: { key: string; title: string; sortType?: SortType }[] = [
  { key: 'default', title: '默认排序' },
  { key: 'duration', title: '按发布时长', sortType: 2 },
  { key: 'priority', title: '按优先级', sortType: 3 },
  { key: 'urge', title: '按已催次数', sortType: 4 },
];

/** More than ever wait at one site. */
const ALL_TASKS = 100;

interface Props extends ListUpdates {
  buildFetch: (sortType?: SortType) => TaskFetch;
  /** Makes the selected tab poll. */
  refresh: () => void;
}

/**
 * The send works on the whole row, which readListed and onDone need later, while the call itself
 * takes just the id.
 */
const sendAcceptance = ({ taskId }: MoveTrailerTaskRecord) => acceptTask(taskId);

export function SortTabView({ buildFetch, refresh, ...updates }: Props) {
  const goBack = useBackStep();
  const navigation = useAppNavigation();
  const [selected, setSelected] = useState(0);

  // knownTask is the row as the driver saw it in the list. The detail screen gives it to
  // useTaskNotice as the starting record.
  const openTask = (task: MoveTrailerTaskRecord | null | undefined, knownTask: MoveTrailerTaskRecord) =>
    navigation.navigate('MoveTrailerTaskDetail', { task, knownTask });

  async function goOn(row: MoveTrailerTaskRecord) {
    const answer = await selectTaskDetail(row.taskId);
    // Opening waits for a successful read and for this screen still being in front, so a slow
    // answer does not push the detail over another screen.
    if (isSuccess(answer) && navigation.isFocused()) openTask(answer.data, row);
  }

  /** The task as the list has it, which shows nobody else's tasks once they are accepted. */
  async function readListed({ taskId }: MoveTrailerTaskRecord) {
    // One large page in the default order finds the task whichever tab the driver is on.
    const answer = await buildFetch()({ page: 1, pageSize: ALL_TASKS, silent: true });
    // A task that is not in the rows gives data null inside an otherwise unchanged answer, so "not
    // listed" stays apart from "no answer".
    return answer && { ...answer, data: answer.data?.rows?.find((row) => row.taskId === taskId) ?? null };
  }

  const [accept] = useSend(sendAcceptance, {
    record: ({ taskId }) => taskId,
    entriesOf: () => undefined,
    mark: itsChange(readListed, {}, (listed) => hasStatus(listed, 'EXECUTING'), { isReplaced: false }),
    tell: '',
    // If the acceptance comes back without the task, goOn reads it before opening.
    onDone: (task, row) => (task ? openTask(task, row) : goOn(row)),
    // After a lost answer the row may no longer match the server, so the selected tab polls. An
    // answered failure does not cause a poll here.
    onFailed: (answer) => isAnswered(answer) || refresh(),
  });
  // busy covers the acceptance as well as the plain read, so the mask is up on both paths.
  const [onTaskAction, busy] = useSingleFlight(async (row: MoveTrailerTaskRecord) => {
    if (hasStatus(row, 'WAITING')) await accept(row);
    else await goOn(row);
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

  // The lists share the same updates, but active is true for the selected tab alone, and TaskList
  // passes it on to its polling.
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
      <Loading loading={busy} onBack={goBack} />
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
