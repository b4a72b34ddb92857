import { useRef } from 'react';
import { showAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { Answer } from '@/core/http/envelope';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { resetTo } from '@/core/navigation/root';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSend } from '@/core/send/useSend';
import type { PledgeHandle } from './HandoverPledge';
import type { HandoverModel } from './model';
import { isSignedSince } from './rules';
import type { HandoverRecord } from './types';

interface Road<Body> {
  record: HandoverRecord;
  model: HandoverModel;
  /** Gives nothing when the entries will not do. */
  collect: () => Promise<Body | undefined>;
  send: (body: Body, signatureId: string) => Promise<Answer>;
}

/** Pledge, entries, signature, request, home. */
export function useSignatureRoad<Body>({ record, model, collect, send }: Road<Body>) {
  const navigation = useAppNavigation();
  const pledge = useRef<PledgeHandle>(null);
  // No part of the body: whoever signs the same entries again has changed nothing.
  const signature = useRef('');

  const [sendSigned, isSending] = useSend((body: Body) => send(body, signature.current), {
    reread: () => model.findOut(record.carHandoverId, (now) => isSignedSince(record, now, signature.current)),
    isDone: Boolean,
    onDone: () => resetTo('Home'),
  });

  const [start] = useSingleFlight(async () => {
    if (!pledge.current?.checkCommitment()) return showAlert('请先同意交接承诺书');
    const body = await collect();
    if (!body || !navigation.isFocused()) return;
    const callbackId = registerNavigationCallback((signatureId) => {
      signature.current = signatureId;
      void sendSigned(body);
    });
    navigation.push('WriteName', { actionType: 'carHandover', callbackId });
  });

  return { pledge, start, isSending };
}
