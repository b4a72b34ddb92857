import { File } from 'expo-file-system';

export interface LocalFile {
  uri: string;
  name: string;
  type: string;
}

function contentOf(uri: string) {
  if (uri.startsWith('data:')) {
    const content = Uint8Array.from(atob(uri.slice(uri.indexOf(',') + 1)), (character) => character.charCodeAt(0));
    return { size: content.length, bytes: async () => content };
  }
  const file = new File(uri.startsWith('/') ? `file://${uri}` : uri);
  if (!file.exists) throw new Error(`There is no file ${uri}`);
  // Read only as it is sent: several videos would not fit into a cheap phone's memory.
  return { size: file.size, bytes: () => file.bytes() };
}

/** Adds a local file, or a `data:` address, to a multipart body. */
export async function appendFile(form: FormData, field: string, { uri, name, type }: LocalFile): Promise<void> {
  // Expo's fetch takes any part that has `bytes`, and sends its `name` and `type`. React Native's Blob cannot hold bytes.
  const part: object = { name, type, ...contentOf(uri) };
  form.append(field, part as Blob);
}
