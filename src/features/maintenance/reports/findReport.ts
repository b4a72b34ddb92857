import type { Endpoint } from '@/core/http/endpoints';
import { type Answer, dataOf, isAnswered, type Page, SUCCESS } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { SIGNS } from './reportLists';
import type { MaintainReport, MaintainReportBody, ReportPageQuery } from './types';

interface Source {
  selectPage: Endpoint<ReportPageQuery, Page<MaintainReport>>;
  selectDetail: Endpoint<{ id: Id }, MaintainReport>;
  isSame(stored: MaintainReport, sent: MaintainReportBody): boolean;
}

/**
 * What the server holds of a report whose call got no answer: by its id, or among the open reports of its vehicle if it was
 * a new one. A success without data when there is none.
 */
export async function findReport(
  sent: MaintainReportBody,
  { selectPage, selectDetail, isSame }: Source,
): Promise<Answer<MaintainReport>> {
  if (sent.id !== undefined) return selectDetail({ id: sent.id });
  const page = await selectPage({ page: 1, pageSize: 10, sign: SIGNS.incomplete, carTrailerId: sent.carTrailerId });
  if (!isAnswered(page)) return undefined;
  for (const { id } of dataOf(page)?.rows ?? []) {
    if (id === undefined) continue;
    const answer = await selectDetail({ id });
    const stored = dataOf(answer);
    if (!isAnswered(answer) || (stored && isSame(stored, sent))) return answer;
  }
  return { code: SUCCESS };
}
