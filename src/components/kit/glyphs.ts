/** Path data on a 20 x 20 grid: `line` is stroked, `solid` is filled with its inner shapes cut out. */
export type GlyphShape = { line?: string; solid?: string };

/**
 * A circle of radius 8.25 around the centre. Its stroke adds half a line width outside, so it is
 * smaller than the filled disc of radius 9.
 */
const RING = 'M10 1.75a8.25 8.25 0 1 0 0 16.5a8.25 8.25 0 1 0 0-16.5Z';
const DISC = 'M10 1a9 9 0 1 0 0 18a9 9 0 1 0 0-18Z';
/**
 * Appended to a filled outline, where it becomes a hole. It starts with an absolute move, so it
 * lands in the same place whatever path comes before it.
 */
const TICK_CUTOUT = 'M4.9 10.3l1.3-1.3l2.4 2.4l5.2-5.2l1.3 1.3l-6.5 6.5Z';
/**
 * One outline serves both stars, filled and stroked, so they match in shape.
 */
const STAR = 'M10 1.6l2.6 5.4l5.9.8l-4.3 4.1l1.1 5.9L10 15l-5.3 2.8l1.1-5.9L1.5 7.8L7.4 7Z';

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `GlyphName` is taken.
 * Annotating the constant as a `Record<string, GlyphShape>` would let any string pass as a name.
 */
export const glyphs = {
  close: { line: 'M3.5 3.5l13 13M16.5 3.5l-13 13' },
  check: { line: 'M2.5 10.5l5 5l10-10.5' },
  plus: { line: 'M10 3v14M3 10h14' },
  minus: { line: 'M3 10h14' },
  left: { line: 'M13 4l-6 6l6 6' },
  right: { line: 'M7 4l6 6l-6 6' },
  up: { line: 'M4 13l6-6l6 6' },
  down: { line: 'M4 7l6 6l6-6' },
  'caret-up': { solid: 'M10 6l6 8H4Z' },
  'caret-down': { solid: 'M10 14l6-8H4Z' },
  search: { line: 'M8.75 2.25a6.5 6.5 0 1 0 0 13a6.5 6.5 0 1 0 0-13ZM13.5 13.5l4.25 4.25' },
  filter: { line: 'M2 3h16l-6 7.5V18l-4-2.25V10.5Z' },
  delete: { line: 'M2.5 5h15M7 5V2.25h6V5M4.5 5l.75 12.75h9.5L15.5 5M8.25 8.5v6M11.75 8.5v6' },
  reload: { line: 'M17.25 11.5a7.4 7.4 0 1 1-1-5.5M17 2.25V6.5h-4.25' },
  eye: {
    line: 'M1.25 10Q4.5 4 10 4t8.75 6Q15.5 16 10 16t-8.75-6ZM10 7.5a2.5 2.5 0 1 0 0 5a2.5 2.5 0 1 0 0-5Z',
  },
  user: { line: 'M10 2a4 4 0 1 0 0 8a4 4 0 1 0 0-8ZM3 18a7 5.5 0 0 1 14 0' },
  safety: { line: 'M10 1.75l7 2.5V10q0 5.5-7 8.25Q3 15.5 3 10V4.25ZM6.75 9.75L9 12l4.25-4.5' },
  environment: {
    line: 'M10 18.25Q3.5 12.5 3.5 8.25a6.5 6.5 0 0 1 13 0q0 4.25-6.5 10ZM10 6a2.25 2.25 0 1 0 0 4.5a2.25 2.25 0 1 0 0-4.5Z',
  },
  'square-o': {
    line: 'M4 1.75h12A2.25 2.25 0 0 1 18.25 4v12A2.25 2.25 0 0 1 16 18.25H4A2.25 2.25 0 0 1 1.75 16V4A2.25 2.25 0 0 1 4 1.75Z',
  },
  'check-square': { solid: `M4 1h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H4a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3Z${TICK_CUTOUT}` },
  'circle-o': { line: RING },
  'circle-check': { solid: `${DISC}${TICK_CUTOUT}` },
  'circle-close': {
    solid: `${DISC}M7 5.9l3 3l3-3L14.1 7l-3 3l3 3l-1.1 1.1l-3-3l-3 3L5.9 13l3-3l-3-3Z`,
  },
  'circle-close-o': { line: `${RING}M7 7l6 6M13 7l-6 6` },
  'information-o': { line: `${RING}M10 9.25v5M10 6v.1` },
  'star-on': { solid: STAR },
  'star-off': { line: STAR },
} satisfies Record<string, GlyphShape>;

export type GlyphName = keyof typeof glyphs;

/**
 * Accepts own keys only, whereas `in` would also accept inherited names such as "toString". After
 * a true answer the name can index `glyphs`.
 */
export const isGlyphName = (name: unknown): name is GlyphName =>
  typeof name === 'string' && Object.hasOwn(glyphs, name);
