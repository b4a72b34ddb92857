import { useEffect, useMemo, useState } from 'react';
import { enrich, type NamedRecord, type ReadPinyin } from './sections';

/** The dictionary is large, so it loads with the first page that needs it. */
async function loadPinyin(): Promise<ReadPinyin> {
  try {
    const { pinyin } = await import('pinyin-pro');
    // Keyboards type ü as v.
    return (text) => pinyin(text, { toneType: 'none', type: 'array', v: true });
  } catch (error) {
    console.warn('[pinyin] not loaded; only names can be searched', error);
    return (text) => [...text];
  }
}

/** The records with their pinyin; undefined until the dictionary has loaded. */
export function useEnrichedRecords(records: readonly NamedRecord[]) {
  const [readPinyin, setReadPinyin] = useState<ReadPinyin>();
  useEffect(() => {
    void loadPinyin().then((read) => setReadPinyin(() => read));
  }, []);
  return useMemo(() => readPinyin && enrich(records, readPinyin), [records, readPinyin]);
}
