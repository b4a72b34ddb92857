/*
 * Holds a loose collection of icons as SVG strings built once on import. Chevrons come from the
 * shared arrow builders, some icons recolour Lucide glyphs, and the rest are hand-written shapes.
 * Where one shape lies on another, the ground is passed first so that it does not cover the sign.
 */
import clipboardCheckGlyph from 'lucide-static/dist/esm/icons/clipboard-check.mjs';
import fuelGlyph from 'lucide-static/dist/esm/icons/fuel.mjs';
import navigationGlyph from 'lucide-static/dist/esm/icons/navigation.mjs';
import triangleExclamationPointGlyph from 'lucide-static/dist/esm/icons/triangle-exclamation-point.mjs';
import { backChevron, rowChevron } from '../arrows';
import { canvas, circle, element, icon, largeIcon, NAVY, outline, path, rect, solid, svg, WHITE } from '../draw';

export const grayBack = backChevron('#979797');
export const whiteArrowSvg = rowChevron(WHITE);
export const inputWhiteSvg = canvas(19, 20, outline(WHITE, path('M1 18.5h17') + rect(12, 8, 6, 6, 1), 1.6));

/**
 * The half circle ends at 22, 16.5; stepping back 10 lands on the hub, where the needle starts
 * towards 16, 11.5. Both options hold the same number, which keeps the drawing as large as its
 * grid.
 */
export const mile = largeIcon(outline('#888888', path('M2 16.5a10 10 0 0 1 20 0m-10 0 4-5') + circle(12, 16.5, 1)), {
  across: 1441,
  glyphSize: 1441,
});
/**
 * Stroke and fill have the same colour, so the arrow appears solid.
 */
export const naviIcon = largeIcon(outline('#CCCCCC', navigationGlyph, 2, '#CCCCCC'), { size: 16 });
export const oilIcon = largeIcon(outline('#CCCCCC', fuelGlyph));
export const errorIcon = largeIcon(outline(NAVY, triangleExclamationPointGlyph));

export const photoSvg = canvas(
  36,
  36,
  solid(WHITE, circle(18, 18, 18)),
  solid('#B1B1C0', circle(18, 13, 5.5), path('M8 28c0-5 4.5-8 10-8s10 3 10 8z')),
);
export const landmark = canvas(24, 24, outline('#979797', path('M5 22V3h15l-3.5 5 3.5 5H5'), 1.5, '#D8D8D8'));
/**
 * The filled face must come before the hands, or its fill would hide them.
 */
export const clock = canvas(
  24,
  24,
  outline('#979797', circle(12, 12, 10), 1.5, '#D8D8D8'),
  outline('#979797', path('M12 6v6l4 2'), 1.5),
);
/**
 * At y 0.5 a stroke one unit wide covers exactly the canvas height; at 0 half of it would be cut
 * off. The pattern is 3 on and 3 off, and 333 = 55 × 6 + 3, so the line begins and ends with a
 * full dash.
 */
export const dashLineSvg = canvas(
  333,
  1,
  element('path', { d: 'M0 .5h333', stroke: '#4156CE', 'stroke-dasharray': 3 }),
);
export const drawerClose = canvas(
  22,
  22,
  solid('#EEEEEF', circle(11, 11, 11)),
  outline('#CFCFCF', path('m7 7 8 8m0-8-8 8')),
);
/**
 * One closed outline whose arms are 2 thick: 6 + 2 + 6 fills the 14 units both ways.
 */
export const add = canvas(14, 14, path('M6 0h2v6h6v2H8v6H6V8H0V6h6z'));
export const cancel = canvas(15, 15, outline('#979797', path('m1 1 13 13m0-13L1 14'), 1.5));
export const task = icon(21, 24, outline(NAVY, clipboardCheckGlyph), 25);
export const user = canvas(14, 18, outline(NAVY, circle(7, 6, 5) + path('M1 16.5h12')));
export const approve = largeIcon(
  outline(
    '#BFBFBF',
    path('M9 22H5a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2v4M7 7h8m-8 4h4m6 5v3m-4 0h8v3h-8z') +
      circle(17, 13.5, 2.2),
    1.8,
  ),
);

/**
 * The control points lie outside the 24-unit grid, yet the eye stays inside it, because such a
 * curve goes just halfway to its control point: (12 - 2.5) / 2 = 4.75 at the top and 19.25 at the
 * bottom.
 */
export const kyanjing = largeIcon(
  outline('#707070', path('M1 12Q12-2.5 23 12 12 26.5 1 12z'), 1.5) + solid('#707070', circle(12, 12, 3.5)),
  { across: 1505, glyphSize: 1505 },
);
export const byanjing = largeIcon(
  outline('#707070', path('M2 8q10 12 20 0M5 11l-2.5 3M9.5 13.7l-1 3.5m6-3.5 1 3.5M19 11l2.5 3'), 1.5),
);
/**
 * The outer circle touches the grid's edge exactly: 11.5 plus half of the stroke of 1 is 12.
 */
export const search1 = largeIcon(
  outline('#8a8a8a', circle(12, 12, 11.5), 1) + outline('#8a8a8a', circle(11, 11, 4) + path('m14 14 3 3'), 1.3),
);
export const search2 = largeIcon(outline('#bfbfbf', circle(10.5, 10.5, 8) + path('m16.5 16.5 5 5')));

/**
 * Bars of 81 repeat every 128, leaving gaps of 47. They start at 90 and the last ends at 858 + 81
 * = 939, so the column sits nearly centred in 1024.
 */
const dashes = Array.from({ length: 7 }, (_, index) => rect(478, 90 + index * 128, 68, 81));
export const vline = svg({ width: 200, height: 200, viewBox: '0 0 1024 1024' }, solid('#3E9CA8', ...dashes));
