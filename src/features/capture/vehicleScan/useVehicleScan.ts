import { useEffect, useRef, useState } from 'react';
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import type { Code } from '@/platform/camera/types';
import {
  type Identification,
  type IdentifiedVehicle,
  identifyByCode,
  identifyByHand,
  type VehicleDemands,
} from './identifyVehicle';

interface Options extends VehicleDemands {
  /** The user has asked to leave: whatever is being checked comes to nothing. */
  closing: boolean;
  onIdentified: (vehicle: IdentifiedVehicle) => void;
}

/** Checks one vehicle at a time. After a refusal the next is taken only once its alert has been confirmed. */
export function useVehicleScan({ closing, onIdentified, ...demands }: Options) {
  const [phase, setPhase] = useState<'free' | 'checking' | 'ended'>('free');
  const [manualId, setManualId] = useState('');
  /** The text last read or chosen. */
  const [candidate, setCandidate] = useState<string>();
  // The camera reports a code many times a second, sooner than any state could follow.
  const isTaken = useRef(false);
  const isOpen = useRef(true);

  useEffect(() => {
    isOpen.current = !closing;
    return () => {
      isOpen.current = false;
    };
  }, [closing]);

  const deliver = useEvent(onIdentified);

  function release() {
    isTaken.current = false;
    setPhase('free');
    setCandidate(undefined);
  }

  async function judge(identify: () => Promise<Identification>) {
    isTaken.current = true;
    setPhase('checking');
    const outcome = await identify();
    setPhase('ended');
    if (!isOpen.current) return;
    if ('refusal' in outcome) showAlert(outcome.refusal, release);
    else deliver(outcome);
  }

  return {
    phase,
    manualId,
    candidate,

    read(code: Code) {
      if (isTaken.current) return;
      setCandidate(code.data);
      void judge(() => identifyByCode(code, demands));
    },

    choose(id: string) {
      setManualId(id);
      setCandidate(id);
    },

    confirmChoice() {
      if (!manualId) showAlert('请选择或输入车牌号');
      else if (phase !== 'checking') void judge(() => identifyByHand(manualId, demands));
    },
  };
}
