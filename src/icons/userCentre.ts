/*
 * Draws a background band and five tiles for a user page, as SVG strings built once on import. A
 * tile joins its parts in the order given, so coloured grounds come before the white signs on
 * them. Where a tile uses a gradient, one part defines it and the others name its id in url(#id).
 */
import pencilGlyph from 'lucide-static/dist/esm/icons/pencil.mjs';
import shieldGlyph from 'lucide-static/dist/esm/icons/shield.mjs';
import { canvas, circle, gradient, icon, outline, path, place, rect, solid, WHITE } from './draw';

/**
 * The last stop has opacity 0, so the band fades into whatever lies beneath it.
 */
export const userBgSvg = canvas(
  750,
  230,
  gradient('userBand', 'down', [0, '#CEE7FF'], [1, '#F5F6F7', 0]),
  solid('url(#userBand)', rect(0, 0, 750, 230)),
);

const tile = (...glyph: string[]) => icon(61, 60, glyph.join(''));
const blend = (id: string, from: string, to: string) => gradient(id, 'down', [0, from], [1, to]);

export const userRefreshPremissionSvg = tile(
  blend('userShield', '#00E1FF', '#0095FF'),
  outline('url(#userShield)', shieldGlyph, 2, 'url(#userShield)'),
  outline(WHITE, path('m8.5 12 2.5 2.5 4.5-5'), 1.8),
);

/**
 * The body is painted after the shackle and starts at y 9, covering the shackle's ends at y 10.
 */
export const userEditPasswordSvg = tile(
  blend('userLock', '#FFC60C', '#FF8A0C'),
  outline('#FF8A0C', path('M7.5 10V7a4.5 4.5 0 0 1 9 0v3'), 2.2),
  solid('url(#userLock)', rect(2.5, 9, 19, 14, 3)),
  place(12, 16, 9.5, outline(WHITE, pencilGlyph, 3)),
);

export const userShareAppSvg = tile(
  blend('userShare', '#FFA6A6', '#FF6464'),
  solid('url(#userShare)', rect(1.5, 1.5, 21, 21, 6)),
  solid(WHITE, path('M13 6.5 18.5 11.5 13 16.5v-3c-3 0-5.2 1-7 3.5.4-4.5 2.8-7.1 7-7.5z')),
);

export const userLogoutSvg = tile(
  outline('#7097CF', path('M14 6.5V5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h7a2 2 0 0 0 2-2v-1.5'), 2.4),
  outline('#4672AF', path('M9 12h13m-3.5-3.5L22 12l-3.5 3.5'), 2.4),
);

/**
 * The disc comes after the sheet and covers its lower right corner.
 */
export const userResignationSvg = tile(
  outline('#AFC0ED', rect(3, 2, 16, 20, 2.5), 1, '#EBEEF5'),
  outline('#4F5F83', path('M7 7h8m-8 4h6m-6 4h3'), 1.5),
  solid('#00C8D7', circle(17.5, 17.5, 5.5)),
  outline(WHITE, path('M14.8 17.5h5.4M18 15.2l2.3 2.3-2.3 2.3'), 1.3),
);
