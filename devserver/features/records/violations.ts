/*
 * Serves traffic violations from fourteen generated rows, all for the first driver and the first
 * tractor. The count and the page share one filter, so the number shown agrees with the open rows
 * listed. Nothing here changes the rows after they are built.
 */
import type { PageRequest } from '@/features/records/types';
import type { Violation, ViolationFilter, ViolationRef } from '@/features/records/violations/types';
import { drivers } from '../../fleet/people';
import { tractors } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEnum, yesNo } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { cycle, paged, times } from '../../framework/rows';

const nature = defineEnum(94700, { ELECTRONIC: '电子眼抓拍' });
const handling = defineEnum(94800, { UNHANDLED: '未处理', HANDLED: '已处理' });
const payment = defineEnum(94900, { UNPAID: '未缴费', PAID: '已缴费' });

/**
 * These numbers are what handleStatus holds and is filtered by. handleType and fineType carry the
 * displayed enums separately, and all three are derived from isOpen so that they agree.
 */
const OPEN = 10;
const CLOSED = 20;

export const violationState = defineState(({ clock, files }) => {
  // Built once and shared by all the rows, so changing this array would change the documents of
  // each violation.
  const documentIds = [files.picture('road', '违法抓拍'), files.picture('truck', tractors[0].id)];
  return {
    violations: times(14, (index): Violation & ViolationFilter['queryData'] => {
      // Rows 0 and 1 are open and the other twelve closed. The days left follow 12 - index * 9:
      // 12, then 3, then -6, which Math.max raises to 0 from row 2 on. The manual annotation mark
      // falls on rows 1 and 2, giving one open and one closed example. Descriptions and scores are
      // both cycled in threes, so a given description keeps the same score.
      const isOpen = index < 2;
      return {
        empId: drivers[0].empId,
        handleStatus: isOpen ? OPEN : CLOSED,
        serialNum: `WZ${2614 - index}`,
        carId: tractors[0].id,
        violationTime: clock.time(-3 - index * 40),
        violations: cycle(
          ['驾驶中型以上载货汽车在高速公路上行驶超过规定时速未达20%', '违反禁令标志指示', '不按规定车道行驶'],
          index,
        ),
        score: cycle([6, 1, 3], index),
        fine: 200,
        address: 'G2京沪高速（上海方向）1156公里200米',
        natureType: nature.ELECTRONIC,
        overDays: 0,
        handleType: isOpen ? handling.UNHANDLED : handling.HANDLED,
        fineType: isOpen ? payment.UNPAID : payment.PAID,
        manualAnnotationStatus: yesNo(index === 1 || index === 2),
        countDownDays: Math.max(0, 12 - index * 9),
        documentIds,
      };
    }),
  };
});

export const violationEndpoints = defineEndpoints(({ json, use }) => {
  const { violations } = use(violationState);
  // A missing or zero handleStatus means no status filter, so all of the driver's rows match. For
  // the first driver, OPEN gives 2.
  const matching = ({ empId, handleStatus }: ViolationFilter['queryData']) =>
    violations.filter((one) => one.empId === empId && (!handleStatus || one.handleStatus === handleStatus));

  json<{ empId: string }>(
    '/api/carViolationMobile/selectViolationCount',
    ({ empId }) => matching({ empId, handleStatus: OPEN }).length,
  );
  json<PageRequest<ViolationFilter['queryData']>>('/api/carViolationMobile/selectPage', (query) =>
    paged(matching(query.queryData), query),
  );
  // Both the vehicle and the serial number must match; otherwise the request is refused.
  json<ViolationRef>(
    '/api/carViolationMobile/selectById',
    ({ carId, serialNum }) =>
      violations.find((one) => one.carId === carId && one.serialNum === serialNum) ?? refuse('记录不存在'),
  );
});
