/*
 * Draws the two discs of the punch button and the mark of a successful punch.
 */
import { canvas, circle, faded, gradient, outline, path, solid, WHITE } from '@/icons/draw';

export const GREEN = '#1DB954';

/**
 * The id ties the inner circle to its gradient, so each disc needs its own. Radius 80 under radius
 * 70 leaves a faint rim of 10.
 */
const punchDisc = (id: string, top: string, bottom: string) =>
  canvas(
    160,
    160,
    gradient(id, 'down', [0, top], [1, bottom]),
    faded(0.15, solid(bottom, circle(80, 80, 80))),
    solid(`url(#${id})`, circle(80, 80, 70)),
  );

export const activeDisc = punchDisc('activePunch', '#4D7CFF', '#0600F1');
export const inactiveDisc = punchDisc('inactivePunch', '#B9BEC8', '#858B98');

export const successMark = canvas(
  96,
  96,
  faded(0.15, solid(GREEN, circle(48, 48, 48))),
  solid(GREEN, circle(48, 48, 38)),
  outline(WHITE, path('M31 49l12 12l22-25'), 6),
);
