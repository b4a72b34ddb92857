/*
 * Binds each server path for maintenance and greasing reports, and for the parts they use, to a
 * typed function. Paths differ in whether they take a form or JSON, which is fixed here so that
 * callers pass only plain objects. Bodies of maintenance reports go through a common normalising
 * step before they are sent.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { normalizeMaintainReportBody } from './ownParts';
import type {
  ButterCost,
  ButterCostQuery,
  MaintainReport,
  MaintainReportBody,
  MaterialDetail,
  ReportPageQuery,
  Servicer,
} from './types';

/**
 * Passed only for the two reject counts.
 */
const silent = { silentError: true };

/**
 * The sender is made once for each path, while the body is normalised at every call. Insert,
 * update and updatePresent share this, so a change to the normalising affects all three.
 */
function sendReport<Data>(path: string) {
  const send = postJson<MaintainReportBody, Data>(path);
  return (body: MaintainReportBody) => send(normalizeMaintainReportBody(body));
}

export const getMaintainReportList = postForm<ReportPageQuery, Page<MaintainReport>>('/api/maintainReport/selectPage');
export const getUserServicerAndZones = postJson<void, Servicer>('/api/maintainReport/selectUserServicerAndZones');
export const getMaintainReportDetail = postForm<{ id: Id }, MaintainReport>('/api/maintainReport/selectDetail');
export const getMaintainOptions = postJson<void, { id: Id; costItemName: string }[]>(
  '/api/maintainReport/selectMaintainOptions',
);
/**
 * Answers with the id of the new report, which a caller needs for addressing it later.
 */
export const insertMaintainReport = sendReport<Id>('/api/maintainReport/insert');
export const updateMaintainReport = sendReport('/api/maintainReport/update');
export const updateMaintainReportPresent = sendReport('/api/maintainReport/updatePresent');
export const deleteMaintainReport = postForm<{ id: Id }>('/api/maintainReport/delete');
export const selectRejectCount = postJson<object, number>('/api/maintainReport/selectRejectCount', silent);

export const selectButterRejectCount = postJson<object, number>('/api/maintainReport/selectButterRejectCount', silent);
export const selectButterPage = postForm<ReportPageQuery, Page<MaintainReport>>('/api/maintainReport/selectButterPage');
export const selectButterDetail = postForm<{ id: Id }, MaintainReport>('/api/maintainReport/selectButterDetail');
export const selectButterCarAndCost = postJson<ButterCostQuery, ButterCost[]>(
  '/api/maintainReport/selectButterCarAndCost',
);
/**
 * Posts its body as given, without the normalising step.
 */
export const insertButterReport = postJson<MaintainReportBody>('/api/maintainReport/insertButterReport');

type MaterialQuery = { keyword?: string; warehouseArea?: string };
const materials = postForm<MaterialQuery, MaterialDetail[]>('/api/basicDataPub/matInfo/selectMatInfoDropdown');
/**
 * A missing keyword is sent as empty text, whereas an empty area is turned into undefined. The
 * ledger form gives '' for a site without an area, so both cases lead to the same query.
 */
export const selectMatInfoDropdown = ({ keyword = '', warehouseArea }: MaterialQuery) =>
  materials({ keyword, warehouseArea: warehouseArea || undefined });
