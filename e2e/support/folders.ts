/**
 * Relative cache folders; `test.ts` serves the first as web root.
 */
export const TEST_BUILD = '.cache/web-test';
export const SHOTS = '.cache/shots';
