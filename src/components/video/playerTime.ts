export const finiteOrZero = (value: number) => (Number.isFinite(value) ? value : 0);

export const clamp = (value: number, maximum: number) => Math.min(Math.max(value, 0), maximum);

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Minutes and seconds; hours are not split off. */
export const timeLabel = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
