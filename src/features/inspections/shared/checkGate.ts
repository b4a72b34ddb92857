import dayjs, { type ConfigType } from 'dayjs';
import { showAlert } from '@/core/alerts';
import { DATE_TIME } from '@/core/helpers/time';
import { navigate } from '@/core/navigation/root';
import type { CheckType } from '../vehicleCheck/types';

const WINDOW_HOURS = 24;

export interface GateInput {
  checkType: CheckType;
  /** The planned departure. */
  time?: string | null;
  planArriveTime?: string | null;
  isInternalBusiness?: boolean;
  isDispatchCarCheck?: boolean;
  isReceiveCarCheck?: boolean;
}

/** Whether two times lie at most so many hours apart. A missing or unreadable time never does. */
export function checkHourRange(a: ConfigType, b: ConfigType, hours = 1): boolean {
  if (!a || !b) return false;
  return Math.abs(dayjs(a).diff(b, 'second')) <= hours * 3600;
}

function refusalOf(input: GateInput): string | undefined {
  const isDispatch = input.checkType === 'DISPATCH_CAR_CHECK';
  if (isDispatch && input.isDispatchCarCheck) return '已完成出车检查';
  if (input.checkType === 'RECEIVE_CAR_CHECK' && input.isReceiveCarCheck) return '已完成收车检查';
  if (!input.isInternalBusiness) return undefined;
  const planned = isDispatch ? input.time : input.planArriveTime;
  return checkHourRange(dayjs().format(DATE_TIME), planned, WINDOW_HOURS) ? undefined : '不在规定时间内';
}

export function isCanCheck({ showMessage = true, ...input }: GateInput & { showMessage?: boolean }): boolean {
  const refusal = refusalOf(input);
  if (refusal && showMessage) showAlert(refusal);
  return !refusal;
}

/** Opens the dispatch or receive check of an order, or tells the driver why he cannot do it now. */
export function goCarCheck({
  id,
  normalProcess = false,
  ...input
}: GateInput & { id?: string; normalProcess?: boolean }) {
  if (!isCanCheck({ ...input, showMessage: true })) return;
  const { checkType } = input;
  const title = checkType === 'DISPATCH_CAR_CHECK' ? '出车检查' : '收车检查';
  navigate('CarCheck', { checkType, orderId: id, title, normalProcess });
}
