/*
 * Builds the avatar and the day and night map pictures once, at import, as constants. One function
 * fixes the shapes of both maps and takes only five colours, so a change to the drawing reaches
 * both alike.
 */
import { canvas, circle, outline, path, rect, solid, WHITE } from '@/icons/draw';

export const avatarPicture = canvas(
  60,
  60,
  solid('#DCE9FF', rect(0, 0, 60, 60)),
  solid('#2753F0', path('M9 60c0-13 9-18 21-18s21 5 21 18z')),
  solid('#FFD9B8', circle(30, 27, 11), path('M25 36h10v7l-5 5-5-5z')),
  solid('#1B2F7A', path('M18.5 24c-1-16 24-16 23 0l3 2c-9-2.5-20-2.5-29 0z')),
);

/**
 * The shapes run from back to front: the route must follow the roads it lies on.
 */
const map = (colors: { land: string; park: string; water: string; road: string; route: string }) =>
  canvas(
    140,
    84,
    solid(colors.land, rect(0, 0, 140, 84)),
    solid(colors.park, rect(8, 6, 24, 17, 3), rect(78, 66, 24, 14, 3)),
    solid(colors.water, path('M140 40c-20 4-22 26-26 44h26z')),
    outline(colors.road, path('M0 30h140M0 60h112M40 0v84M70 0v84M108 0v60'), 5),
    outline(colors.route, path('M70 68V30h38V8'), 5),
    solid(WHITE, circle(70, 66, 9)),
    solid('#2753F0', path('m70 59 5 12-5-3-5 3z')),
  );

export const dayPicture = map({ land: '#E9EEF4', park: '#C6E8C9', water: '#B5D9FA', road: WHITE, route: '#13B873' });
export const nightPicture = map({
  land: '#18233A',
  park: '#1C4040',
  water: '#12305C',
  road: '#34435F',
  route: '#35D6A0',
});
