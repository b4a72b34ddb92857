/** "2026-06-15 10:00:00" gives "10:00:00". */
export const timeOfDay = (time: string) => time.slice(time.indexOf(' ') + 1);
