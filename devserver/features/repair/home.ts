/*
 * Answers the device repair count with a constant 1, without state.
 */
import { defineEndpoints } from '../../framework/feature';

export const repairHomeEndpoints = defineEndpoints(({ none }) => {
  none('/api/deviceRepairApp/selectCount', () => 1);
});
