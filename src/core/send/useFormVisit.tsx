import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';
import { useEvent } from '../hooks/useEvent';
import { isSameData } from '../isSameData';
import { useSendMark } from './SendBoundary';

interface Visit {
  screen: string;
  subject: unknown;
}

const Subject = createContext<unknown>(undefined);

/** The forms that are being sent, each with the visit to it, which the user may have ended meanwhile. */
const running = new Map<Promise<unknown>, Visit>();

/** One opening of a form. Two are of the same form if their route's parameters, or in a drawer its subject, are alike. */
export function useFormVisit() {
  const route = use(NavigationRouteContext);
  const drawerSubject = use(Subject);
  const visit: Visit | undefined = route && { screen: route.name, subject: drawerSubject ?? route.params };
  const markSend = useSendMark();
  // What this form sends itself starts later.
  const [former] = useState(() => [...running].flatMap(([send, other]) => (isSameData(other, visit) ? [send] : [])));

  /**
   * Ends once the former visits' sends have ended; until then the form takes no entries. A form that is opened again
   * awaits this before it reads its record: it would start from what is just being replaced, and the next save would
   * undo the one on its way.
   */
  const formerSends = useEvent(async () => {
    if (former.length === 0) return;
    const end = markSend();
    await Promise.allSettled(former);
    end();
  });

  return {
    formerSends,

    /** Notes a send until it has ended. */
    async during<Result>(send: Promise<Result>) {
      if (!visit) return send;
      running.set(send, visit);
      return send.finally(() => running.delete(send));
    },

    /** A former visit was still sending when this one began. */
    isReopened: former.length > 0,
  };
}

function FormerSends() {
  const { formerSends } = useFormVisit();
  useEffect(() => void formerSends(), [formerSends]);
  return null;
}

/** Holds a drawer's form. Opened again, it waits like a screen's. The `subject` is what it is about, if the route does not tell. */
export const DrawerForm = ({ subject, children }: PropsWithChildren<{ subject?: unknown }>) => (
  <Subject value={subject}>
    <FormerSends />
    {children}
  </Subject>
);
