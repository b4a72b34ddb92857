import { useRef, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { useInterval } from '@/core/hooks/useInterval';
import { lostIf } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useModel } from '@/core/store/hooks';
import type { HandoverKind } from '../model';
import { hasId, hasStatus } from '../rules';

const POLL_MS = 10_000;

/** The id that the receiver's tab shows and polls. It outlasts "清除", which only makes the store forget it. */
export function useReceiverPoll({ model, ids }: HandoverKind) {
  const [carHandoverId, setCarHandoverId] = useState(ids.receiver.get);
  const held = useModel(model, (state) => state.receiverData);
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
    const record = await model.selectCarHandoverById({ role: 'receiver', carHandoverId });
    // A finished hand-over's code can never bind again.
    if (hasStatus(record, 'finished') && polled.current === carHandoverId) await issueId();
  });
  useInterval(poll, carHandoverId ? POLL_MS : null);

  const issue = lostIf(isIdLost, issueId);
  return { carHandoverId, issue, isIssuing, record: hasId(held, carHandoverId) ? held : null };
}
