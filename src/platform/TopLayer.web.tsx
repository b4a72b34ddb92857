import { type PropsWithChildren, type ReactNode, useLayoutEffect, useState } from 'react';
import { element } from './dom';

const { createPortal }: { createPortal(children: ReactNode, container: Element): ReactNode } = require('react-dom');

const LAYER = { position: 'fixed', inset: '0', zIndex: '100001', display: 'flex', pointerEvents: 'none' };

export function TopLayer({ children }: PropsWithChildren) {
  // Not the page's body: React never takes its listeners off a portal's container.
  const [layer] = useState(() => element('div', LAYER));
  useLayoutEffect(() => {
    document.body.append(layer);
    return () => layer.remove();
  }, [layer]);
  return createPortal(children, layer);
}
