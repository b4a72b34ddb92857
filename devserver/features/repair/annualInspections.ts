/*
 * Keeps annual inspection cost records and serves their tabs, counts, detail, deletion and
 * submission. Seeded and submitted records both pass through toRecord, which derives the number,
 * the total and the initial status, so the two have the same shape. Tabs and counts share one
 * filter and therefore agree.
 */
import type { AnnualFilter, AnnualInspectionCost, AnnualValues } from '@/features/repair/annual/types';
import { tractors } from '../../fleet/vehicles';
import { defineEnum, enumOf, whether } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { byId, cycle, nextId, type PageQuery, paged } from '../../framework/rows';

const status = defineEnum(70850, {
  AUDIT_STATUS_PENDING_TRIAL: '待一级审核',
  WAIT_SECOND_LEVEL_AUDIT: '待二级审核',
  AUDIT_STATUS_NO_PASS: '已驳回',
  AUDIT_STATUS_PASS: '审核通过',
  AUDIT_STATUS_ABANDON: '废弃',
});

const INSPECTION_FEE = 380;
const base = '/api/car/annualInspectionCost';

type Stored = AnnualInspectionCost & { id: number };

/**
 * Turns form values into a stored record; derived fields follow the spread so that they win. Id 7
 * gives NS2026060007. Fees arrive as text and may be absent, so each goes through Number with 0 as
 * the default: one fee of '120' on top of the 380 base makes 500.
 */
const toRecord = (id: number, values: AnnualValues): Stored => ({
  ...values,
  id,
  inspectionNo: `NS202606${String(id).padStart(4, '0')}`,
  auditStatus: status.AUDIT_STATUS_PENDING_TRIAL,
  isContainer: enumOf(whether, values.isContainer),
  isPass: enumOf(whether, values.isPass),
  totalExp: [values.repairExp1, values.repairExp2, values.repairExp3].reduce(
    (total, fee) => total + Number(fee ?? 0),
    INSPECTION_FEE,
  ),
});

export const annualState = defineState(({ clock, files }) => {
  // Statuses left out here have no opinion yet. The check below is against undefined, so an entry
  // counts as an opinion whatever its text.
  const opinions: Partial<Record<string, string>> = {
    AUDIT_STATUS_NO_PASS: '整改费与票据金额不符',
    AUDIT_STATUS_PASS: '',
  };
  // Makes one record per status with ids from 1. toRecord sets the first audit status, so
  // auditStatus has to come after its spread to take effect.
  const records = Object.values(status).map((auditStatus, index): Stored => {
    const auditRemark = opinions[auditStatus.name];
    const opinion = { auditTime: clock.time(-1, 'day'), auditType: auditStatus, auditRemark };
    return {
      ...toRecord(index + 1, {
        carId: cycle(tractors, index).id,
        isContainer: 'WHETHER_NO',
        isPass: 'WHETHER_YES',
        repairItem1: '更换反光条',
        repairExp1: '120',
        repairAnnex1: files.picture('receipt', '整改票据'),
        vehicleLicenseFirstAnnex: files.picture('certificate', '行驶证正本'),
        vehicleLicenseSecondAnnex: files.picture('certificate', '行驶证副本'),
      }),
      auditStatus,
      auditRemark: { remarks: auditRemark === undefined ? [] : [opinion] },
    };
  });
  return { records };
});

export const annualInspectionEndpoints = defineEndpoints(({ json, get, use }) => {
  // Keep the state object and do not destructure records: delete assigns a new array, and a
  // captured one would go on showing the removed record.
  const state = use(annualState);

  // Records awaiting the second-level audit appear under the first-level pending tab, so the seeds
  // give a pending count of 2. Asking for the second-level name itself, or for no status, matches
  // nothing.
  const inTab = (filter: string | undefined) =>
    state.records.filter(({ auditStatus }) =>
      auditStatus === status.WAIT_SECOND_LEVEL_AUDIT
        ? filter === 'AUDIT_STATUS_PENDING_TRIAL'
        : filter === auditStatus?.name,
    );

  json<PageQuery & AnnualFilter>(`${base}/selectPage`, (query) => paged(inTab(query.queryData?.status), query));
  get(`${base}/selectDetail`, ({ id }) => byId(state.records, id));
  get(`${base}/count`, () => ({
    pendingCount: inTab('AUDIT_STATUS_PENDING_TRIAL').length,
    rejectCount: inTab('AUDIT_STATUS_NO_PASS').length,
    abandonCount: inTab('AUDIT_STATUS_ABANDON').length,
  }));
  get(`${base}/delete`, ({ id }) => {
    const deleted = byId(state.records, id);
    state.records = state.records.filter((record) => record !== deleted);
  });
  json<AnnualValues & { id?: number }>(`${base}/submit`, ({ id, ...values }) => {
    // With an id, the record is updated in place, keeping its position and number while its status
    // returns to the first audit. toRecord does not set auditRemark, so earlier opinions remain.
    // Without an id, a new record goes on top.
    if (id) Object.assign(byId(state.records, id), toRecord(id, values));
    else state.records.unshift(toRecord(nextId(state.records), values));
  });
});
