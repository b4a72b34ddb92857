import { useRef } from 'react';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { isSameData } from '@/core/isSameData';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { carCheck } from './model';
import type { CarCheckParams, CarCheckRecord } from './types';

const answersIn = ({ city, lat, lon, ...answers }: CarCheckRecord) => answers;

interface Check {
  params: CarCheckParams;
  needs: readonly Awaiting[];
  prepare: () => Promise<CarCheckRecord[] | undefined>;
  onDone: () => void;
}

/** Sends the sections of a check one after the other. The server counts it once it has the last. */
export function useSendCheck({ params: { checkType, orderId, normalProcess = false }, ...options }: Check) {
  const accepted = useRef<CarCheckRecord[]>([]);
  const isAccepted = (record: CarCheckRecord) =>
    accepted.current.some((other) => isSameData(answersIn(other), answersIn(record)));

  async function send(records: CarCheckRecord[]): Promise<Answer> {
    let answer: Answer;
    for (const record of records) {
      if (isAccepted(record)) continue;
      answer = await carCheck.insertCarCheck({
        ...record,
        isService: checkType === 'SERVICE_PROVIDER_CHECK',
        normalProcess,
      });
      // After a refusal the whole check is sent again; after a lost answer only what the server may lack.
      if (isAnswered(answer) && !isSuccess(answer)) accepted.current = [];
      if (!isSuccess(answer)) return answer;
      accepted.current.push(record);
    }
    return answer;
  }

  async function find(records: CarCheckRecord[]) {
    // With an earlier section missing, a check on record is another one.
    if (!records.slice(0, -1).every(isAccepted)) return { code: 1, data: [] };
    return carCheck.findCarCheck({ checkType, orderId: orderId ?? undefined, normalProcess });
  }

  return useSend(send, {
    ...options,
    // An order can have any number of checks on its way, and a service provider's belongs to none.
    find: checkType === 'DISPATCH_CAR_CHECK' || checkType === 'RECEIVE_CAR_CHECK' ? find : undefined,
    isDone: (found) => Boolean(found?.[0]?.exist),
    entriesOf: (records) => records.map(answersIn),
    onFailed: () => toast.error('部分检查信息提交失败，请重试'),
  });
}
