import { use, useState } from 'react';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { AboveBarContext } from '../hooks/useInsets';
import { KeyboardSpace } from './KeyboardSpace';
import { ScrollersContext } from './Scroller';
import { SendingCover } from './SendingCover';
import { SystemWindow, type SystemWindowProps } from './SystemWindow';

/** What holds the layer's host does not scroll the layer. */
const NO_SCROLLERS: [] = [];

/**
 * A layer of a screen's own over the whole app. A page that opens later covers it. What would open beneath a page waits
 * until that has gone, or it would lie on top.
 */
export function WindowLayer({ children, ...window }: SystemWindowProps) {
  const inFront = use(InFrontContext);
  const [isOpen, setIsOpen] = useState(inFront);
  if (inFront && !isOpen) setIsOpen(true);
  if (!isOpen) return null;
  return (
    <SystemWindow {...window}>
      <KeyboardSpace>
        <AboveBarContext value={false}>
          <ScrollersContext value={NO_SCROLLERS}>{children}</ScrollersContext>
        </AboveBarContext>
        <SendingCover />
      </KeyboardSpace>
    </SystemWindow>
  );
}
