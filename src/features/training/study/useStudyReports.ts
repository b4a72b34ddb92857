import { useRef } from 'react';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { currentSession } from '@/core/store/session';
import { training } from '../course/model';

type Report = Parameters<typeof training.recordStudy>[0];

/** Each report holds the total, so on a slow line only the latest waits for the running one and none pile up. */
export function useStudyReports({ onRefused }: { onRefused?: () => void } = {}) {
  const waiting = useRef<Report>(undefined);
  const [sendWaiting] = useSingleFlight(async () => {
    const session = currentSession();
    while (waiting.current && session === currentSession()) {
      const report = waiting.current;
      waiting.current = undefined;
      const answer = await training.recordStudy(report);
      if (isAnswered(answer) && !isSuccess(answer)) onRefused?.();
    }
  });
  return (report: Report) => {
    waiting.current = report;
    void sendWaiting();
  };
}
