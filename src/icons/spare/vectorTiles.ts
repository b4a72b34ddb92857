/*
 * Draws large coloured tiles in layers: an accent shape at the back, usually a translucent card
 * over it, and a white sign in front. Gradients and shadows are definitions that shapes refer to
 * by url(#id), so the id in a reference must match one defined in the same drawing. A card defines
 * its own shadow, while the gradient it is filled with has to be supplied by the tile.
 */
import linkGlyph from 'lucide-static/dist/esm/icons/link.mjs';
import zapGlyph from 'lucide-static/dist/esm/icons/zap.mjs';
import { canvas, circle, element, gradient, outline, path, place, rect, solid, WHITE } from '../draw';

/** Defines the filter `url(#id)`. */
const shadow = (id: string, color: string, opacity: number, dy = 1) =>
  element(
    'filter',
    { id },
    element('feDropShadow', { dx: 0, dy, stdDeviation: 2, 'flood-color': color, 'flood-opacity': opacity }),
  );

/**
 * Describes one card; its colours are set on a group around the shape, so the shape itself carries
 * none.
 */
interface Card {
  /**
   * Finished markup from rect, circle or path, not bare path data.
   */
  shape: string;
  /**
   * A plain colour, or url(#id) of a gradient that the tile defines beside the card.
   */
  fill: string;
  /**
   * Between 0 and 1. It thins the fill alone; the edge has its own opacity.
   */
  opacity: number;
  /** Names the card's outer shadow; a card without one casts none. */
  shadowId?: string;
  /**
   * White at 0.4 when left out.
   */
  edge?: [color: string, opacity: number];
}

/** The translucent layer between a tile's accent and its glyph. */
const card = ({ shape, fill, opacity, shadowId, edge = [WHITE, 0.4] }: Card) =>
  (shadowId ? shadow(shadowId, '#000000', 0.2) : '') +
  element(
    'g',
    {
      fill,
      'fill-opacity': opacity,
      stroke: edge[0],
      'stroke-opacity': edge[1],
      filter: shadowId && `url(#${shadowId})`,
    },
    shape,
  );

/**
 * A five-sided house with x, y as the top left of its bounding box and the eaves 35% of the way
 * down. For house(0, 0, 78, 77) the path starts at the peak 39, 0, slopes to 78, 26.95, drops to
 * 77, runs back to x 0, rises to 26.95 and closes. The first slope is relative and the rest
 * absolute, hence x and y in the later terms.
 */
const house = (x: number, y: number, width: number, height: number) =>
  path(`M${x + width / 2} ${y}l${width / 2} ${height * 0.35}V${y + height}H${x}V${y + height * 0.35}z`);

/**
 * The card ends at 92 across and 97 down, which leaves 2 units of canvas for its shadow. A faint
 * black edge replaces the default white one.
 */
export const taskSvg = canvas(
  94,
  99,
  gradient('taskAccent', 'right', [0, '#354ED1'], [1, '#00F2FF']),
  solid('url(#taskAccent)', circle(36, 36, 36)),
  card({
    shape: rect(24, 17, 68, 80, 8),
    fill: '#00E2FF',
    opacity: 0.2,
    shadowId: 'taskShadow',
    edge: ['#000000', 0.05],
  }),
  outline(WHITE, circle(44, 40, 5.5) + circle(44, 69, 5.5) + path('M44 46v17m16-23h20M60 54.5h20M60 69h20'), 5),
);

/**
 * This card has no shadowId, so no filter is defined and the group's filter value is undefined.
 * That value must not reach the markup as text, since the icon test rejects a document containing
 * the word. The accent circle sets the canvas size: 67 + 36 = 103 and 63 + 36 = 99.
 */
export const bindSvg = canvas(
  103,
  99,
  gradient('bindAccent', 'down', [0, '#1962C7'], [1, '#73C3EC']),
  solid('url(#bindAccent)', circle(67, 63, 36)),
  card({ shape: path('M36 0l36 14v36c0 20-16 32-36 39C16 82 0 70 0 50V14z'), fill: '#3B96DF', opacity: 0.1 }),
  place(46, 50, 40, outline(WHITE, linkGlyph, 3)),
);

/**
 * The blocks in front share their outer edges: the upper right one ends at 43.846 + 21.154 = 65,
 * like the long bars at 10 + 55.
 */
export const newsSvg = canvas(
  86,
  83,
  gradient('newsAccent', 'down', [0, '#29C8F0'], [0.79364, '#0B8EC6'], [1, '#1297DD']),
  solid('url(#newsAccent)', path('M24 22h60a2 2 0 0 1 2 2v42a16 16 0 0 1-16 16H24a2 2 0 0 1-2-2V24a2 2 0 0 1 2-2z')),
  card({ shape: rect(1, 1, 73, 81, 2), fill: WHITE, opacity: 0.244, shadowId: 'newsShadow' }),
  solid(
    WHITE,
    rect(10, 16, 25.385, 16.923, 1),
    rect(43.846, 24.461, 21.154, 8.462, 1),
    rect(10, 42, 55, 8.462, 1),
    rect(10, 59, 55, 8.462, 1),
  ),
);

export const emergeSvg = canvas(
  107,
  93,
  gradient('emergeCard', 'outwards', [0, '#FE8B01'], [1, '#FFA538']),
  solid('#FE8B01', house(0, 0, 78, 77)),
  card({ shape: rect(11, 18, 93, 72, 10), fill: 'url(#emergeCard)', opacity: 0.15, shadowId: 'emergeShadow' }),
  place(52, 52, 46, outline(WHITE, zapGlyph, 1, WHITE)),
);

/**
 * Two filters live here, the card's and the one for the character, so their ids must differ. The
 * character is real text and therefore depends on the device's fonts for its shape.
 */
export const violationSvg = canvas(
  121,
  88,
  gradient('violationCard', 'outwards', [0, '#0014E9'], [1, '#0019FF']),
  outline('#0012FF', circle(40, 30, 26) + path('M21 49 4 66'), 8),
  card({ shape: rect(25, 13, 93, 72, 10), fill: 'url(#violationCard)', opacity: 0.2, shadowId: 'violationShadow' }),
  shadow('violationGlyph', '#0012FF', 0.46, 2),
  element(
    'text',
    {
      x: 47,
      y: 66,
      fill: WHITE,
      'fill-opacity': 0.895,
      'font-size': 48,
      'font-weight': 500,
      'font-family': 'PingFangSC-Semibold, PingFang SC',
      filter: 'url(#violationGlyph)',
    },
    '违',
  ),
);

/**
 * The third number in a stop is its opacity, which multiplies with the card's 0.72: the top comes
 * out at 0.4 × 0.72 = 0.288 and the bottom at about 0.415.
 */
export const ureaSvg = canvas(
  113,
  108,
  gradient('ureaCard', 'down', [0, '#00AE45', 0.4], [1, '#00FF1E', 0.577]),
  solid('#00AE45', rect(10, 0, 28, 7, 2), rect(14, 9, 20, 7), rect(0, 18, 70, 75, 10)),
  card({ shape: circle(62, 58, 36), fill: 'url(#ureaCard)', opacity: 0.72, shadowId: 'ureaShadow' }),
  outline(WHITE, path('M62 42v32M46 58h32'), 5),
);

/**
 * The rear house ends at 32 + 78 = 110 and the front one at 2 + 93 = 95, so a strip of the accent
 * stays visible on the right.
 */
export const reportColorSvg = canvas(
  110,
  98,
  gradient('reportCard', 'outwards', [0, '#FD2179'], [1, '#FD523C']),
  solid('#FD2572', house(32, 10, 78, 77)),
  card({ shape: house(2, 5, 93, 90), fill: 'url(#reportCard)', opacity: 0.15, shadowId: 'reportShadow' }),
  solid(WHITE, rect(36, 74, 42, 5, 2.5), path('M42 71V60a15 15 0 0 1 30 0v11z')),
  outline(WHITE, path('M57 33v6m-19 2 4 4m34-4-4 4'), 4),
);
