/** What the recognition screen leaves for its caller: a number that was read, or that the user gave up. */
export interface RecognitionEntry {
  carImgId?: string;
  carChangeAfter?: string;
  takeImgAddress?: string;
  carOcrColor?: string;
  isManyFailures?: boolean;
}

/** One entry, or one under each `saveKey` that the callers named. */
export type RecognitionResult = RecognitionEntry | Partial<Record<string, RecognitionEntry>>;

/** The entry under `saveKey`; without a key, the whole result. */
export function recognitionEntry(result: RecognitionResult, saveKey?: string): RecognitionEntry | undefined {
  return saveKey ? Reflect.get(result, saveKey) : result;
}
