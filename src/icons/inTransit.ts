/*
 * Turns Lucide glyphs into coloured SVG strings once, when the module loads. A green clock and a
 * red alarm clock stand alone as a pair, while the more menu picks its icons from an object by
 * key.
 */
import lateGlyph from 'lucide-static/dist/esm/icons/alarm-clock.mjs';
import cameraGlyph from 'lucide-static/dist/esm/icons/camera.mjs';
import checkGlyph from 'lucide-static/dist/esm/icons/clipboard-check.mjs';
import clockGlyph from 'lucide-static/dist/esm/icons/clock.mjs';
import receiptGlyph from 'lucide-static/dist/esm/icons/receipt-japanese-yen.mjs';
import warningGlyph from 'lucide-static/dist/esm/icons/triangle-exclamation-point.mjs';
import { icon, outline } from './draw';

/**
 * This icon and the next share the 36 by 36 box and the glyph size 28, so one can replace the
 * other without moving the layout.
 */
export const ic_normal = icon(36, 36, outline('#00B22A', clockGlyph), 28);
export const ic_warn = icon(36, 36, outline('#F53F3F', lateGlyph), 28);

/** By the `iconName` of the more menu's entries. */
export const shortcutIcons = {
  ic_event_reporting: icon(30, 30, outline('#F59A23', warningGlyph)),
  ic_expense_reporting: icon(30, 30, outline('#4156CE', receiptGlyph)),
  ic_check_ontheway: icon(30, 30, outline('#0FA3B1', checkGlyph)),
  ic_jam_evidence: icon(30, 30, outline('#F53F3F', cameraGlyph)),
};
