import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import type { Endpoint } from '@/core/http/endpoints';
import { type Answer, dataOf, isSuccess, type Page, SUCCESS } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { readPage } from '@/core/paging/readPage';
import { SIGNS } from './reportLists';
import type { MaintainReport, MaintainReportBody, ReportPageQuery } from './types';

interface Source {
  selectPage: Endpoint<ReportPageQuery, Page<MaintainReport>>;
  selectDetail: Endpoint<{ id: Id }, MaintainReport>;
}

/** The open reports of a vehicle in full, one of which a new one must be. No answer when any of the readings fails. */
export async function readOpenReports(
  { carTrailerId }: MaintainReportBody,
  { selectPage, selectDetail }: Source,
): Promise<Answer<MaintainReport[]>> {
  const query = { page: 1, pageSize: DEFAULT_PAGE_SIZE, sign: SIGNS.incomplete, carTrailerId };
  const page = readPage(await selectPage(query));
  const reports = await Promise.all((page?.rows ?? []).map(({ id = '' }) => selectDetail({ id })));
  return page && reports.every(isSuccess)
    ? { code: SUCCESS, data: reports.flatMap((answer) => dataOf(answer) ?? []) }
    : undefined;
}
