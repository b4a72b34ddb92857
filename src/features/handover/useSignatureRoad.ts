import { useRef } from 'react';
import { showAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { Answer } from '@/core/http/envelope';
import { holds } from '@/core/isAlike';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { resetTo } from '@/core/navigation/root';
import { whenInView } from '@/core/navigation/screenInView';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { selectCarHandoverById } from './api';
import type { PledgeHandle } from './HandoverPledge';
import type { HandoverModel } from './model';
import type { HandoverRecord } from './types';

/** One driver's signature is in the body, and afterwards in the record. */
type Signed = Pick<HandoverRecord, 'carHandoverId' | 'confirmImg' | 'receiverImg'>;

interface Road<Entries, Body> {
  record: HandoverRecord;
  model: HandoverModel;
  /** Gives nothing when the entries will not do. */
  collect: () => Promise<Entries | undefined>;
  sign: (entries: Entries, signatureId: string) => Body;
  send: (body: Body) => Promise<Answer>;
  tell?: '';
  /** What he signs later takes the place of what he has signed before. */
  isReplaced?: boolean;
}

const signatureOf = ({ confirmImg, receiverImg }: Signed) => (confirmImg ? { confirmImg } : { receiverImg });

/** Pledge, entries, signature, request, home. */
export function useSignatureRoad<Entries, Body extends Signed>(road: Road<Entries, Body>) {
  const { record, model, collect, sign, send, tell, isReplaced } = road;
  const { carHandoverId } = record;
  const navigation = useAppNavigation();
  const pledge = useRef<PledgeHandle>(null);

  const [sendSigned, isSending] = useSend(send, {
    prepare: sign,
    about: carHandoverId,
    entriesOf: ({ confirmImg, receiverImg, ...entries }) => entries,
    mark: itsChange(
      () => selectCarHandoverById({ carHandoverId }),
      record,
      (now, body) => holds(now, signatureOf(body)),
      {
        isReplaced,
      },
    ),
    tell,
    // The form goes with its record, so it is the screen that leads home.
    onArrived() {
      void model.release(carHandoverId);
      whenInView(navigation, () => resetTo('Home'));
    },
  });

  const [start] = useSingleFlight(async () => {
    if (!pledge.current?.checkCommitment()) return showAlert('请先同意交接承诺书');
    const entries = await collect();
    if (!entries || !navigation.isFocused()) return;
    const callbackId = registerNavigationCallback((signatureId) => sendSigned(entries, signatureId));
    navigation.push('WriteName', { actionType: 'carHandover', callbackId });
  });

  return { pledge, start, isSending };
}
