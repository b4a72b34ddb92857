import type { Answer } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { itsFiles, type Mark } from '@/core/send/marks';
import * as api from './api';
import { readOpenReports } from './readOpenReports';
import type { MaintainReportBody } from './types';

export interface LedgerCall {
  ledger: MaintainReportBody;
  isSubmission: boolean;
}

/**
 * Inserts, updates or submits a ledger. Whichever is pressed next thus knows of the one whose answer was lost. Gives the
 * ledger's id.
 */
export async function sendLedger({ ledger, isSubmission }: LedgerCall): Promise<Answer<Id>> {
  if (ledger.id === undefined && !isSubmission) {
    const answer = await api.insertMaintainReport(ledger);
    // A new ledger is saved without a word.
    return answer && { ...answer, message: undefined };
  }
  const answer = await (isSubmission ? api.updateMaintainReportPresent : api.updateMaintainReport)(ledger);
  return answer && { ...answer, data: ledger.id };
}

export const readOpenLedgers = ({ ledger }: LedgerCall) =>
  readOpenReports(ledger, { selectPage: api.getMaintainReportList, selectDetail: api.getMaintainReportDetail });

const newLedger = itsFiles(readOpenLedgers);

/** Its photos show that a new ledger has arrived, but not whether one that was there has been submitted. */
export const ledgerMark: Mark<LedgerCall> = {
  ...newLedger,
  leave: (call, entries) => (call.ledger.id === undefined ? newLedger.leave(call, entries) : undefined),
  isReplaced: ({ ledger, isSubmission }) => ledger.id !== undefined && !isSubmission,
};
