import { isSameData } from '@/core/isSameData';
import type { XFormEntry, XFormSchema } from '../types';
import { getDataPath, getValueByPath, ROOT, withValueAt } from './paths';

export type FieldKind = 'value' | 'object' | 'list';

export interface FlatEntry {
  kind: FieldKind;
  /** The entry without its nested entries, expressions unresolved. */
  schema: { $id: string; default?: unknown };
  parent?: string;
  children: string[];
}

/** By id, in the order in which the fields show. */
export type Flatten = ReadonlyMap<string, FlatEntry>;

export const isObjType = (entry: XFormEntry) => entry.type === 'object' && entry.properties !== undefined;
export const isListType = (entry: XFormEntry) => entry.type === 'array' && entry.items?.type === 'object';

const kindOf = (entry: XFormEntry): FieldKind => (isListType(entry) ? 'list' : isObjType(entry) ? 'object' : 'value');

export function flattenSchema(root: XFormSchema): Flatten {
  const flatten = new Map<string, FlatEntry>();

  function add(key: string, entry: XFormEntry, parent?: string) {
    const kind = kindOf(entry);
    const id = `${parent && parent !== ROOT ? `${parent}.` : ''}${key}${kind === 'list' ? '[]' : ''}`;
    const { properties, items, ...own } = entry;
    const children: string[] = [];
    flatten.set(id, { kind, schema: { ...own, $id: id }, parent, children });
    const nested = { value: undefined, object: properties, list: items?.properties }[kind];
    for (const [childKey, child] of Object.entries(nested ?? {})) children.push(add(childKey, child, id));
    return id;
  }

  add(ROOT, root);
  return flatten;
}

/**
 * The form data with the defaults of the fields outside list rows. What the user entered stays, unless the
 * default itself is another than in the schema taken in before.
 */
export function withDefaults(formData: Record<string, unknown>, flatten: Flatten, former?: Flatten) {
  let data = formData;
  for (const [id, { schema }] of flatten) {
    if (schema.default === undefined || id.includes('[].')) continue;
    const path = getDataPath(id);
    const before = former?.get(id);
    const hasChanged = before !== undefined && !isSameData(before.schema.default, schema.default);
    if (hasChanged || getValueByPath(data, path) === undefined) data = withValueAt(data, path, schema.default);
  }
  return data;
}
