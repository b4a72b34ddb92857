import { useEffect, useRef, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { discardPicked, type PickedFile } from './localCopies';

/**
 * A control's way to the camera, the album and the documents; `take` receives what the user has chosen. The phone still
 * copies and scales it after its camera has closed. So the control draws itself as uploading while `isPicking`, from the
 * press on, and that holds its form back. Android can end a picker, which then never answers: always offer `giveUp`.
 */
export function usePick<Picked extends [first: PickedFile | readonly PickedFile[], ...unknown[]]>(
  take: (...picked: Picked) => unknown,
) {
  const [isPicking, setPicking] = useState(false);
  const underWay = useRef<AbortController>(undefined);
  const deliver = useEvent(take);

  const giveUp = useEvent(() => {
    underWay.current?.abort();
    underWay.current = undefined;
    setPicking(false);
  });
  useEffect(() => giveUp, [giveUp]);

  /** `open` calls `handOn` with what was chosen, if anything. A press during another pick does nothing. */
  async function pick(open: (handOn: (...picked: Picked) => unknown, signal: AbortSignal) => Promise<unknown>) {
    if (underWay.current) return;
    const own = new AbortController();
    underWay.current = own;
    setPicking(true);

    function end() {
      const isWanted = underWay.current === own;
      if (isWanted) {
        underWay.current = undefined;
        setPicking(false);
      }
      return isWanted;
    }
    // In one step with the end of the pick, so that the upload holds the form before the pick lets it go.
    const handOn = (...picked: Picked) => (end() ? deliver(...picked) : discardPicked([picked[0]].flat()));
    await open(handOn, own.signal).finally(end);
  }

  return { isPicking, pick, giveUp };
}
