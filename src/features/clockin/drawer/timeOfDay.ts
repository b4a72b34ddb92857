/** "2026-06-15 10:00:00" gives "10:00:00". */
export const timeOfDay = (time: string) => time.slice(time.indexOf(' ') + 1);

/** Whether a clock-in on record is that of the press. The server may write its time without the seconds. */
export const isClockedAt = (recorded: string | null | undefined, pressedAt: string) =>
  Boolean(recorded && pressedAt.startsWith(recorded));
