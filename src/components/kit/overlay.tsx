import { Fragment, type ReactNode, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

type Entry = { id: number; element: ReactNode };

const entries = createObservable<readonly Entry[]>([]);
let lastId = 0;

/** Shows an absolutely placed element above every screen, from outside React. Gives the function that removes it. */
export function addOverlay(element: ReactNode): () => void {
  const entry = { id: ++lastId, element };
  entries.set([...entries.get(), entry]);
  return () => entries.set(entries.get().filter((other) => other !== entry));
}

/** Draws the overlays after its children. The app root mounts one. */
export function OverlayHost({ children }: { children?: ReactNode }) {
  const shown = useSyncExternalStore(entries.subscribe, entries.get);
  return (
    <>
      {children}
      {shown.map(({ id, element }) => (
        <Fragment key={id}>{element}</Fragment>
      ))}
    </>
  );
}
