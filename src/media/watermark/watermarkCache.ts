import dayjs from 'dayjs';
import { steadyNow } from '@/platform/steadyClock';

export interface WatermarkInfo {
  /** The text that the file service prints on the photo. */
  markText: string;
  address: string;
  time: string;
  /** When the address was located. */
  timestamp: number;
}

/** Gives nothing when the user cancels the search. */
export type Locate = () => Promise<{ address?: string } | null | undefined>;

const VALID_FOR_MS = 600_000;

function markedNow(address: string, timestamp: number): WatermarkInfo {
  const time = dayjs().format('YYYY-MM-DD HH:mm:ss');
  return { markText: `${address} ${time}`, address, time, timestamp };
}

/** Remembers the last located address for ten minutes and runs one location request at a time. */
export function createWatermarkCache() {
  let cached: WatermarkInfo | undefined;
  let locatedAt = Number.NEGATIVE_INFINITY;
  let locating: Promise<WatermarkInfo | undefined> | undefined;

  const isCacheValid = () => steadyNow() - locatedAt < VALID_FOR_MS;
  const getWatermarkWithoutValidation = () => cached && markedNow(cached.address, cached.timestamp);
  const getCurrentWatermark = () => (isCacheValid() ? getWatermarkWithoutValidation() : undefined);

  async function relocate(locate: Locate) {
    try {
      const fix = await locate();
      if (fix?.address) {
        cached = markedNow(fix.address, Date.now());
        locatedAt = steadyNow();
      }
      return isCacheValid() ? cached : undefined;
    } catch (error) {
      console.warn('Failed to update watermark info:', error);
      return undefined;
    }
  }

  async function refresh(locate: Locate, force = false) {
    if (!force && isCacheValid()) return getCurrentWatermark();
    if (locating) return locating.then(getCurrentWatermark);
    locating = relocate(locate).finally(() => {
      locating = undefined;
    });
    return locating;
  }

  return {
    refresh,
    isCacheValid,
    getCurrentWatermark,
    getWatermarkWithoutValidation,
    /** As it was stored: its time is that of the position fix. */
    getCachedWatermark: () => cached,
    isLoading: () => locating !== undefined,
    async waitForLoading() {
      await locating;
    },
  };
}
