import bellGlyph from 'lucide-static/dist/esm/icons/bell.mjs';
import clockGlyph from 'lucide-static/dist/esm/icons/clock.mjs';
import sendGlyph from 'lucide-static/dist/esm/icons/send.mjs';
import triangleExclamationPointGlyph from 'lucide-static/dist/esm/icons/triangle-exclamation-point.mjs';
import { outline, svg, WHITE } from './draw';

// These declare no size: they are drawn only into a box that the caller gives.
const unsized = (glyph: string, viewBox = '0 0 24 24') => svg({ viewBox }, glyph);

export const urgeBellIconSvg = unsized(outline('#F18700', bellGlyph));
export const paperPlaneIconSvg = unsized(outline(WHITE, sendGlyph), '-4 -4 32 32');
export const clockIconSvg = unsized(outline('#999999', clockGlyph));
export const warningIconSvg = unsized(outline('#F18700', triangleExclamationPointGlyph));
