export interface EnumRecord<Name extends string = string> {
  key: number;
  name: Name;
  value: string;
}

const groups = new Map<number, EnumRecord[]>();

/**
 * Declares an enum group, which the app can then fetch by its code, and gives its records by name.
 * Keys count up from the group code; write `[key, text]` where the app compares a particular key.
 */
export function defineEnum<Name extends string>(code: number, members: Record<Name, string | [number, string]>) {
  const records = Object.entries<string | [number, string]>(members).map(([name, member], index) => {
    const [key, value] = typeof member === 'string' ? [code + index + 1, member] : member;
    return { key, name, value };
  });
  const others = enumGroup(code).filter(({ name }) => !(name in members));
  groups.set(
    code,
    [...others, ...records].sort((a, b) => a.key - b.key),
  );
  return Object.fromEntries(records.map((record) => [record.name, record])) as { [N in Name]: EnumRecord<N> };
}

export const enumGroup = (code: number) => groups.get(code) ?? [];

/** The record for a name that the app sent; null for an optional field that it left out. */
export function enumOf(group: Record<string, EnumRecord>, name: string): EnumRecord;
export function enumOf(group: Record<string, EnumRecord>, name: string | null | undefined): EnumRecord | null;
export function enumOf(group: Record<string, EnumRecord>, name: string | null | undefined) {
  if (!name) return null;
  const record = group[name];
  if (!record) throw new Error(`"${name}" is none of ${Object.keys(group).join(', ')}`);
  return record;
}

export const whether = defineEnum(12300, { WHETHER_YES: '是', WHETHER_NO: '否' });

export const yesNo = (flag: boolean): EnumRecord => (flag ? whether.WHETHER_YES : whether.WHETHER_NO);
