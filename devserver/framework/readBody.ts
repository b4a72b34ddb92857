import type { BodyKind, Fields, UploadedFile } from './feature';

export interface ReceivedBody {
  /** The kinds of endpoint that take such a request, the one it looks like first. */
  fits: [BodyKind, ...BodyKind[]];
  json: unknown;
  fields: Fields;
  files: UploadedFile[];
}

/** A function called without an argument sends an empty body, whichever kind it would use otherwise. */
const empty = (): ReceivedBody => ({ fits: ['none', 'query', 'json', 'form'], json: {}, fields: {}, files: [] });

export async function readBody(request: Request): Promise<ReceivedBody> {
  if (request.method === 'GET') return { ...empty(), fits: ['get'] };
  if (request.headers.get('content-type')?.startsWith('multipart/form-data')) return readForm(await request.formData());
  const text = await request.text();
  if (text === '') return empty();
  return { ...empty(), fits: text === '{}' ? ['json', 'none', 'query'] : ['json'], json: JSON.parse(text) };
}

async function readForm(form: object): Promise<ReceivedBody> {
  const fields: Fields = {};
  const files: UploadedFile[] = [];
  // React Native's declaration of FormData hides the standard one's iterator.
  for (const [name, value] of form as Iterable<[string, string | File]>) {
    if (typeof value === 'string') fields[name] = value;
    else files.push({ name: value.name, type: value.type, bytes: new Uint8Array(await value.arrayBuffer()) });
  }
  if (files.length > 0) return { fits: ['upload'], json: undefined, fields, files };
  return { fits: Object.keys(fields).length > 0 ? ['form'] : ['form', 'none'], json: undefined, fields, files };
}
