import { greyPng } from './greyPng';

export interface Point {
  x: number;
  y: number;
}

/** The way of a finger from touching down to lifting. */
export type Stroke = Point[];

export const PEN_WIDTH = 3;
const PAPER = 255;

/** Path data; the first point comes twice, so that a tap leaves a dot. */
export const strokePath = (stroke: Stroke) =>
  [...stroke.slice(0, 1), ...stroke]
    .map(({ x, y }, index) => `${index ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`)
    .join('');

function distanceToSegment(x: number, y: number, from: Point, to: Point) {
  const dx = to.x - from.x;
  const dy = to.y - from.y;
  const along = Math.min(1, Math.max(0, ((x - from.x) * dx + (y - from.y) * dy) / (dx * dx + dy * dy || 1)));
  return Math.hypot(x - from.x - along * dx, y - from.y - along * dy);
}

function rasterise(strokes: Stroke[], width: number, height: number) {
  const pixels = new Uint8Array(width * height).fill(PAPER);
  const span = (a: number, b: number, limit: number) =>
    [Math.max(0, Math.floor(Math.min(a, b) - PEN_WIDTH)), Math.min(limit, Math.max(a, b) + PEN_WIDTH)] as const;

  function drawSegment(from: Point, to: Point) {
    const [left, right] = span(from.x, to.x, width);
    const [top, bottom] = span(from.y, to.y, height);
    for (let y = top; y < bottom; y++) {
      for (let x = left; x < right; x++) {
        // The ink fades out over one pixel at the pen's edge.
        const outside = distanceToSegment(x + 0.5, y + 0.5, from, to) - PEN_WIDTH / 2 + 0.5;
        pixels[y * width + x] = Math.min(pixels[y * width + x] ?? PAPER, Math.max(0, outside) * PAPER);
      }
    }
  }

  for (const stroke of strokes) {
    for (const [index, point] of stroke.entries()) drawSegment(stroke[index - 1] ?? point, point);
  }
  return pixels;
}

/** Black on white, as a PNG data URL. `rotated` strokes run down the pad and are turned upright. */
export function strokesToPng(strokes: Stroke[], pad: { width: number; height: number }, rotated: boolean) {
  const width = Math.ceil(rotated ? pad.height : pad.width);
  const height = Math.ceil(rotated ? pad.width : pad.height);
  const upright = rotated ? strokes.map((stroke) => stroke.map(({ x, y }) => ({ x: y, y: pad.width - x }))) : strokes;
  return greyPng(rasterise(upright, width, height), width, height);
}
