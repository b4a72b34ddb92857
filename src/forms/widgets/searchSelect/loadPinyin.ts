import type { ReadPinyin } from './sections';

/** The dictionary is large, so it loads with the first field that needs it. */
export async function loadPinyin(): Promise<ReadPinyin> {
  const { pinyin } = await import('pinyin-pro');
  // Keyboards type ü as v.
  return (text) => pinyin(text, { toneType: 'none', type: 'array', v: true });
}
