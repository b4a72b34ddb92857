import { isProduction } from './settings';

/**
 * What a desk lacks, for the demo page and the journeys: `window.phone` in the app's page.
 * Each module declares its own controls with `declare module '@/platform/phone'` and adds them when it loads.
 */
export interface PhoneControls {
  /** What the app has handed to the phone so far, oldest first. */
  history(kind: HistoryKind): string[];
}

export type HistoryKind = 'toast' | 'spoken' | 'dialled' | 'opened' | 'copied' | 'shared' | 'installed';

declare global {
  interface Window {
    phone: PhoneControls;
  }
}

const hasControls = !isProduction && typeof document !== 'undefined';
const entries: { kind: HistoryKind; text: string }[] = [];

/** Does nothing on Android. From a Production build, babel.config.js removes this module and every call of it. */
export function addPhoneControls(controls: Partial<PhoneControls>): void {
  if (hasControls) window.phone = { ...window.phone, ...controls };
}

export function recordHistory(kind: HistoryKind, text: string): void {
  if (hasControls) entries.push({ kind, text });
}

addPhoneControls({ history: (kind) => entries.filter((entry) => entry.kind === kind).map((entry) => entry.text) });
