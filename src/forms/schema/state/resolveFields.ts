import { isRecord, isSameData } from '@/core/isSameData';
import { resolveEntry } from '../expression/resolveEntry';
import type { ResolvedEntry } from '../types';
import type { FieldKind, Flatten } from './flattenSchema';
import { getDataPath, getRegisteredName, getValueByPath, ROOT } from './paths';

/** One shown field, or one row of a list: all that drawing it takes. */
export interface Field {
  kind: FieldKind;
  path: string;
  name: string;
  entry: ResolvedEntry;
  /** Absent on objects and lists, so that a change inside them does not draw them again. */
  value: unknown;
  /** Data paths of the shown fields of an object, or of the rows of a list. */
  children: string[];
}

export interface Fields {
  /** By data path. */
  shown: ReadonlyMap<string, Field>;
  hiddenPaths: string[];
}

export interface FormInputs {
  flatten: Flatten;
  /** What the screen laid over the entries, by id. */
  patches: ReadonlyMap<string, object>;
  formData: Record<string, unknown>;
  extendParseData: object;
}

export const listSettingsOf = ({ options }: ResolvedEntry) => (!options || 'length' in options ? {} : options);

/** The rows that a list shows: its value, or blank ones while it has none. */
export const displayListOf = (entry: ResolvedEntry, value: unknown): unknown[] =>
  Array.isArray(value) ? value : Array.from({ length: listSettingsOf(entry).initDisplayCount ?? 1 }, () => ({}));

/**
 * Works out every field for the present data. A field that comes out as before keeps its identity,
 * which is how a keystroke redraws only its own field and those whose expressions read it.
 */
export function resolveFields({ flatten, patches, formData, extendParseData }: FormInputs, former?: Fields): Fields {
  const shown = new Map<string, Field>();
  const hiddenPaths: string[] = [];
  const extendedData = { ...extendParseData, ...formData };

  function show(kind: FieldKind, path: string, entry: ResolvedEntry, children: string[]) {
    const value = kind === 'value' ? getValueByPath(formData, path) : undefined;
    const field = { kind, path, name: getRegisteredName(path), entry, value, children };
    const before = former?.shown.get(path);
    shown.set(path, before && isSameData(before, field) ? before : field);
    return path;
  }

  /** Gives the paths of those of the fields that show. */
  function visit(ids: string[], dataIndex: number[], holderPath: string): string[] {
    const holder = getValueByPath(formData, holderPath);
    const scope = { formData: extendedData, rootValue: { ...(isRecord(holder) ? holder : {}), ...extendParseData } };

    return ids.flatMap((id) => {
      const item = flatten.get(id);
      if (!item) return [];
      const path = getDataPath(id, dataIndex);
      const entry = resolveEntry({ ...item.schema, ...patches.get(id) }, scope);
      if (entry.hidden) {
        hiddenPaths.push(path);
        return [];
      }
      if (item.kind === 'value') return show('value', path, entry, []);
      if (item.kind === 'object') return show('object', path, entry, visit(item.children, dataIndex, path));

      const rowEntry: ResolvedEntry = { $id: id, type: 'object', props: entry.props };
      const rows = displayListOf(entry, getValueByPath(formData, path)).map((_row, index) => {
        const rowPath = `${path}[${index}]`;
        return show('object', rowPath, rowEntry, visit(item.children, [...dataIndex, index], rowPath));
      });
      return show('list', path, entry, rows);
    });
  }

  visit([ROOT], [], ROOT);
  return { shown, hiddenPaths };
}
