import type { DateHints } from '../types';

const HINT = 'addDateHint';

export const hintAt = (hints: DateHints, position: number) => hints[`${HINT}${position}`];

/** Drops the hint of a removed row, and moves those below it up with their rows. */
export function withoutRow(hints: DateHints, removed: number): DateHints {
  const kept: DateHints = {};
  for (const [key, hint] of Object.entries(hints)) {
    const position = Number(key.slice(HINT.length));
    if (position !== removed) kept[`${HINT}${position > removed ? position - 1 : position}`] = hint;
  }
  return kept;
}
