/*
 * Builds small icons as SVG text when the module loads, mostly by stroking a Lucide glyph in a
 * fixed colour and centring it on a canvas. Where the size given to `icon` exceeds a side of the
 * canvas, the margin of the glyph's square is cropped.
 */
import calendarDaysGlyph from 'lucide-static/dist/esm/icons/calendar-days.mjs';
import carFrontGlyph from 'lucide-static/dist/esm/icons/car-front.mjs';
import deleteGlyph from 'lucide-static/dist/esm/icons/delete.mjs';
import mapPinGlyph from 'lucide-static/dist/esm/icons/map-pin.mjs';
import qrCodeGlyph from 'lucide-static/dist/esm/icons/qr-code.mjs';
import scanLineGlyph from 'lucide-static/dist/esm/icons/scan-line.mjs';
import scanTextGlyph from 'lucide-static/dist/esm/icons/scan-text.mjs';
import trashGlyph from 'lucide-static/dist/esm/icons/trash.mjs';
import { canvas, disc, icon, largeIcon, outline, path, solid, WHITE } from './draw';

const SUFFIX_GREY = '#C7C7CC';

/** Marks a required field. */
export const star = canvas(8, 8, outline('#F40000', path('M4 .7v6.6M1.1 2.35l5.8 3.3m0-3.3-5.8 3.3'), 1.2));

export const address = icon(20, 27, outline(SUFFIX_GREY, mapPinGlyph, 1.8), 26);
export const addressIcon = address;

const PIN = 'M12 23c-2-1.7-9-7.2-9-13a9 9 0 0 1 18 0c0 5.8-7 11.3-9 13z';
/**
 * The disc inside the pin is a sub-path, which the even-odd fill of `solid` leaves open as a hole.
 */
export const addressClockIn = icon(28, 32, solid('#1B1F26', path(PIN + disc(12, 10, 3.5))), 34);

export const time = icon(25, 24, outline(SUFFIX_GREY, calendarDaysGlyph), 25);
export const scan = icon(24, 24, outline(SUFFIX_GREY, scanLineGlyph), 28);
export const scanBlack = icon(24, 24, outline('#333333', scanLineGlyph), 28);
export const qrCodeMark = icon(24, 24, outline(WHITE, qrCodeGlyph));
export const ocrMark = icon(24, 24, outline(WHITE, scanTextGlyph));
export const car = largeIcon(outline('#BFBFBF', carFrontGlyph));
export const deleteAll = largeIcon(outline('#BFBFBF', trashGlyph));
/**
 * The square of 25 starts at y 9 - 12.5 = -3.5, so 3.5 units are cropped at the top and at the
 * bottom.
 */
export const keyboardDel = icon(24, 18, outline('#000000', deleteGlyph, 1.5), 25);
