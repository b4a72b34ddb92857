/** Glyphs are drawn on a square of this side and then placed on their document's canvas. */
const GRID = 24;

export const NAVY = '#0A0258';
export const WHITE = '#FFFFFF';

type Attributes = Record<string, string | number | undefined>;

export function element(name: string, attributes: Attributes, ...children: string[]) {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${value}"`)
    .join('');
  return children.length > 0 ? `<${name}${written}>${children.join('')}</${name}>` : `<${name}${written}/>`;
}

export const svg = (attributes: Attributes, ...shapes: string[]) =>
  element('svg', { xmlns: 'http://www.w3.org/2000/svg', ...attributes }, ...shapes);

/** A document whose declared size is its view box. */
export const canvas = (width: number, height: number, ...shapes: string[]) =>
  svg({ width, height, viewBox: `0 0 ${width} ${height}` }, ...shapes);

export const path = (d: string) => element('path', { d });

export const circle = (cx: number, cy: number, r: number) => element('circle', { cx, cy, r });

export const rect = (x: number, y: number, width: number, height: number, rx?: number) =>
  element('rect', { x, y, width, height, rx });

/** Path data of a circle, for shapes that have others cut out of them. */
export const disc = (cx: number, cy: number, r: number) =>
  `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Bold text centred on `x`, with its base line at `y`. */
export const lettering = (text: string, x: number, y: number, size: number) =>
  element('text', { x, y, 'font-size': size, 'font-weight': 'bold', 'text-anchor': 'middle' }, text);

export const faded = (opacity: number, ...shapes: string[]) => element('g', { opacity }, ...shapes);

/** Fills shapes; sub-paths that lie inside another are cut out of it. */
export const solid = (fill: string, ...shapes: string[]) => element('g', { fill, 'fill-rule': 'evenodd' }, ...shapes);

/** Strokes shapes, or the shapes of a glyph document from the icon package. */
export const outline = (stroke: string, shapes: string, width = 2, fill = 'none') =>
  element(
    'g',
    { fill, stroke, 'stroke-width': width, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' },
    shapes.replace(/\s*<\/?svg[^>]*>\s*/g, ''),
  );

/** Scales a glyph to a square of side `size` around the point (`cx`, `cy`). */
export const place = (cx: number, cy: number, size: number, ...glyph: string[]) =>
  element('g', { transform: `translate(${cx - size / 2} ${cy - size / 2}) scale(${size / GRID})` }, ...glyph);

/** A glyph in the middle of its canvas. */
export const icon = (width: number, height: number, glyph: string, size = Math.min(width, height)) =>
  canvas(width, height, place(width / 2, height / 2, size, glyph));

/** A glyph on the large canvas, which is 1024 units high. */
export const largeIcon = (glyph: string, { size = 200, across = 1024, glyphSize = 1024 } = {}) =>
  svg({ width: size, height: size, viewBox: `0 0 ${across} 1024` }, place(across / 2, 512, glyphSize, glyph));

/** A PNG, given as base64, at the origin of its canvas. The card buttons rely on the double-quoted address. */
export const picture = (width: number, height: number, png: string, box = { width, height }) =>
  svg(
    { 'xmlns:xlink': 'http://www.w3.org/1999/xlink', width, height, viewBox: `0 0 ${width} ${height}` },
    element('image', { ...box, 'xlink:href': `data:image/png;base64,${png}` }),
  );

type Stop = [offset: number, color: string, opacity?: number];

const DIRECTIONS = { down: { x1: 0, y1: 0, x2: 0, y2: 1 }, right: { x1: 0, y1: 0, x2: 1, y2: 0 } };

/** Defines the paint `url(#id)`. In a browser all documents share their ids, so each gradient needs its own. */
export function gradient(id: string, direction: keyof typeof DIRECTIONS | 'outwards', ...stops: Stop[]) {
  const children = stops.map(([offset, color, opacity]) =>
    element('stop', { offset, 'stop-color': color, 'stop-opacity': opacity }),
  );
  return element(
    'defs',
    {},
    direction === 'outwards'
      ? element('radialGradient', { id }, ...children)
      : element('linearGradient', { id, ...DIRECTIONS[direction] }, ...children),
  );
}
