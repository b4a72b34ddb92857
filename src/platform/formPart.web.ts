/*
 * Reads a local address through `fetch` and adds it to the form as a named file.
 */
import type { LocalFile } from './formPart';

export async function appendFile(form: FormData, field: string, { uri, name, type }: LocalFile): Promise<void> {
  const content = await (await fetch(uri)).blob();
  // An empty `type` falls back to the blob's own.
  form.append(field, new File([content], name, { type: type || content.type }));
}
