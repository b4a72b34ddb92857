import { steadyNow } from '@/platform/steadyClock';

const DEFAULT_FREEZE_MS = 2000;

/** Lets an action through only when more than the freeze time has passed since the last one, or since creation. */
export function createPressGuard() {
  let acceptedAt = steadyNow();
  return (action: () => void, freezeTime?: number) => {
    const now = steadyNow();
    if (now - acceptedAt <= (freezeTime || DEFAULT_FREEZE_MS)) return;
    action();
    acceptedAt = now;
  };
}
