import { File } from 'expo-file-system';

export interface LocalFile {
  uri: string;
  name: string;
  type: string;
}

/** Adds a local file, or a `data:` address, to a multipart body. */
export async function appendFile(form: FormData, field: string, { uri, name, type }: LocalFile): Promise<void> {
  const content = uri.startsWith('data:')
    ? Uint8Array.from(atob(uri.slice(uri.indexOf(',') + 1)), (character) => character.charCodeAt(0))
    : await new File(uri.startsWith('/') ? `file://${uri}` : uri).bytes();
  // Expo's fetch takes any part that has `bytes`, and sends its `name` and `type`. React Native's Blob cannot hold bytes.
  const part: object = { name, type, size: content.length, bytes: async () => content };
  form.append(field, part as Blob);
}
