/*
 * Accepts the app's log uploads and keeps nothing of them.
 */
import { defineEndpoints } from '../../framework/feature';

export const diagnosticEndpoints = defineEndpoints(({ json }) => json('/api/carCheck/updateLog', () => {}));
