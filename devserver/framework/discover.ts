import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/** Loads the matching files below a folder, so that adding a feature changes no shared list. */
export function discover(folder: string, pattern: RegExp) {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => pattern.test(file))
    .sort()
    .map((file) => ({ file, exported: Object.values<unknown>(require(join(folder, file))) }));
}
