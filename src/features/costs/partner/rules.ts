import { isObject, parseJson } from '@/core/json';

/** The address of the partner's page; nothing when its log-in failed or cannot be read. */
export function readPartnerAddress(data: string): string | undefined {
  const login = parseJson(data);
  const address = isObject(login) && login.err === 1 && isObject(login.res) && login.res.reqestH5Address;
  return address && typeof address === 'string' ? address.replace(/\s+/g, '%20') : undefined;
}
