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

interface Application<Body, Data> {
  send: (body: Body) => Promise<Answer<Data>>;
  body: Body;
  facts: Facts;
  before: number | undefined;
}

const sendApplication = <Body, Data>({ send, body }: Application<Body, Data>) => send(body);

interface Options<Data> {
  /** Reads the records under the card. */
  reload: () => Promise<Answer<AttendanceRecord[]>>;
  onAccepted: () => void;
  onFailed?: (answer: Answer<Data>) => void;
}

/**
 * Sends an application whose record will show these facts. The list holds nobody else's, so one more record with them
 * proves that it has arrived.
 */
export const useApplication = <Body, Data>(
  send: (body: Body) => Promise<Answer<Data>>,
  { reload, onAccepted, onFailed }: Options<Data>,
) =>
  useSend(sendApplication<Body, Data>, {
    prepare: (body: Body, facts: Facts) => ({ send, body, facts, before: countKnown(facts) }),
    reread: reload,
    isDone(records, { facts, before }) {
      const count = countWith(facts, records ?? []);
      // One that was there already cannot be told from this one if the list was not.
      return count > 0 && (before === undefined ? undefined : count > before);
    },
    entriesOf: ({ body }) => body,
    onDone: onAccepted,
    onFailed,
  });
