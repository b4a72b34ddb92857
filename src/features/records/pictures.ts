/*
 * Draws the fraud report banner, 390 by 200, and logo, 200 by 100, as layers listed from back to
 * front.
 */
import scaleGlyph from 'lucide-static/dist/esm/icons/scale.mjs';
import shieldCheckGlyph from 'lucide-static/dist/esm/icons/shield-check.mjs';
import { canvas, circle, faded, gradient, lettering, outline, path, place, rect, solid, WHITE } from '@/icons/draw';

const RED = '#E50113';

/**
 * The gradient's name must match the one in the url(#...) fill, or the background rectangle loses
 * its colours.
 */
export const fraudReportBanner = canvas(
  390,
  200,
  gradient('fraudReportBanner', 'right', [0, '#B3000F'], [1, '#F0483E']),
  solid('url(#fraudReportBanner)', rect(0, 0, 390, 200)),
  faded(0.12, solid(WHITE, circle(305, 100, 66), circle(30, 200, 60))),
  place(305, 100, 88, outline(WHITE, shieldCheckGlyph, 1.4)),
  solid(WHITE, lettering('廉洁诚信', 126, 96, 38), lettering('反对舞弊 人人有责', 126, 132, 18)),
);

/**
 * The path's right strokes mirror the left ones about x = 100: 14 to 46 becomes 154 to 186.
 */
export const fraudReportLogo = canvas(
  200,
  100,
  faded(0.1, solid(RED, circle(100, 50, 44))),
  place(100, 50, 52, outline(RED, scaleGlyph, 1.6)),
  faded(0.4, outline(RED, path('M14 50h32M26 40h20M26 60h20M154 50h32M154 40h20M154 60h20'))),
);
