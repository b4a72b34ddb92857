import { steadyNow } from '@/platform/steadyClock';

/** How far the server's clock was ahead of `steadyNow` when its last answer came. */
let lead = Number.NaN;

/** Told of the `Date` header of every answer. */
export function noteServerTime(date: string | null) {
  const time = Date.parse(date ?? '');
  if (time) lead = time - steadyNow();
}

/** The server's time in milliseconds: late by as long as its last answer took. Not a number before the first. */
export const serverNow = () => lead + steadyNow();

/** A time as it travels, in milliseconds. The server's texts are in its own zone, wherever the phone is. */
export const serverTimeOf = (time: unknown) =>
  typeof time === 'number' ? time : Date.parse(`${String(time ?? '').replace(' ', 'T')}+08:00`);
