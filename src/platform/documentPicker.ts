/*
 * Opens the system's document picker as an errand, so that the return to the app is not taken for
 * a fresh visit, and describes the first file picked.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { runErrand } from './errand';
import { files } from './files';
import type { DocumentKind, PickedDocument } from './pickers.types';

/** Gives nothing when the user cancels; rejects when the picker fails. */
export async function pickDocument(kinds: readonly DocumentKind[]): Promise<PickedDocument | undefined> {
  const { assets } = await runErrand(() => getDocumentAsync({ type: kinds.map((kind) => `${kind}/*`) }));
  const picked = assets?.[0];
  if (!picked) return undefined;
  const { uri, name, mimeType = 'application/octet-stream' } = picked;
  // A size of 0 is kept as reported; the file is measured only when the picker names no size.
  return { uri, name, type: mimeType, size: picked.size ?? (await files.size(uri)) };
}
