import { isNamedEnvironment, productionHosts, testHost } from '../config';
import type { Identity } from './credentials';
import { identityHeaders } from './headers';
import { addressOf } from './hosts';

export interface FileSource {
  uri: string;
  headers: Record<string, string>;
}

export const fileViewPath = (fileId: string | number) =>
  `/api/fileSystem/view/${encodeURIComponent(fileId)}?viewType=2`;

/** The address under which the file service shows a stored file. */
export function renderUri(fileId: string | number, identity: Identity): string {
  const entry = isNamedEnvironment ? productionHosts.find(({ label }) => label === 'fileSystem') : testHost;
  return `${addressOf(entry, identity === 'driver' ? 'driver' : 'service')}${fileViewPath(fileId)}`;
}

/** A stored file's address with the headers that loading it needs. */
export const fileSource = (fileId: string | number, identity: Identity, token: string | null): FileSource => ({
  uri: renderUri(fileId, identity),
  headers: identityHeaders(token),
});
