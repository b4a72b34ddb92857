import dayjs, { type ConfigType } from 'dayjs';
import type { Order } from '@/features/tasks/types';
import type { FuelConfirmQrPayload } from '../report/types';

const VALID_MINUTES = 5;

export const fuelCodeText = ({ confirmerCode, carId, id }: Order, time: string) =>
  JSON.stringify({ confirmerCode, carId, orderId: id, time } satisfies FuelConfirmQrPayload);

/** Counts whole minutes. A time that cannot be read is not a fresh one. */
export const isExpired = (time: string, now: ConfigType) => !(dayjs(now).diff(time, 'minute') <= VALID_MINUTES);
