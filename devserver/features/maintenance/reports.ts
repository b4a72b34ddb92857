/*
 * Serves the provider's maintenance and greasing reports, from draft to submission. Both kinds go
 * through the same select and save, with isGreasing as the switch. Submitting means save first and
 * present after: save refuses a report that is already under audit, and present is what puts it
 * there. All changes land in the shared reports array.
 */
import type { ButterCostQuery, MaintainReportBody } from '@/features/maintenance/reports/types';
import { tractors } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { defineEndpoints, type Fields } from '../../framework/feature';
import { byId, like, nextId, paged } from '../../framework/rows';
import { accountNoOf, materials, natures, reportState, reportStatus, type StoredReport, servicer } from './reportState';

const { MAINTAIN_REPORT_DRAFT: DRAFT, MAINTAIN_REPORT_AUDITING: AUDITING } = reportStatus;
/**
 * Sorts statuses into the tabs asked for by sign. A status not listed here, draft or auditing,
 * falls under '1'.
 */
const SIGNS: Fields = { MAINTAIN_REPORT_PASSED: '0', MAINTAIN_REPORT_REJECTED: '2' };

export const maintainReportEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { reports } = use(reportState);
  const path = '/api/maintainReport';

  // An absent filter is replaced by the report's own value and so lets it pass. sign has no such
  // default: without it nothing matches.
  const select = (isGreasing: boolean, query: Fields) =>
    like(reports, query.carTrailerId, 'carTrailerId').filter((report) => {
      const status = report.maintainReportStatus?.name ?? '';
      const time = report.reportTime ?? '';
      return (
        report.isGreasing === isGreasing &&
        (SIGNS[status] ?? '1') === query.sign &&
        status === (query.maintainReportStatus ?? status) &&
        time >= (query.reportStartTime ?? time) &&
        time <= (query.reportEndTime ?? time)
      );
    });

  // Creates or updates a report. Status and position are taken out of the body, so a client can't
  // set them.
  function save(
    { maintainReportStatus: _status, repairPosition: _position, ...body }: MaintainReportBody,
    isGreasing = false,
  ) {
    const id = Number(body.id ?? nextId(reports));
    const accountNo = accountNoOf(id);
    // A new report starts as a draft at the top of the list. Its id must be drawn before this
    // insertion.
    if (body.id === undefined) reports.unshift({ id, isGreasing, maintainReportStatus: DRAFT });
    const held = byId(reports, id);
    // Checked before anything is written; a refused save leaves the report as it was.
    if (held.maintainReportStatus === AUDITING) refuse('该台账已提报，不能修改');
    // Starts one below the first item id, as ++ runs before use: report 40 without items gives
    // 3999, then 4000. With 2500 and 2501 held, the next is 2502.
    let itemId = Math.max(id * 100 - 1, ...(held.accountMaintainDetails ?? []).map((item) => Number(item.id)));
    const items = body.accountMaintainDetails?.map((item) => ({ ...item, id: item.id ?? ++itemId, accountNo }));
    // The item list is replaced as a whole, so a body has to bring every item it wants to keep.
    return Object.assign(held, body, { id, accountNo, accountMaintainDetails: items });
  }

  // Clears the remark left by an earlier rejection.
  function present(report: StoredReport) {
    Object.assign(report, { maintainReportStatus: AUDITING, reportTime: clock.time(), remark: null });
    return success({ message: '提报成功' });
  }

  form(`${path}/selectPage`, (query) => paged(select(false, query), query));
  form(`${path}/selectButterPage`, (query) => paged(select(true, query), query));
  json(`${path}/selectRejectCount`, () => select(false, { sign: '2' }).length);
  json(`${path}/selectButterRejectCount`, () => select(true, { sign: '2' }).length);
  form(`${path}/selectDetail`, ({ id }) => byId(reports, id));
  form(`${path}/selectButterDetail`, ({ id }) => byId(reports, id));
  none(`${path}/selectUserServicerAndZones`, () => servicer);
  none(`${path}/selectMaintainOptions`, () => natures);

  json<MaintainReportBody>(`${path}/insert`, (body) => save(body).id);
  json<MaintainReportBody>(`${path}/update`, (body) => {
    save(body);
    return success({ message: '保存成功' });
  });
  json<MaintainReportBody>(`${path}/updatePresent`, (body) => present(save(body)));
  json<MaintainReportBody>(`${path}/insertButterReport`, (body) => present(save(body, true)));
  form(`${path}/delete`, ({ id }) => {
    // indexOf compares by identity, which works because byId yields the held report itself.
    reports.splice(reports.indexOf(byId(reports, id)), 1);
    return success({ message: '删除成功' });
  });

  // An own tractor costs 60 and a plate that is no tractor 45.5; a tractor that is not own is
  // refused.
  json<ButterCostQuery>(`${path}/selectButterCarAndCost`, ({ carTrailerId }) => {
    const tractor = tractors.find(({ id }) => id === carTrailerId);
    if (tractor && !tractor.own) refuse('该车辆未配置打黄油价格');
    return [{ cost: tractor ? 60 : 45.5 }];
  });

  // Without a warehouse area, the materials of all sites are searched.
  form('/api/basicDataPub/matInfo/selectMatInfoDropdown', ({ keyword, warehouseArea }) =>
    like(materials, keyword, 'partName', 'partBrand', 'partModel').filter(
      (material) => !warehouseArea || material.warehouseArea === warehouseArea,
    ),
  );
});
