/** How the four screens that fill in a hand-over differ. */
export interface EditorVariant {
  isPickUp: boolean;
  /** Opened from the records: it keeps the stored place, and its timer waits for a content. */
  isDetail: boolean;
  autosaveMs: number;
  showsTransferor: boolean;
  oneDigitCounts: boolean;
  /** Searches even while the recent vehicles are offered, and shows a running search. */
  searchesEagerly: boolean;
  alertsWhenInvalid: boolean;
}

export const transferorTab = (autosaveMs: number): EditorVariant => ({
  isPickUp: false,
  isDetail: false,
  autosaveMs,
  showsTransferor: false,
  oneDigitCounts: true,
  searchesEagerly: false,
  alertsWhenInvalid: true,
});

export const TRANSFEROR_DETAIL: EditorVariant = {
  ...transferorTab(20_000),
  isDetail: true,
  showsTransferor: true,
  oneDigitCounts: false,
  searchesEagerly: true,
};

export const PICK_UP: EditorVariant = { ...transferorTab(15_000), isPickUp: true };

export const PICK_UP_DETAIL: EditorVariant = { ...PICK_UP, isDetail: true, alertsWhenInvalid: false };
