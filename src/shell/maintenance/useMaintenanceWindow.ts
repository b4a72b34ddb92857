import { useCallback, useEffect, useState } from 'react';
import { getSystemInfo } from '@/core/api/versions';
import { useOnForeground } from '@/core/hooks/useOnForeground';
import { ensureApiHostSynced } from '@/core/http/hosts';
import { storage } from '@/platform/storage';
import {
  announcedWindow,
  delayToNextBoundary,
  isInMaintenanceWindow,
  type MaintenanceWindow,
  parseStoredWindow,
} from './maintenanceWindow';

const STORAGE_KEY = 'systemMaintenanceConfig';

/** The held window and when it was last looked at. The page and the timer share that instant, so they never disagree. */
interface Evaluation {
  window?: MaintenanceWindow;
  now: number;
}

/** Follows the window that is stored, and the one that the server announces when it is asked, once, at start. */
export function useMaintenanceWindow() {
  const [held, setHeld] = useState<Evaluation>();

  const evaluate = useCallback((change?: Pick<Evaluation, 'window'>) => {
    const now = Date.now();
    setHeld((previous) => ({ ...previous, ...change, now }));
  }, []);

  const loadMaintenanceConfig = useCallback(async () => {
    const stored = await storage.get(STORAGE_KEY).catch(() => null);
    evaluate(stored ? { window: parseStoredWindow(stored) } : undefined);
  }, [evaluate]);

  useEffect(() => {
    let shown = true;
    async function scheduleSystemInfo() {
      await loadMaintenanceConfig();
      await ensureApiHostSynced();
      if (!shown) return;
      const window = announcedWindow((await getSystemInfo())?.data);
      if (!window) return;
      await storage.set(STORAGE_KEY, JSON.stringify(window));
      evaluate({ window });
    }
    scheduleSystemInfo().catch((error) => console.warn('getSystemInfo failed:', error));
    return () => {
      shown = false;
    };
  }, [loadMaintenanceConfig, evaluate]);

  useEffect(() => {
    const delay = held && delayToNextBoundary(held.window, held.now);
    if (delay === undefined) return;
    const timer = setTimeout(() => evaluate(), delay);
    return () => clearTimeout(timer);
  }, [held, evaluate]);

  useOnForeground(loadMaintenanceConfig);

  return {
    /** False until storage has been read. */
    known: held !== undefined,
    inForce: held && isInMaintenanceWindow(held.window, held.now) ? held.window : undefined,
  };
}
