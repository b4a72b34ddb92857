export interface Point {
  x: number;
  y: number;
}

/** How the photo is enlarged and moved away from the middle. */
export interface Zoom extends Point {
  scale: number;
}

export const NO_ZOOM: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 5;
const PAGE_TURN_DISTANCE = 60;

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

const centreOf = (fingers: Point[]): Point => ({
  x: fingers.reduce((sum, { x }) => sum + x, 0) / fingers.length,
  y: fingers.reduce((sum, { y }) => sum + y, 0) / fingers.length,
});

const spreadOf = ([a, b]: Point[]) => (a && b ? Math.hypot(a.x - b.x, a.y - b.y) : 0);

/**
 * Keeps what was under the fingers under them, as far as the photo's edges allow.
 * Fingers are measured from the middle of the frame.
 */
export function followFingers(zoom: Zoom, from: Point[], to: Point[], frame: { width: number; height: number }): Zoom {
  const pinch = spreadOf(from) > 0 ? spreadOf(to) / spreadOf(from) : 1;
  const scale = clamp(zoom.scale * pinch, 1, MAX_SCALE);
  const [start, end] = [centreOf(from), centreOf(to)];
  const follow = (axis: keyof Point, length: number) => {
    const room = (length * (scale - 1)) / 2;
    return clamp(end[axis] - ((start[axis] - zoom[axis]) * scale) / zoom.scale, -room, room);
  };
  return { scale, x: follow('x', frame.width), y: follow('y', frame.height) };
}

export function pageAfterSwipe(page: number, pageCount: number, dx: number): number {
  return Math.abs(dx) < PAGE_TURN_DISTANCE ? page : clamp(page - Math.sign(dx), 0, pageCount - 1);
}
