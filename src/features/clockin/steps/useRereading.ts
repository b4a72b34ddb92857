/*
 * Keeps the drawers that steps are done in and rereads data once they are shut. The allClosed flag
 * from useStepDrawers is what useRereading waits for; coming back into focus rereads the shorter
 * "always" list.
 */
import { useEffect, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { useOnFocus } from '@/core/hooks/useOnFocus';

type DrawerName = 'drivers' | 'clockIn' | 'makeUp';

/**
 * Calls onOpen before the flag is set, whichever drawer is opened. Flags are independent, so two
 * drawers can be open together.
 */
export function useStepDrawers(onOpen: () => unknown) {
  const [isOpen, setOpen] = useState({ drivers: false, clockIn: false, makeUp: false });
  return {
    isOpen,
    allClosed: !Object.values(isOpen).includes(true),
    open(name: DrawerName) {
      onOpen();
      setOpen((flags) => ({ ...flags, [name]: true }));
    },
    close: (name: DrawerName) => setOpen((flags) => ({ ...flags, [name]: false })),
  };
}

interface Query {
  isEnabled: boolean;
  refetch(): unknown;
}

/** Steps are done in drawers and on other screens, so what they change is read again when the driver is back. */
export function useRereading(allClosed: boolean, queries: { always: Query[]; afterDrawer: Query[] }) {
  function reread(list: Query[]) {
    for (const query of list) if (query.isEnabled) query.refetch();
  }
  const afterDrawer = useEvent(() => reread([...queries.always, ...queries.afterDrawer]));
  // Also runs on mount if everything starts closed. Closing one of two open drawers rereads
  // nothing yet.
  useEffect(() => {
    if (allClosed) afterDrawer();
  }, [allClosed, afterDrawer]);
  useOnFocus(() => reread(queries.always));
}
