import dayjs, { type Dayjs } from 'dayjs';

export type DateMode = 'date' | 'time' | 'datetime';

/** A picked moment, or what a screen put into the field: a server's time text, a timestamp, a Day.js object. */
export type DateValue = Date | Dayjs | string | number | null | undefined;

const FORMATS: Record<DateMode, string> = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DD HH:mm' };

export const dateText = (value: DateValue, mode: DateMode): string => (value ? dayjs(value).format(FORMATS[mode]) : '');
