import { useEffect, useState } from 'react';
import { readMapTheme, saveMapTheme } from '../shared/mapTheme';

/** The stored theme as state; undefined until it has been read. */
export function useMapTheme() {
  const [theme, setTheme] = useState<number>();
  useEffect(() => {
    void readMapTheme().then(setTheme);
  }, []);
  useEffect(() => {
    if (theme !== undefined) void saveMapTheme(theme);
  }, [theme]);
  return [theme, setTheme] as const;
}
