import dayjs, { type ConfigType } from 'dayjs';
import { DATE } from '@/core/helpers/time';

/** A day as the attendance service writes it; whatever time of day the picker gave is dropped. */
export const dayText = (day: ConfigType) => `${dayjs(day).format(DATE)} 00:00:00`;
