import { storage } from '@/platform/storage';
import { appConfig, isNamedEnvironment, productionHosts, testHost } from '../config';
import { isObject, parseJson } from '../json';
import type { Identity } from './credentials';
import type { HostEntry } from './hostTable';

const isHostEntry = (value: unknown): value is HostEntry => isObject(value) && typeof value.label === 'string';

export const addressOf = (entry: HostEntry | undefined, identity: Identity) =>
  identity === 'service'
    ? entry?.urlService || entry?.urlDriver || entry?.url
    : entry?.urlDriver || entry?.urlService || entry?.url;

function match(hosts: unknown, path: string, identity: Identity) {
  if (!Array.isArray(hosts)) return isObject(hosts) && typeof hosts.url === 'string' ? hosts.url : undefined;
  const matching = hosts.filter(isHostEntry).filter((entry) => path.includes(entry.label));
  return addressOf(matching.at(-1), identity);
}

/** The base address for a path: by the stored host list, else by the configured one, else the first service. */
export const resolveBaseUrl = (path: string, identity: Identity, storedHosts: string | null) =>
  match(parseJson(storedHosts), path, identity) ||
  match(productionHosts, path, identity) ||
  addressOf(productionHosts[0], identity) ||
  '';

export const resolveUrl = (path: string, identity: Identity, storedHosts: string | null) =>
  `${resolveBaseUrl(path, identity, storedHosts)}/${path.replace(/^\//, '')}`;

/** In an unlisted environment this is the local test server alone: one record, not a list. */
export const getDefaultApiHost = () => (isNamedEnvironment ? productionHosts : testHost);

export const getApiHostSignature = () => JSON.stringify(appConfig.hosts);

export const storeDefaultApiHost = () => storage.set('apihost', JSON.stringify(getDefaultApiHost()));

/** Rewrites the stored host list once after a new build has changed the table. */
export async function ensureApiHostSynced() {
  const signature = getApiHostSignature();
  if ((await storage.get('apihostSignature')) === signature) return;
  await storeDefaultApiHost();
  await storage.set('apihostSignature', signature);
}
