import { storage } from '@/platform/storage';

/** Empty after a sign-out. */
export type Identity = 'driver' | 'service' | '';

export const toIdentity = (stored: string | null): Identity =>
  stored === 'driver' || stored === 'service' ? stored : '';

/** Read anew for every call, so that a new token or host list takes effect at once. */
export async function readCredentials() {
  const [token, identity, apihost] = await Promise.all([
    storage.get('token'),
    storage.get('identity'),
    storage.get('apihost'),
  ]);
  return { token, identity: toIdentity(identity), apihost };
}
