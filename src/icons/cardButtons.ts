/*
 * Builds the icons as SVG text when the module loads, drawing white strokes from Lucide glyphs and
 * hand-made paths, apart from one embedded PNG.
 */
import calendarCheckGlyph from 'lucide-static/dist/esm/icons/calendar-check.mjs';
import downloadGlyph from 'lucide-static/dist/esm/icons/download.mjs';
import dropletGlyph from 'lucide-static/dist/esm/icons/droplet.mjs';
import receiptJapaneseYenGlyph from 'lucide-static/dist/esm/icons/receipt-japanese-yen.mjs';
import uploadGlyph from 'lucide-static/dist/esm/icons/upload.mjs';
import { circle, icon, largeIcon, outline, path, picture, rect, WHITE } from './draw';
import { LOAD_PICTURE } from './pictures';

const white = (shapes: string) => outline(WHITE, shapes);

/**
 * Holds bare shapes without a document, so that `icon` can place them on a canvas.
 */
export const dropWithPlus = white(dropletGlyph) + outline(WHITE, path('M12 12v6m-3-3h6'), 1.8);
const canister = path('M8 5V2h5v3M6 5h10l5 5v10a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V8z');

export const attendanceWhiteSvg = icon(18, 18, white(calendarCheckGlyph), 19);
/**
 * Size 25 is larger than the canvas: the glyph's square starts at x 9 - 12.5 = -3.5, and its outer
 * margin falls outside.
 */
export const oilWhiteSvg = icon(18, 23, dropWithPlus, 25);
export const costWhiteSvg = icon(18, 20, white(receiptJapaneseYenGlyph), 21);
/**
 * The last stroke is .01 long; its round caps turn it into a dot.
 */
export const reportWhiteSvg = icon(18, 18, white(rect(2, 2, 20, 20, 3) + path('M12 7v6m0 4v.01')));
export const ureaWhiteSvg = icon(
  18,
  18,
  white(canister) + outline(WHITE, circle(12, 14, 4.8) + path('M12 11.8v4.4M9.8 14h4.4'), 1.4),
);
export const loadCarSvg = picture(38, 40, LOAD_PICTURE);
export const sendCarIconSvg = largeIcon(white(uploadGlyph));
export const getCarIconSvg = largeIcon(white(downloadGlyph));
