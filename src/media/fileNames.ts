/** Addresses that already name a file on this device; a browser's local files are `blob:` or `data:` addresses. */
export const isLocalUri = (uri: string) => /^(file:\/\/|content:\/\/|blob:|data:)/.test(uri);

/** Turns a bare path, or a `file:` address with one slash, into a `file://` address. */
export function normalizeLocalFileUri(path = ''): string {
  if (!path || isLocalUri(path)) return path;
  return `file://${path.replace(/^file:(?=\/)/, '')}`;
}

export function createFileUri(path = ''): string {
  if (!path || isLocalUri(path)) return path;
  return `file:///${path.replaceAll('file:/', '')}`;
}

export const lastSegment = (uri: string) => uri.split(/[/\\]/).pop() ?? '';

export const withoutExtension = (name: string) => name.replace(/\.[^.]*$/, '');

/** In lower case and without the dot; empty when the name or address has none. */
export function getExtension(text = ''): string {
  const name = lastSegment(text.replace(/[?#].*/s, ''));
  return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1).toLowerCase() : '';
}

export function normalizeExtension(text = ''): string {
  const extension = text.trim().toLowerCase().replace(/^\./, '');
  return extension.includes('/') ? getExtension(extension) : extension;
}

export const getFileNameByUri = (uri = '') => lastSegment(uri) || `media_${Date.now()}`;

/** The name under which a photo from the in-app camera is uploaded. */
export function getUploadFilename(uri = '', prefix = 'camera'): string {
  const name = uri.startsWith('data:') ? '' : lastSegment(uri.replace(/\?.*/s, ''));
  if (!name) return `${prefix}_${Date.now()}.jpg`;
  return name.includes('.') ? name : `${name}.jpg`;
}
