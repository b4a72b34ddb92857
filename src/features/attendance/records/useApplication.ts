import type { Answer } from '@/core/http/envelope';
import { itsNewRecord } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { isSameDays } from '../days';
import type { AttendanceRecord } from '../types';

const DAYS = ['startDate', 'endDate', 'addCardDate'] as const;

/** The days that are applied for. */
type Days = Partial<Record<(typeof DAYS)[number], unknown>>;

const isFor = (record: AttendanceRecord, applied: Days) =>
  DAYS.every((field) => !applied[field] || isSameDays(record[field], applied[field]));

interface Options<Data> {
  /** Reads the records under the card, which are the driver's own. */
  reload: () => Promise<Answer<AttendanceRecord[]>>;
  onAccepted: () => void;
  onFailed?: (answer: Answer<Data>) => void;
}

export const useApplication = <Body extends Days, Data>(
  send: (body: Body) => Promise<Answer<Data>>,
  { reload, onAccepted, onFailed }: Options<Data>,
) =>
  useSend(send, {
    // The form stays open, and the next application is no correction of this one.
    about: ({ startDate, addCardDate }) => [startDate, addCardDate],
    reread: reload,
    mark: itsNewRecord(reload, isFor),
    onDone: onAccepted,
    onFailed,
  });
