import type { Answer } from '@/core/http/envelope';
import { useSend } from '@/core/send/useSend';
import { isSameDays } from '../days';
import { driverAttendance } from '../model';
import type { AttendanceRecord } from '../types';

const DAYS = ['startDate', 'endDate', 'addCardDate'] as const;

/** The days that were applied for. */
type Facts = Pick<AttendanceRecord, (typeof DAYS)[number]>;

const countWith = (facts: Facts, records: readonly AttendanceRecord[]) =>
  records.filter((record) => DAYS.every((field) => !facts[field] || isSameDays(record[field], facts[field]))).length;

function countKnown(facts: Facts) {
  const { applyList, isListKnown } = driverAttendance.getState();
  return isListKnown ? countWith(facts, applyList) : undefined;
}

interface Options {
  /** Reads the records under the card. */
  reload: () => Promise<Answer<AttendanceRecord[]>>;
  onAccepted: () => void;
}

/**
 * Sends an application whose record will show these facts. The list holds nobody else's, so one more record with them
 * proves that it has arrived.
 */
export const useApplication = <Body>(send: (body: Body) => Promise<Answer>, { reload, onAccepted }: Options) =>
  useSend(({ body }) => send(body), {
    prepare: (body: Body, facts: Facts) => ({ body, facts, before: countKnown(facts) }),
    reread: reload,
    isDone(records, { facts, before }) {
      const count = countWith(facts, records ?? []);
      // One that was there already cannot be told from this one if the list was not.
      return count > 0 && (before === undefined ? undefined : count > before);
    },
    entriesOf: ({ body }) => body,
    onDone: onAccepted,
  });
