import { useRef } from 'react';
import { showAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { Answer } from '@/core/http/envelope';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { resetTo } from '@/core/navigation/root';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSend } from '@/core/send/useSend';
import { selectCarHandoverById } from './api';
import type { PledgeHandle } from './HandoverPledge';
import type { HandoverModel } from './model';
import { isSignedSince } from './rules';
import type { HandoverRecord } from './types';

interface Road<Entries> {
  record: HandoverRecord;
  model: HandoverModel;
  /** Gives nothing when the entries will not do. */
  collect: () => Promise<Entries | undefined>;
  send: (entries: Entries, signatureId: string) => Promise<Answer>;
  tell?: '';
  canAmend?: boolean;
}

/** Pledge, entries, signature, request, home. */
export function useSignatureRoad<Entries>({ record, model, collect, send, ...options }: Road<Entries>) {
  const { carHandoverId } = record;
  const navigation = useAppNavigation();
  const pledge = useRef<PledgeHandle>(null);

  const [sendSigned, isSending] = useSend(
    ({ entries, signatureId }: { entries: Entries; signatureId: string }) => send(entries, signatureId),
    {
      ...options,
      find: () => selectCarHandoverById({ carHandoverId }),
      isDone: (now, { signatureId }) => isSignedSince(record, now, signatureId),
      entriesOf: ({ entries }) => entries,
      onDone() {
        void model.release(carHandoverId);
        resetTo('Home');
      },
    },
  );

  const [start] = useSingleFlight(async () => {
    if (!pledge.current?.checkCommitment()) return showAlert('请先同意交接承诺书');
    const entries = await collect();
    if (!entries || !navigation.isFocused()) return;
    const callbackId = registerNavigationCallback((signatureId) => sendSigned({ entries, signatureId }));
    navigation.push('WriteName', { actionType: 'carHandover', callbackId });
  });

  return { pledge, start, isSending };
}
