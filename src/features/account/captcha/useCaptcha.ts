import { useEffect, useRef } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import type { PuzzleState } from './Puzzle';
import type { CaptchaHandle } from './SlidingVerification';

interface Binding {
  /** The model's word that the solved puzzle is spent. */
  resetVerify: boolean;
  /** Must set `resetVerify` back to false. */
  onResetSeen(): void;
  /** Gets the solved puzzle's id, or the empty text when there is none. */
  onId(id: string): void;
}

/** Ties a `SlidingVerification`, shown or not, to a model; spread the result over it. */
export function useCaptcha({ resetVerify, onResetSeen, onId }: Binding) {
  const ref = useRef<CaptchaHandle>(null);
  const startOver = useEvent(() => {
    onResetSeen();
    onId('');
    ref.current?.getImageSrc();
  });
  useEffect(() => {
    if (resetVerify) startOver();
  }, [resetVerify, startOver]);

  return { ref, onVerification: (passed: boolean, { id }: PuzzleState) => onId(passed ? id : '') };
}
