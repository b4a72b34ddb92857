/*
 * Composes the vehicle pictures of the binding pages and an example plate as SVG markup, from the
 * shared drawing helpers. SVG paints later shapes over earlier ones, so the order of the arguments
 * matters: windows come after the body, and wheels come last.
 */
import { canvas, circle, lettering, outline, path, rect, solid, WHITE } from '@/icons/draw';

const BLUE = '#4156CE';
const PALE = '#DDE2F8';
const DARK = '#2B2F42';

/**
 * Each centre gives a dark tyre of radius 12 and then a pale hub of radius 5, which the tyre would
 * hide if the order were turned. At a centre height of 92 the tyre reaches down to 104, so it
 * stands in the ground strip, which spans 102 to 106.
 */
const wheels = (...centres: number[]) =>
  centres.map((x) => solid(DARK, circle(x, 92, 12)) + solid(PALE, circle(x, 92, 5))).join('');

const ground = solid('#ECEEF5', rect(6, 102, 188, 4, 2));

/**
 * `VehiclePage` draws this at 180 by 99, nine tenths of 200 by 110. Both vehicles need the same
 * canvas to fit there undistorted.
 */
export const ic_car_head = canvas(
  200,
  110,
  ground,
  solid(DARK, rect(40, 78, 122, 11, 3), rect(128, 72, 26, 5, 2), rect(101, 20, 4, 58, 2)),
  solid(BLUE, path('M36 86V54l9-28q2-5 8-5l37-11q8-2 8 6v70z')),
  solid(PALE, path('M43 53l7-22h26v22z'), rect(82, 31, 10, 22, 2), rect(68, 60, 9, 3, 1.5), rect(92, 82, 26, 12, 4)),
  solid('#FDC300', rect(36, 68, 7, 7, 1)),
  wheels(64, 142),
);

export const ic_trailer = canvas(
  200,
  110,
  ground,
  solid(DARK, rect(14, 76, 172, 7, 2), rect(48, 82, 4, 18), rect(43, 99, 14, 3, 1)),
  solid(BLUE, rect(12, 14, 176, 62, 4)),
  outline(PALE, path('M34 24v42m22-42v42m22-42v42m22-42v42m22-42v42m22-42v42m22-42v42'), 1.5),
  wheels(114, 140, 166),
);

/** The rear of a trailer with its plate in full view. */
export const trailer_example = canvas(
  120,
  120,
  solid('#C9CFDC', rect(0, 0, 120, 120, 6)),
  outline('#9AA3B5', path('M60 0v48M30 0v48M90 0v48M0 48h120')),
  solid(DARK, rect(0, 56, 120, 44)),
  solid('#E50113', rect(0, 104, 24, 6), rect(48, 104, 24, 6), rect(96, 104, 24, 6)),
  solid(WHITE, rect(24, 104, 24, 6), rect(72, 104, 24, 6)),
  solid('#FDC300', rect(22, 60, 76, 36, 3)),
  solid('#000000', lettering('沪 A', 60, 73, 11), lettering('0000挂', 60, 91, 16)),
);
