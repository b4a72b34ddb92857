import type { PropsWithChildren, ReactNode } from 'react';

const { createPortal }: { createPortal(children: ReactNode, container: Element): ReactNode } = require('react-dom');

export function TopLayer({ children }: PropsWithChildren) {
  return createPortal(
    <div style={{ position: 'fixed', inset: 0, zIndex: 100001, display: 'flex', pointerEvents: 'none' }}>
      {children}
    </div>,
    document.body,
  );
}
