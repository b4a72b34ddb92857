/*
 * Draws the video controls as SVG strings that are built once on import, and offers one function
 * that builds its string on each call because size and colour come from the caller. The round
 * buttons combine hand-written shapes; the others recolour Lucide glyphs.
 */
import maximizeGlyph from 'lucide-static/dist/esm/icons/maximize.mjs';
import minimizeGlyph from 'lucide-static/dist/esm/icons/minimize.mjs';
import rotateCcwGlyph from 'lucide-static/dist/esm/icons/rotate-ccw.mjs';
import rotateCwGlyph from 'lucide-static/dist/esm/icons/rotate-cw.mjs';
import skipBackGlyph from 'lucide-static/dist/esm/icons/skip-back.mjs';
import skipForwardGlyph from 'lucide-static/dist/esm/icons/skip-forward.mjs';
import { circle, disc, icon, lettering, outline, path, place, solid, svg, WHITE } from './draw';

/**
 * The size on screen is in points, while the drawing counts in viewBox units, which default to the
 * same numbers. The glyph is centred and sized by the viewBox height. With 60 points and [25, 25],
 * one unit shows as 60 / 25 = 2.4 points.
 */
const inPoints = (width: number, height: number, glyph: string, [across, down] = [width, height]) =>
  svg(
    { width: `${width}pt`, height: `${height}pt`, viewBox: `0 0 ${across} ${down}` },
    place(across / 2, down / 2, down, glyph),
  );

/**
 * Path data rather than an element, so that it can share one path with a disc. As a second shape
 * in the disc's own colour it could not be seen.
 */
const PLAY = 'M9.5 7.5v9L17 12z';
const fifteen = solid(WHITE, lettering('15', 12, 15.2, 9));

export const FullscreenOpen = icon(24, 24, outline(WHITE, maximizeGlyph));
export const FullscreenClose = icon(24, 24, outline(WHITE, minimizeGlyph));
export const VideoPlay = inPoints(60, 60, solid(WHITE, path(disc(12, 12, 12) + PLAY)), [25, 25]);
export const VideoPause = inPoints(60, 60, outline(WHITE, circle(12, 12, 11) + path('M9.5 8v8m5-8v8')), [25, 25]);
export const VideoSkipBack = inPoints(26, 25, outline(WHITE, rotateCcwGlyph, 1.6) + fifteen);
export const VideoSkipForward = inPoints(25, 25, outline(WHITE, rotateCwGlyph, 1.6) + fifteen);
export const VideoPrevious = inPoints(22, 24, outline(WHITE, skipBackGlyph));
export const VideoNext = inPoints(22, 24, outline(WHITE, skipForwardGlyph));

/** The one icon whose colour the caller chooses. */
export const videoUploadSvg = ({ size = 48, color = '#A9A9A9' }: { size?: number; color?: string } = {}) =>
  svg(
    { width: size, height: size, viewBox: '0 0 1024 1024' },
    place(512, 512, 1024, solid(color, path(disc(12, 12, 11) + disc(12, 12, 9.5) + PLAY))),
  );
