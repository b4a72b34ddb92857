/*
 * Draws one flashlight glyph twice: thin and white for off, thicker and yellow for on.
 */
import flashlightGlyph from 'lucide-static/dist/esm/icons/flashlight.mjs';
import { icon, outline, WHITE } from './draw';

export const torchOff = icon(24, 24, outline(WHITE, flashlightGlyph, 1.5));
export const torchOn = icon(24, 24, outline('#FDC300', flashlightGlyph, 2));
