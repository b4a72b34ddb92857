/*
 * Draws mostly round navy badges with white signs, as SVG strings built once on import. A sign
 * comes from Lucide, from lettering or from a hand-written path; it is laid over a navy circle,
 * and the pair goes onto a canvas. The QR icon differs: it joins a disc and the code's squares
 * into a single path.
 */
import calendarDaysGlyph from 'lucide-static/dist/esm/icons/calendar-days.mjs';
import fuelGlyph from 'lucide-static/dist/esm/icons/fuel.mjs';
import linkGlyph from 'lucide-static/dist/esm/icons/link.mjs';
import linkBrokenGlyph from 'lucide-static/dist/esm/icons/link-broken.mjs';
import { dropWithPlus } from '../cardButtons';
import {
  canvas,
  circle,
  disc,
  element,
  largeIcon,
  lettering,
  NAVY,
  outline,
  path,
  place,
  rect,
  solid,
  WHITE,
} from '../draw';

/**
 * The radius is fixed at 13, so size scales the glyph alone, and the canvas needs 13 units on each
 * side of the centre. The circle comes first, or it would cover the glyph.
 */
const navyDisc = (cx: number, cy: number, glyph: string, size = 16) =>
  solid(NAVY, circle(cx, cy, 13)) + place(cx, cy, size, glyph);
/**
 * A size left out travels on as undefined, which makes navyDisc use its default of 16.
 */
const badge = (glyph: string, size?: number) => canvas(26, 26, navyDisc(13, 13, glyph, size));
const white = (shapes: string, width?: number) => outline(WHITE, shapes, width);

export const bindIcon = badge(white(linkGlyph));
export const unBindIcon = badge(white(linkBrokenGlyph));
export const pemoIcon = badge(dropWithPlus, 18);
export const attendanceIcon = badge(white(calendarDaysGlyph));
/**
 * The character has the disc's navy, so it looks cut out of the white ticket.
 */
export const makeUpIcon = badge(
  solid(WHITE, path('M1 4h22v5.5a2.5 2.5 0 0 0 0 5V20H1v-5.5a2.5 2.5 0 0 0 0-5z')) +
    solid(NAVY, lettering('补', 12, 16.5, 12)),
  18,
);

export const GasIcon = badge(white(fuelGlyph));
export const EtcIcon = badge(white(path('M6 8H1.5v8H6m-4.5-4h4M9 8h6m-3 0v8m10.5-7.3a3.3 4 0 1 0 0 6.6'), 1.8), 19);
export const StopIcon = badge(white(path('M7.5 21V3H13a5.5 5.5 0 0 1 0 11H7.5'), 3));
export const UreaIcon = badge(
  white(path('M4 9l5-6h9a2 2 0 0 1 2 2v15a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2zM2.5 5.5l3-3.5M11 7.5h5M9 12l6 6m0-6-6 6')),
);
export const FineIcon = badge(
  white(path('M4 2q2.7 4 5.3 0 2.7 4 5.4 0Q17.3 6 20 2v20q-2.7-4-5.3 0-2.7-4-5.4 0Q6.7 18 4 22zM8 10h8m-8 4h5')),
);
export const AnnualIcon = badge(white(circle(12, 12, 9), 1.2) + solid(WHITE, lettering('检', 12, 16, 11)), 24);

/**
 * Each path has a piece on both sides of the centre, from 6.5 to 9.5 and from 14.5 to 17.5, so
 * three turns about 12, 12 give six spokes.
 */
const spokes = [0, 60, 120].map((angle) =>
  element('path', { d: 'M12 6.5v3m0 5v3', 'stroke-linecap': 'square', transform: `rotate(${angle} 12 12)` }),
);
export const TireIcon = badge(
  white(circle(12, 12, 9)) + white(circle(12, 12, 6) + circle(12, 12, 2) + spokes.join(''), 1),
  24,
);
export const MaintainIcon = badge(
  white(path('M5 10h7l2 2 8-3-7 9H5zM5 11 1 9.5v4L5 15m3.5-5V7M6 7h5m11 7v1.5'), 1.8),
  18,
);
/**
 * The disc spans 2 to 28 across and 1 to 27 down, so this canvas keeps a margin that the 26-unit
 * badges do not have.
 */
export const RepairIcon = canvas(
  30,
  29,
  navyDisc(
    15,
    14,
    white(path('M8.5 8.5 21 21M2.2 5.5a4 4 0 1 0 3.3-3.3M21 3l-7 7m7-7-3.5 1L20 6.5z')) + white(path('m9 15-5 5'), 4),
  ),
);

/**
 * Returns bare path data, starting at the top left corner, so that many squares can be joined into
 * one path.
 */
const square = (x: number, y: number, side: number) => `M${x} ${y}h${side}v${side}h${-side}z`;
/**
 * The inner square is inset by 1 on each side: 1 + 2.5 + 1 = 4.5.
 */
const finder = (x: number, y: number) => square(x, y, 4.5) + square(x + 1, y + 1, 2.5);
/**
 * The squares stay between 7 and 17, centred on 12. Their outermost corners lie about 7.1 from the
 * centre, well inside the disc of radius 9.6 that EwmIcons puts around them.
 */
const qrCode =
  finder(7, 7) +
  finder(12.5, 7) +
  finder(7, 12.5) +
  square(12.5, 12.5, 2) +
  square(15, 15, 2) +
  square(15.5, 12.5, 1.5) +
  square(12.5, 15.5, 1.5);
/**
 * Disc and code share one path; as separate navy shapes the code would vanish into the disc.
 */
export const EwmIcons = largeIcon(solid(NAVY, path(disc(12, 12, 9.6) + qrCode)), { size: 300 });

/**
 * The white square fills the corners that the circle leaves open; badge adds no such ground.
 */
const logoBadge = (mark: string) => canvas(26, 26, solid(WHITE, rect(0, 0, 26, 26)), navyDisc(13, 13, mark, 24));
export const VQIcons = logoBadge(solid(WHITE, path('M4 7h4l5 11H9z')) + solid('#E50113', path('M16 7h4l-6 11-2-4.2z')));
export const QLIcons = logoBadge(
  solid('#FDC300', path('M5 5h10l-4 4H9v2l-4 4z')) + solid('#F18700', path('M19 19H9l4-4h2v-2l4-4z')),
);
