/*
 * Ties one TaskWatcher to a screen: focus and blur switch it on and off, polling runs its cycles,
 * and the notice it draws becomes state from which the props of both modals are derived.
 */
import { useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { usePolling } from '../usePolling';
import { type Notice, TaskWatcher, type WatchOptions } from './TaskWatcher';

/** Watches a task while the screen is in view. Hand the result to `TaskNoticeModals`. */
export function useTaskNotice(options: WatchOptions) {
  const latest = useLatest(options);
  const [notice, setNotice] = useState<Notice>();
  // The initialiser runs once per mount, so the watcher keeps its held state across renders and
  // reads changed options through `latest`.
  const [watcher] = useState(() => new TaskWatcher(latest, setNotice));

  useOnFocus(() => {
    watcher.focus();
    return () => watcher.blur();
  });
  usePolling(() => watcher.cycle());

  const acknowledge = () => watcher.acknowledge();
  return {
    adjustVisible: notice?.kind === 'adjust',
    adjustChanges: notice?.kind === 'adjust' ? notice.changes : [],
    onAcknowledgeAdjust: acknowledge,
    cancelVisible: notice?.kind === 'cancel',
    onCancelAck: acknowledge,
  };
}
