/*
 * Shows the move task screen: two counters, the sorted lists below them and the notices on top.
 * buildFetch gives each tab its page loader, and a page that succeeds also reloads the counters
 * and may set the site name. Acknowledging a notice raises refreshKey, which goes through
 * SortTabView down to the lists and makes the active one poll. An adjusted record travels the same
 * way as freshDetail.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { isSuccess } from '@/core/http/envelope';
import { selectHome, selectMoveTrailerTaskPage } from '../api';
import { look, ORANGE, TONES } from '../look';
import { TaskNoticeModals } from '../notices/TaskNoticeModals';
import { useTaskNotice } from '../notices/useTaskNotice';
import type { MoveTrailerTaskRecord, SortType, TaskCounters } from '../types';
import { SortTabView } from './SortTabView';
import type { TaskFetch } from './TaskFeed';

export default function MoveTrailerTaskScreen() {
  const [counters, setCounters] = useState<TaskCounters>();
  const [siteName, setSiteName] = useState('');
  const [refreshKey, setRefreshKey] = useState(0);
  const [freshDetail, setFreshDetail] = useState<MoveTrailerTaskRecord>();

  // The effect below depends on this function. If its identity changed with each render, every
  // answer would set the counters, render and load them again without end.
  const loadCounters = useEvent(async () => {
    const answer = await selectHome();
    // A failed call keeps the last counts. A success without data gives an empty object, so the
    // counters then count as loaded.
    if (isSuccess(answer)) setCounters(answer.data ?? {});
  });
  useEffect(() => {
    void loadCounters();
  }, [loadCounters]);

  // Fixes the sort order for one tab and leaves page, size and silence to each request. Without a
  // sortType it serves the default tab and also the lookup in SortTabView.
  const buildFetch =
    (sortType?: SortType): TaskFetch =>
    async ({ page, pageSize, silent }) => {
      const answer = await selectMoveTrailerTaskPage(
        { page, rows: pageSize, queryData: { tabType: 1, sortType } },
        { silentError: silent },
      );
      if (isSuccess(answer)) {
        void loadCounters();
        // The name is taken from the first row. An empty page, or a row without a location, keeps
        // the name already shown.
        setSiteName((held) => answer.data?.rows?.[0]?.locationName || held);
      }
      // Failures are returned as well, since the feed has to tell a failed page from an empty one.
      return answer;
    };

  const refresh = () => setRefreshKey((key) => key + 1);
  // hasExecuting is undefined until the counters have arrived, which keeps "not known yet" apart
  // from "none running". After that a count of 2 gives true, and 0 or a missing count gives false.
  const notices = useTaskNotice({
    hasExecuting: counters && (counters.executingCount ?? 0) > 0,
    onAdjustAck(record) {
      // The row takes the adjusted record at once, and the poll started by refresh then brings the
      // server's rows.
      setFreshDetail(record);
      refresh();
    },
    onCancelAck() {
      void loadCounters();
      refresh();
    },
  });

  const title = (
    <>
      <Text role="heading" style={styles.title}>
        挪挂任务
      </Text>
      {siteName ? <Text style={styles.site}>{siteName}</Text> : null}
    </>
  );

  return (
    <ScreenRoot title={title} barStyle="light-content" backIconColor={color.icon.light} headerStyle={styles.header}>
      <View style={styles.band} />
      <View style={styles.counters}>
        <Counter label="待接受总数" count={counters?.waitingAcceptCount} />
        <Counter label="执行中" count={counters?.executingCount} />
      </View>
      <SortTabView buildFetch={buildFetch} refresh={refresh} refreshKey={refreshKey} freshDetail={freshDetail} />
      <TaskNoticeModals {...notices} />
    </ScreenRoot>
  );
}

/**
 * A count that is null or not loaded yet is shown as 0.
 */
function Counter({ label, count }: { label: string; count?: number | null }) {
  return (
    <View testID={`counter-${label}`} style={styles.counter}>
      <Text style={look.minor}>{label}</Text>
      <Text style={styles.count}>{count ?? 0}</Text>
    </View>
  );
}

/**
 * The band is 44 high with a bottom margin of -36, so the counter card starts 8 below the header
 * and lies over the orange.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: ORANGE },
  title: { ...look.heading, color: color.font.textInBg },
  site: { fontSize: fontSize.small, color: color.font.textInBg },
  band: { height: 44, marginBottom: -36, backgroundColor: ORANGE },
  counters: { ...look.card, flexDirection: 'row' },
  counter: { flex: 1, alignItems: 'center' },
  count: { fontSize: size.H2, fontWeight: 'bold', color: TONES.orange.color },
});
