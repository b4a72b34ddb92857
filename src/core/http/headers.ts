import { appConfig } from '../config';

/** The headers by which the back end knows the app, the phone and, given his token, the user. */
export const identityHeaders = (token?: string | null): Record<string, string> => ({
  'x-appid': appConfig.xAppid,
  'x-auth-id': appConfig.uid,
  ...(token && { 'x-auth': token }),
});
