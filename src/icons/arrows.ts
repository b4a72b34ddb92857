/*
 * Builds arrows and chevrons as SVG text when the module loads. The small ones are drawn in the
 * units of their own canvas, the large ones on the 24-unit grid that `largeIcon` scales up.
 */
import arrowRightGlyph from 'lucide-static/dist/esm/icons/arrow-right.mjs';
import { canvas, faded, largeIcon, outline, path, svg, WHITE } from './draw';

/**
 * The stroke is 2 wide, so the path runs from y 1 to y 17 to fill the height of 18 uncut.
 */
export const backChevron = (color: string) => canvas(11, 18, outline(color, path('M9.5 1 1.5 9l8 8')));
export const blackBack = backChevron('#000000');
export const whiteBack = backChevron(WHITE);

export const rowChevron = (color: string) => canvas(8, 12, outline(color, path('m1.5 1 5 5-5 5'), 1.5));
export const arrowSvg = rowChevron('#000000');
export const grayArrowSvg = rowChevron('#D4D1D3');

export const push = canvas(8, 13, outline('#C7C7CC', path('m1.25 1 5.5 5.5-5.5 5.5'), 1.5));
export const down = canvas(13, 8, outline('#C7C7CC', path('m1 1.25 5.5 5.5 5.5-5.5'), 1.5));
export const rightIcon = largeIcon(outline('#E6E6E6', arrowRightGlyph, 2.5));

/** Points down, beside a section that is open. */
export const foldTop = largeIcon(outline('#BFBFBF', path('m3 7.5 9 9 9-9'), 2.5));
/** Points up, beside a section that is folded. */
export const foldBottom = largeIcon(outline('#BFBFBF', path('m3 16.5 9-9 9 9'), 2.5));

export const downArrowSvg = canvas(10, 49, faded(0.124, outline('#000000', path('M5 1v47m-4-5 4 5 4-5'), 1.5)));

/**
 * At width 164.5625 the view box fits exactly, at a scale of 64 / 1024 = 0.0625. At width 64 the
 * width sets the scale, and the shape is centred in the height.
 */
const drawerHandle = (width: number, d: string) =>
  svg({ width, height: 64, viewBox: '0 0 2633 1024' }, faded(0.4, outline('#C6CAD1', path(d), 340)));
export const drawerDownArrowSvg = drawerHandle(164.5625, 'M190 250 1316.5 774 2443 250');
export const drawerUpArrowSvg = drawerHandle(64, 'M190 774 1316.5 250 2443 774');
