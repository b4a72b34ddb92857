/*
 * Keeps the tyre damage reports in memory and serves them to the driver who filed them. Two seeded
 * reports and any inserted later sit in one shared array, newest first. The reporter's login name
 * is stored beside each report to tell whose it is, and is taken off again before a report is
 * served.
 */
import type { TyreReport, TyreReportRecord } from '@/features/repair/tyre/types';
import { drivers } from '../../fleet/people';
import { centres, serviceStation } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { type PageQuery, paged } from '../../framework/rows';

defineEnum(55100, { ON_ROAD_SERVICE: '在途处理', ARRIVE_SITE_SERVICE: '场站服务' });
defineEnum(55200, { TYRE_BURST: '轮胎爆胎', TYRE_PUNCTURE: '轮胎扎胎' });

type StoredReport = TyreReportRecord & { reporter: string };

export const tyreState = defineState(({ clock }): StoredReport[] => [
  {
    reporter: drivers[0].empId,
    brokenCarId: trailers[0].id,
    tyreBrokenAppear: '轮胎扎胎',
    createTime: clock.time(-3, 'day'),
    serviceSite: centres.suzhou.address,
    dispatchPerson: '吴小燕',
    dispatchPersonPhone: '13800003001',
  },
  {
    reporter: drivers[0].empId,
    brokenCarId: tractors[0].id,
    tyreBrokenAppear: '偏磨',
    createTime: clock.time(-20, 'day'),
    serviceSite: `${serviceStation.name}-${serviceStation.address}`,
  },
]);

export const tyreEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const reports = use(tyreState);

  json<PageQuery>('/api/tyreReport/selectReportRecord', (query, { user }) => {
    // The seed stores empId as reporter and an insert stores loginName, so the seeded reports show
    // up for the user whose login name equals the first driver's empId.
    const own = reports.filter(({ reporter }) => reporter === user.loginName);
    // The reporter is dropped here, so the served rows hold just the fields of TyreReportRecord.
    return paged(
      own.map(({ reporter: _, ...record }) => record),
      query,
    );
  });
  json<TyreReport>('/api/tyreReport/insert', ({ brokenCarId, tyreBrokenAppear, serviceSite }, { user }) => {
    const record = { brokenCarId, tyreBrokenAppear, serviceSite, createTime: clock.time() };
    // Put at the front because the list is served in array order, and the newest report has to
    // come first.
    reports.unshift({ reporter: user.loginName, ...record });
  });
  // The contracted fleet's vehicles, all registered in Anhui, have a tyre service of their own.
  form('/api/tyreReport/checkWhetherCanOrder', ({ brokenCarId }) => {
    // A missing plate passes the check, as the optional call then yields undefined.
    if (brokenCarId?.startsWith('皖')) refuse('该车辆未签约轮胎服务');
  });
});
