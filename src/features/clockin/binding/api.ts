import { postForm } from '@/core/http/endpoints';

/** Answers the key of "否" when the trailer's GPS device is short of power. */
export const selectLatestTrailerBatteryWarnStatus = postForm<{ licensePlate: string }, number | string>(
  '/api/trailerBatteryWarnMobile/selectLatestStatus',
);
