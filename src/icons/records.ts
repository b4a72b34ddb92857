/*
 * Builds a mixed set of record and report icons as SVG strings on import. Some recolour Lucide
 * glyphs, others are written by hand as paths, and one frames ready picture data. Where shapes
 * overlap, the later one is painted over the earlier.
 */
import copyGlyph from 'lucide-static/dist/esm/icons/copy.mjs';
import fuelGlyph from 'lucide-static/dist/esm/icons/fuel.mjs';
import newspaperGlyph from 'lucide-static/dist/esm/icons/newspaper.mjs';
import {
  canvas,
  circle,
  faded,
  icon,
  largeIcon,
  lettering,
  NAVY,
  outline,
  path,
  picture,
  rect,
  solid,
  svg,
  WHITE,
} from './draw';
import { CHECK_PICTURE } from './pictures';

export const reportSvg = canvas(
  18,
  21,
  faded(
    0.5,
    solid('#979797', path('M3 17v-5a6 6 0 0 1 12 0v5z')),
    outline('#979797', path('M1 19.5h16M9 1v2.5M2 3.5l1.7 1.8M16 3.5l-1.7 1.8'), 1.8),
    solid(WHITE, circle(6.8, 11, 1.3)),
  ),
);
/**
 * The same string under a second name, so a change to reportSvg reaches both.
 */
export const garyReportSvg = reportSvg;

/**
 * Painted back to front: the navy card, its white sign, then a hexagon whose navy fill hides the
 * card's corner behind it. The hexagon reaches 31.1 across and 25.3 down, which is why the canvas
 * is larger than the 29 by 22 card.
 */
export const cost = canvas(
  32,
  26,
  solid(NAVY, rect(0, 0, 29, 22, 3)),
  outline(WHITE, path('m7 5 4 5 4-5m-4 5v7.5M7.5 10.5h7m-7 3.5h7'), 1.6),
  outline(WHITE, path('m25.5 12.5 5.6 3.2v6.4l-5.6 3.2-5.6-3.2v-6.4z'), 1.3, NAVY),
  solid(WHITE, circle(25.5, 18.9, 2)),
);

export const oilBlueIcon = largeIcon(outline(NAVY, fuelGlyph));
/**
 * The viewBox matches the glyph's own 24-unit grid, so the glyph needs no placing and is simply
 * enlarged by 30 / 24 = 1.25.
 */
export const serviceAreaSvg = svg({ width: 30, height: 30, viewBox: '0 0 24 24' }, outline('#00B22A', fuelGlyph));
export const copySvg = largeIcon(outline('#888888', copyGlyph));
/**
 * A radius of 3 in a box of 8 leaves one unit all round for the outer half of the stroke.
 */
export const circleSvg = canvas(8, 8, outline(NAVY, circle(4, 4, 3)));

/**
 * The label is centred at 13.5 instead of 12 to clear the tag's pointed left end, which takes the
 * first 4.5 units.
 */
export const recommend = largeIcon(
  solid('#1296DB', path('M4.5 6H22a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H4.5L0 12z')) +
    solid(WHITE, lettering('推荐', 13.5, 15, 8)),
);

/** Heads a to-do reminder. */
export const checkSvg = picture(20, 19, CHECK_PICTURE, { width: 20, height: 18.4946237 });

export const fileIcon = largeIcon(
  outline('#cdcdcd', rect(4, 4, 16, 18, 2) + path('M9 2v4m6-4v4M8 10h8m-8 4h8m-8 4h5')),
);

/**
 * The segments of lineIcon stop at the rings instead of their centres: the first starts at 4.4,
 * 17.2, about 2 units from the stop at 3.5, 19. Moving a stop means moving the segment ends too.
 */
const stops = circle(3.5, 19, 2) + circle(8.5, 8.5, 2) + circle(15.5, 15.5, 2) + circle(20.5, 5, 2);
export const lineIcon = largeIcon(outline('#bfbfbf', stops + path('m4.4 17.2 3.2-6.9M10 10l4 4m2.4-.3 3.2-6.9'), 1.8));

export const circular = svg(
  { width: 200, height: 200, viewBox: '0 0 1024 1024' },
  solid('#3E9CA8', circle(480, 480, 160)),
);

export const newsIcon = icon(19.31, 20, outline('#3554CE', newspaperGlyph));
