import { postJson } from '@/core/http/endpoints';

/** Logs the driver in at the fuel partner. The data is a JSON text. */
export const zhaoYouLogin = postJson<void, string>('/api/App/selectZhaoYouLogin');
