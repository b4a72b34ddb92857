/** A Monday in mid-month, local time. */
export const TEST_START = '2026-06-15 10:00:00';
