import dayjs, { type Dayjs } from 'dayjs';
import type { TaskStep } from '@/core/enums';
import { isInternalOrder, takesReceipt, UNSCHEDULED_TYPES } from '../rules';
import type { Order, SectionPojo } from '../types';

const DAY_SECONDS = 86_400;

export function getTrailerId(order: Order, { trailerId, sectionNum }: SectionPojo) {
  const byLeg = [order.trailerNo, order.trailerNoSecond, order.trailerNoThird];
  return trailerId || (isInternalOrder(order) ? byLeg[sectionNum - 1] : order.trailerNo) || '';
}

export interface LegButton {
  hidden: boolean;
  /** Its steps are done or only viewed, so it opens them without asking. */
  grey: boolean;
  intermediateSiteFlag: boolean;
}

/** At a stop on the way some steps do not apply and stay open, so being done is a matter of counting. */
export function hiddenCellBtn(order: Order, position: number, isView: boolean) {
  const legs = order.sectionPojoList ?? [];
  const internal = isInternalOrder(order);

  function button(
    steps: TaskStep[] | null | undefined,
    onTheWay: boolean,
    isEnough: (finished: number) => boolean,
  ): LegButton {
    const finished = steps?.filter((step) => step === 'ALREADY_FINISHED').length ?? 0;
    const open = (steps?.length ?? 0) - finished;
    const done = onTheWay && internal ? isEnough(finished) && open > 0 : finished > 0 && open === 0;
    return { hidden: onTheWay && !internal, grey: isView || done, intermediateSiteFlag: onTheWay };
  }

  return {
    depart: button(legs[position]?.leaveStepStatus, position > 0, (finished) => finished === 2 || finished === 3),
    arrive: button(legs[position]?.arriveStepStatus, position < legs.length - 1, (finished) => finished > 0),
  };
}

/** Says by how much a departure misses its plan, from two hours on. */
export function offScheduleText({ orderType }: Order, planDepartTime: string | null | undefined, now: Dayjs) {
  if (!planDepartTime || UNSCHEDULED_TYPES.includes(orderType?.name ?? '')) return '';
  const late = now.diff(planDepartTime, 'hour');
  const hours = Math.abs(late);
  if (!(hours >= 2)) return '';
  return `${late > 0 ? '超出' : '早于'}计划时间（${planDepartTime.slice(5, -3)}）\n ${Math.floor(hours / 24)}天${hours % 24}时`;
}

export type Tile =
  '集中加油' | '费用报销' | '事件上报' | '载重录入' | '尿素加注' | '回单上传' | '车辆盘点' | '在途检查' | '里程调整';

/** A finished order keeps all its side tasks for 3 days, and those about money and weight for 15. */
export function menuTiles(order: Order, isView: boolean, now: Dayjs): Tile[] {
  const { transportFinishTime: finishTime } = order;
  const finishedWithin = (days: number) =>
    Boolean(finishTime) && now.diff(dayjs(finishTime), 'second') <= days * DAY_SECONDS;
  const internal = isInternalOrder(order);
  const shownIf = (shown: boolean | undefined, tile: Tile) => (shown ? [tile] : []);

  if (isView && !finishedWithin(15)) return [];
  if (isView && !finishedWithin(3)) return ['费用报销', '载重录入', ...shownIf(internal, '里程调整')];
  return [
    '集中加油',
    '费用报销',
    '事件上报',
    '载重录入',
    '尿素加注',
    ...shownIf(takesReceipt(order), '回单上传'),
    ...shownIf(order.isShowCheckBtn, '车辆盘点'),
    ...shownIf(internal, finishTime ? '里程调整' : '在途检查'),
  ];
}
