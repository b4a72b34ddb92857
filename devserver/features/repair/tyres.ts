import type { TyreReport, TyreReportRecord } from '@/features/repair/tyre/types';
import { centres, serviceStation } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEnum, enumOf } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { type PageQuery, paged } from '../../framework/rows';

const serviceType = defineEnum(55100, { ON_ROAD_SERVICE: '在途处理', ARRIVE_SITE_SERVICE: '场站服务' });
defineEnum(55200, { TYRE_BURST: '轮胎爆胎', TYRE_PUNCTURE: '轮胎扎胎' });

export const tyreEndpoints = defineEndpoints(({ json, form, clock }) => {
  const reports: TyreReportRecord[] = [
    {
      brokenCarId: trailers[0].id,
      tyreBrokenAppear: '轮胎扎胎',
      createTime: clock.time(-3, 'day'),
      serviceSite: centres.suzhou.address,
      dispatchPerson: '吴小燕',
      dispatchPersonPhone: '13800003001',
    },
    {
      brokenCarId: tractors[0].id,
      tyreBrokenAppear: '偏磨',
      createTime: clock.time(-20, 'day'),
      serviceSite: `${serviceStation.name}-${serviceStation.address}`,
    },
  ];

  json<PageQuery>('/api/tyreReport/selectReportRecord', (query) => paged(reports, query));
  json<TyreReport>('/api/tyreReport/insert', (report) => {
    const record = { ...report, serviceType: enumOf(serviceType, report.serviceType), createTime: clock.time() };
    reports.unshift(record);
  });
  // The contracted fleet's vehicles, all registered in Anhui, have a tyre service of their own.
  form('/api/tyreReport/checkWhetherCanOrder', ({ brokenCarId }) => {
    if (brokenCarId?.startsWith('皖')) refuse('该车辆未签约轮胎服务');
  });
});
