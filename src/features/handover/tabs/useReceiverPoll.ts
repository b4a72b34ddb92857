import { useRef, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { useInterval } from '@/core/hooks/useInterval';
import { lostIf } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { resetTo } from '@/core/navigation/root';
import { whenInView } from '@/core/navigation/screenInView';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { toast } from '@/platform/toast';
import type { HandoverKind } from '../model';
import { hasId, hasStatus } from '../rules';

const POLL_MS = 10_000;

/** The id that the receiver's tab shows and polls. It outlasts "清除", which only makes the store forget it. */
export function useReceiverPoll({ model, ids }: HandoverKind) {
  const [carHandoverId, setCarHandoverId] = useState(ids.receiver.get);
  const held = useModel(model, (state) => state.receiverData);
  const record = hasId(held, carHandoverId) ? held : null;
  const isConfirming = useOwnLoading(model, 'confirmCarHandover');
  const navigation = useAppNavigation();
  const [isIdLost, setIdLost] = useState(false);
  const polled = useRef(carHandoverId);

  function show(id: string) {
    polled.current = id;
    setCarHandoverId(id);
  }

  const [issueId, isIssuing] = useSingleFlight(async () => {
    show('');
    setIdLost(false);
    await model.clearReceiverData();
    const issued = await model.selectInsertId();
    show(issued ?? '');
    setIdLost(issued === undefined);
  });

  useMount(() => {
    if (!carHandoverId) void issueId();
    return () => {
      polled.current = '';
    };
  });

  // One at a time: on a slow line each poll would be overtaken by the next, and none would ever show.
  const [poll] = useSingleFlight(async () => {
    const now = await model.selectCarHandoverById({ role: 'receiver', carHandoverId });
    if (!hasStatus(now, 'finished') || polled.current !== carHandoverId) return;
    // A finished hand-over's code can never bind again.
    if (!record) return issueId();
    // What he was shown is finished by his confirmation alone, so that has arrived, though its answer was lost.
    show('');
    await model.clearReceiverData();
    whenInView(navigation, () => {
      toast.success('交接已完成');
      resetTo('Home');
    });
  });
  useInterval(poll, carHandoverId && !isConfirming ? POLL_MS : null);

  return { carHandoverId, issue: lostIf(isIdLost, issueId), isIssuing, record };
}
