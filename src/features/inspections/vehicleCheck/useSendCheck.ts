import { useRef } from 'react';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { isSameData } from '@/core/isSameData';
import { HARMLESS_TWICE, type Mark } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { carCheck } from './model';
import type { CarCheckParams, CarCheckRecord } from './types';

const answersIn = ({ city, lat, lon, ...answers }: CarCheckRecord) => answers;

interface Check extends Pick<CarCheckParams, 'checkType' | 'normalProcess'> {
  sections: CarCheckRecord[];
  /** What the server has taken of this check so far. */
  accepted: CarCheckRecord[];
}

const isAccepted = (section: CarCheckRecord, { accepted }: Pick<Check, 'accepted'>) =>
  accepted.some((other) => isSameData(answersIn(other), answersIn(section)));

/** Sends the sections one after the other. The server counts the check once it has the last. */
async function sendCheck(check: Check): Promise<Answer> {
  const { sections, accepted, checkType, normalProcess } = check;
  let answer: Answer;
  for (const section of sections) {
    if (isAccepted(section, check)) continue;
    const isService = checkType === 'SERVICE_PROVIDER_CHECK';
    answer = await carCheck.insertCarCheck({ ...section, isService, normalProcess });
    // After a refusal the whole check is sent again; after a lost answer only what the server may lack.
    if (isAnswered(answer) && !isSuccess(answer)) accepted.splice(0);
    if (!isSuccess(answer)) return answer;
    accepted.push(section);
  }
  return answer;
}

/** A check of which the server lacks a section before the last cannot have been counted. */
const mark: Mark<Check> = {
  ...HARMLESS_TWICE,
  isReplaced: (check) => !check.sections.slice(0, -1).every((section) => isAccepted(section, check)),
};

interface Options {
  params: CarCheckParams;
  carId: string | null | undefined;
  needs: readonly Awaiting[];
  prepare: () => Promise<CarCheckRecord[] | undefined>;
  onDone: () => void;
}

/** The order tells only that there is a check, which may be the co-driver's. So none without an answer is taken for done. */
export function useSendCheck({ params, carId, prepare, ...options }: Options) {
  const { checkType, orderId, normalProcess } = params;
  const accepted = useRef<CarCheckRecord[]>([]);
  return useSend(sendCheck, {
    ...options,
    about: [checkType, orderId, carId],
    mark,
    async prepare() {
      const sections = await prepare();
      return sections && { sections, accepted: accepted.current, checkType, normalProcess };
    },
    entriesOf: ({ sections }) => sections.map(answersIn),
    onFailed(answer) {
      toast.error('部分检查信息提交失败，请重试');
      if (!isAnswered(answer) && orderId) carCheck.forgetOrderChecks(orderId);
    },
  });
}
