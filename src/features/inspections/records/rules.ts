import { formatTime } from '@/core/helpers/time';
import type { Organisation, RecordRow } from '../types';

/** Members of a co-built fleet see only the inspections of their own fleet's vehicles. */
export const coBuiltFleetOf = (organisation: Organisation | null | undefined) =>
  organisation?.grandDeptName === '共建车队' ? organisation.deptName : undefined;

export const companionNames = ({ peersWhoPojoList }: RecordRow, separator: string) =>
  peersWhoPojoList ? peersWhoPojoList.map(({ peersWhoName }) => peersWhoName).join(separator) : undefined;

export interface DatedRow extends RecordRow {
  dayHeading?: string | null;
}

const dayOf = (row: RecordRow | undefined) => formatTime(row?.createTime, 'MM月DD日');

/** Each run of records of one day carries that day on its first. */
export const withDayHeadings = (rows: readonly RecordRow[]): DatedRow[] =>
  rows.map((row, index) => ({ ...row, dayHeading: dayOf(row) === dayOf(rows[index - 1]) ? null : dayOf(row) }));
