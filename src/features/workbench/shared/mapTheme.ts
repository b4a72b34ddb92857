import { storage } from '@/platform/storage';

/** The values of a navigation start's `mapStyle`. */
export const MAP_THEME = { AUTO: 0, DAY: 1, NIGHT: 2 } as const;

const KEY = 'mapTheme';

/** The theme that the driver chose on the mine tab; automatic when there is none to read. */
export async function readMapTheme(): Promise<number> {
  try {
    return Number.parseInt((await storage.get(KEY)) ?? '', 10) || MAP_THEME.AUTO;
  } catch (error) {
    console.warn('Failed to load theme:', error);
    return MAP_THEME.AUTO;
  }
}

export const saveMapTheme = (theme: number) =>
  storage.set(KEY, String(theme)).catch((error) => console.warn('Failed to save theme:', error));
