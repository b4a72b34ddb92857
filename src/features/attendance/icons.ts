/*
 * Draws the attendance icons from Lucide glyphs once, when the module loads, as 24 by 24 drawings.
 * Two helpers fix the colour, so the resting and the active icon of one glyph differ in nothing
 * else.
 */
import bandageGlyph from 'lucide-static/dist/esm/icons/bandage.mjs';
import briefcaseGlyph from 'lucide-static/dist/esm/icons/briefcase.mjs';
import calendarCheckGlyph from 'lucide-static/dist/esm/icons/calendar-check.mjs';
import calendarHeartGlyph from 'lucide-static/dist/esm/icons/calendar-heart.mjs';
import circleMinusGlyph from 'lucide-static/dist/esm/icons/circle-minus.mjs';
import circlePlusGlyph from 'lucide-static/dist/esm/icons/circle-plus.mjs';
import truckGlyph from 'lucide-static/dist/esm/icons/truck.mjs';
import { color } from '@/components/theme';
import { icon, outline, WHITE } from '@/icons/draw';

const idle = (glyph: string) => icon(24, 24, outline(WHITE, glyph));
const active = (glyph: string) => icon(24, 24, outline(color.background.templatePlaceholderBg, glyph));

export const attendanceActiveIcon = active(calendarCheckGlyph);
export const holidayIcon = idle(calendarHeartGlyph);
export const holidayActiveIcon = active(calendarHeartGlyph);
export const businessTripIcon = idle(briefcaseGlyph);
export const businessTripActiveIcon = active(briefcaseGlyph);
export const moveHangIcon = idle(truckGlyph);
export const moveHangActiveIcon = active(truckGlyph);
export const industrialInjuryIcon = idle(bandageGlyph);
export const industrialInjuryActiveIcon = active(bandageGlyph);

export const addRowIcon = active(circlePlusGlyph);
/**
 * Bypasses both helpers because it needs a third colour, that of tip text, next to the active
 * colour of the add icon.
 */
export const removeRowIcon = icon(24, 24, outline(color.font.textTips, circleMinusGlyph));
