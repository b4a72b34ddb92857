/*
 * Draws three tab bar icons, each in blue for the selected tab and in grey for an idle one. Both
 * states of an icon reuse shape constants, so an edit to a constant reaches both.
 */
import { canvas, circle, disc, icon, outline, path, rect, solid } from './draw';

const SELECTED = '#0000FF';
const IDLE = '#979797';

const tab = (color: string, shapes: string, fill?: string) => outline(color, shapes, 1.5, fill);

const backSquare = path('M6 3.5V3a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-.5');
const frontSquare = rect(1, 6, 13, 13, 2);
/**
 * The squares need separate calls here because the front one alone is filled; the grey state has
 * no fill and joins them.
 */
export const taskBlue = canvas(20, 20, tab(SELECTED, backSquare), tab(SELECTED, frontSquare, SELECTED));
export const taskGray = canvas(20, 20, tab(IDLE, backSquare + frontSquare));

/**
 * Four tiles at 1 and 12, each 7 wide: a gap of 4 between them and a margin of 1 outside.
 */
const squares = [1, 12].flatMap((x) => [1, 12].map((y) => rect(x, y, 7, 7, 1.5))).join('');
export const workbenchBlue = canvas(20, 20, tab(SELECTED, squares, SELECTED));
export const workbenchGray = canvas(20, 20, tab(IDLE, squares));

const rim = circle(12, 12, 11);
const spokes = path('M12 1v7m0 8v7M1 12h7m8 0h7M4.2 4.2l5 5m5.6 5.6 5 5m0-15.6-5 5m-5.6 5.6-5 5');
export const mineBlue = icon(
  20,
  20,
  solid(SELECTED, path(disc(12, 12, 12) + disc(12, 12, 8.5)), circle(12, 12, 5)) + outline(SELECTED, spokes, 2),
);
export const mineGary = icon(21, 21, outline(IDLE, rim + circle(12, 12, 4) + spokes, 1.6));
