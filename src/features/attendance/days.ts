import dayjs, { type ConfigType } from 'dayjs';
import { DATE } from '@/core/helpers/time';

/** A day as the attendance service writes it; whatever time of day the picker gave is dropped. */
export const dayText = (day: ConfigType) => `${dayjs(day).format(DATE)} 00:00:00`;

const daysOf = (value: unknown) => String(value).split(',').map(dayText).sort().join();

/** Whether two fields name the same day or days: the service may write and order them in its own way. */
export const isSameDays = (a: unknown, b: unknown) => daysOf(a) === daysOf(b);
