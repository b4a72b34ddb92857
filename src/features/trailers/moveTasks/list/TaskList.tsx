/*
 * Shows the tasks of one tab as a paged list that polls keep current. The rows live in a TaskFeed
 * outside React state: the feed calls draw after a change, and the render then reads feed.shown
 * again. Page loads from the list, timed polls and polls after a new refreshKey all go through
 * this one feed.
 */
import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { Text } from '@/components/Text';
import { useEvent } from '@/core/hooks/useEvent';
import { CardGap } from '../../CardGap';
import { look } from '../look';
import type { MoveTrailerTaskRecord } from '../types';
import { usePolling } from '../usePolling';
import { TaskFeed, type TaskFetch } from './TaskFeed';
import { type TaskAction, TaskItem } from './TaskItem';

export interface ListUpdates {
  /** A change makes the selected tab poll at once. */
  refreshKey?: number;
  /** Laid over the row of the same task. */
  freshDetail?: MoveTrailerTaskRecord;
}

interface Props extends ListUpdates {
  onFetch: TaskFetch;
  onAction: TaskAction;
  active?: boolean;
}

export function TaskList({ onFetch, onAction, active = true, refreshKey = 0, freshDetail }: Props) {
  // The feed keeps the function it was built with, while the parent passes a new onFetch on each
  // render. The wrapper lets the feed call the current one.
  const fetch = useEvent(onFetch);
  // The count itself is not used; raising it forces a render.
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const [feed] = useState(() => new TaskFeed(fetch, draw));
  const pollNow = usePolling(() => feed.poll(), active);
  const { rows, total, loadFailed } = feed.shown;

  // Starts with the key at mount, so a tab that is opened after some refreshes does not poll for
  // those.
  const seenKey = useRef(refreshKey);
  useEffect(() => {
    if (seenKey.current === refreshKey) return;
    // The key counts as seen even in an inactive tab, so selecting that tab later does not make
    // this effect poll for it.
    seenKey.current = refreshKey;
    if (active) pollNow();
  }, [refreshKey, active, pollNow]);

  useEffect(() => {
    // The record is merged once for each new freshDetail, and a later poll may replace it with the
    // server's row.
    if (freshDetail?.taskId) feed.overlay(freshDetail);
  }, [feed, freshDetail]);

  return (
    <TulvFlatList<MoveTrailerTaskRecord>
      dataSource={rows}
      total={total}
      onFetch={(query) => feed.loadPage(query)}
      keyExtractor={({ taskId }) => taskId}
      renderItem={({ item }) => <TaskItem data={item} onAction={onAction} />}
      ItemSeparatorComponent={CardGap}
      emptyView={() => (
        <Text style={styles.empty}>{loadFailed ? '网络连接失败，请检查网络后重试' : '当前暂无挪挂任务'}</Text>
      )}
    />
  );
}

const styles = StyleSheet.create({ empty: { ...look.minor, marginTop: 80, textAlign: 'center' } });
