import { useMap } from '@/core/location/useMap';
import { createWatermarkCache } from './watermarkCache';

/** One for the whole app, so that all photos of a stop share one location request. It outlives a sign-out. */
const { refresh, ...cache } = createWatermarkCache();

export const { getCurrentWatermark, getWatermarkWithoutValidation } = cache;

export function useWatermarkInfo() {
  const { getCurrentLocationPromise } = useMap();
  const updateWatermarkInfo = (force = false) => refresh(getCurrentLocationPromise, force);

  return {
    ...cache,
    updateWatermarkInfo,
    getWatermarkInfo: () => updateWatermarkInfo(),
    getWatermarkSync(trigger = true) {
      const watermark = getCurrentWatermark();
      if (!watermark && trigger) void updateWatermarkInfo();
      return watermark;
    },
  };
}
