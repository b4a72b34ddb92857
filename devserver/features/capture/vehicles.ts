import { trailers } from '../../fleet/vehicles';
import { defineEndpoints, defineState } from '../../framework/feature';

/** The days that a vehicle's licence has left, for those about to expire. */
export const expiringLicences = defineState((): Partial<Record<string, number>> => ({ [trailers[2].id]: 12 }));

export const vehicleScanEndpoints = defineEndpoints(({ json, use }) => {
  json<{ carTrailerId: string }>('/api/basicDataPub/carTrailer/selectCertificateEffectiveDays', ({ carTrailerId }) => {
    const days = use(expiringLicences)[carTrailerId];
    return { warnMessage: days ? `${carTrailerId}的行驶证将在${days}天后到期` : null };
  });
});
