/*
 * Draws the service users' banner as one SVG string: sky, skyline and road first, then the van and
 * the slogan over them, since SVG paints in order.
 */
import { canvas, circle, faded, gradient, lettering, outline, path, rect, solid, WHITE } from '@/icons/draw';

const DARK = '#14215C';
/**
 * Centred at 176 with radius 10, so the tyre touches 186, where the road begins. Moving one means
 * moving the other.
 */
const wheel = (x: number) => solid(DARK, circle(x, 176, 10)) + solid('#C9D8FF', circle(x, 176, 4));

export const serviceBannerPicture = canvas(
  390,
  228,
  gradient('serviceSky', 'down', [0, '#8DBBFF'], [1, '#2753F0']),
  solid('url(#serviceSky)', rect(0, 0, 390, 228)),
  faded(0.14, solid(WHITE, circle(340, 56, 64), path('M0 186v-30l58-34 52 30 70-44 80 46 60-26 70 34v24z'))),
  faded(0.45, solid(DARK, rect(0, 186, 390, 42))),
  faded(0.6, outline(WHITE, path('M150 138h36m-52 14h52m-28 14h28'), 3)),
  solid(WHITE, rect(198, 118, 122, 52, 4)),
  solid('#2753F0', rect(198, 152, 122, 6)),
  solid(DARK, rect(204, 170, 130, 6)),
  solid('#FF9A2E', path('M325 130h24a6 6 0 0 1 5 3l11 19v22a3 3 0 0 1-3 3h-37z')),
  solid('#E4F0FF', path('M336 136h13l9 16h-22z')),
  ...[220, 243, 304, 347].map(wheel),
  solid(WHITE, lettering('用心服务 一路同行', 128, 88, 25)),
);
