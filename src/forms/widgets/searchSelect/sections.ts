export interface NamedRecord {
  id: string | number;
  name: string;
}

export interface EnrichedRecord extends NamedRecord {
  /** The reading of each character, without tone marks. A character without one stands for itself. */
  pinyinArr: string[];
  pinyinArrStr: string;
}

export interface SectionItem extends NamedRecord {
  firstName: string;
}

export interface LetterSection {
  title: string;
  data: SectionItem[];
}

export interface Choice {
  value: string | number;
  label: string;
}

export type ReadPinyin = (text: string) => string[];

const HISTORY_LENGTH = 5;

/** A record without a name has no letter and nothing to show, so it is left out. */
export function enrich(records: readonly NamedRecord[], readPinyin: ReadPinyin): EnrichedRecord[] {
  return records
    .filter(({ name }) => name)
    .map((record) => {
      const pinyinArr = readPinyin(record.name);
      return { ...record, pinyinArr, pinyinArrStr: pinyinArr.join('') };
    });
}

const firstCharacter = (text: string) => [...text][0] ?? '';

export function transferToSectionsData(records: readonly EnrichedRecord[]): LetterSection[] {
  const byLetter = new Map<string, SectionItem[]>();
  for (const { id, name, pinyinArrStr } of records) {
    const letter = firstCharacter(pinyinArrStr).toUpperCase();
    const items = byLetter.get(letter) ?? [];
    items.push({ firstName: firstCharacter(name), name, id });
    byLetter.set(letter, items);
  }
  return [...byLetter].map(([title, data]) => ({ title, data })).sort((a, b) => (a.title < b.title ? -1 : 1));
}

export function search(records: readonly EnrichedRecord[], text: string): LetterSection[] {
  if (!text.trim()) return transferToSectionsData(records);
  const query = text.toLowerCase();
  return transferToSectionsData(
    records.filter((record) => [record.name, record.pinyinArrStr].some((known) => known.toLowerCase().includes(query))),
  );
}

/** The history is never reordered: a known choice keeps its place, and a full history gives up its last. */
export function remember(history: readonly Choice[], choice: Choice): Choice[] {
  if (history.some(({ value }) => value === choice.value)) {
    return history.map((entry) => (entry.value === choice.value ? choice : entry));
  }
  return [...history.slice(0, HISTORY_LENGTH - 1), choice];
}
