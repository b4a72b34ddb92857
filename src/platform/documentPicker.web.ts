/*
 * Lets the user choose one file in the browser and hands it on under an object address, which
 * holds until it is revoked.
 */
import { chooseFiles } from './fileChooser.web';
import type { DocumentKind, PickedDocument } from './pickers.types';

export async function pickDocument(kinds: readonly DocumentKind[]): Promise<PickedDocument | undefined> {
  const [file] = await chooseFiles({ accept: kinds.map((kind) => `${kind}/*`).join() });
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size };
}
