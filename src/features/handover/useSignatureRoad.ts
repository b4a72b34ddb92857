import { useRef } from 'react';
import { showAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { resetTo } from '@/core/navigation/root';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { PledgeHandle } from './HandoverPledge';

/** Pledge, entries, signature, request, home. `collect` gives nothing when the entries will not do. */
export function useSignatureRoad<Body>(
  collect: () => Promise<Body | undefined>,
  send: (body: Body, signatureId: string) => Promise<boolean>,
) {
  const navigation = useAppNavigation();
  const pledge = useRef<PledgeHandle>(null);

  const [sendSigned, isSending] = useSingleFlight(send);

  const [start] = useSingleFlight(async () => {
    if (!pledge.current?.checkCommitment()) return showAlert('请先同意交接承诺书');
    const body = await collect();
    if (!body || !navigation.isFocused()) return;
    const callbackId = registerNavigationCallback(async (signatureId) => {
      // A driver who did not wait for the answer may be filling in another form by now.
      if ((await sendSigned(body, signatureId)) && navigation.isFocused()) resetTo('Home');
    });
    navigation.push('WriteName', { actionType: 'carHandover', callbackId });
  });

  return { pledge, start, isSending };
}
