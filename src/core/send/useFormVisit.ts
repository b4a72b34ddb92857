import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { isSameData } from '../isSameData';

interface Visit {
  key: string;
  name: string;
  params?: object;
}

/** The forms that are being sent, each with the visit to its screen, which the user may have ended meanwhile. */
const running = new Map<Promise<unknown>, Visit>();

/** One visit to a screen with a form. Two visits are to the same form if their parameters are alike. */
export function useFormVisit() {
  const visit: Visit | undefined = use(NavigationRouteContext);

  return {
    /** Notes a send until it has ended. */
    async during<Result>(send: Promise<Result>) {
      if (!visit) return send;
      running.set(send, visit);
      return send.finally(() => running.delete(send));
    },

    /**
     * Ends once the former visits' sends have ended. A form that is opened again awaits this before it reads its record: it
     * would start from what is just being replaced, and the next save would undo the one on its way.
     */
    async formerSends() {
      if (!visit) return;
      const isFormer = ({ key, name, params }: Visit) =>
        key !== visit.key && name === visit.name && isSameData(params, visit.params);
      await Promise.allSettled([...running].flatMap(([send, other]) => (isFormer(other) ? [send] : [])));
    },
  };
}
