/*
 * Builds five icons once, at import, each from a shape with a vertical gradient and white line
 * details above it. The details come last so that the fill does not cover them.
 */
import { circle, gradient, icon, outline, path, rect, solid, WHITE } from '@/icons/draw';

/** A filled shape with white details, like the other icons of the mine tab. */
const badge = (id: string, [top, foot]: [string, string], shape: string, details: string) =>
  icon(60, 60, gradient(id, 'down', [0, top], [1, foot]) + solid(`url(#${id})`, shape) + outline(WHITE, details, 1.7));

/**
 * The first argument names the gradient and the shape's fill refers to it by that name, so each
 * icon needs its own. The two colours run from top to foot.
 */
export const minePictures = {
  wages: badge(
    'mineWages',
    ['#FFC60C', '#FF8A0C'],
    circle(12, 12, 11),
    path('m8.5 6.8 3.5 4.6 3.5-4.6M12 11.4v6.3M8.5 12h7m-7 3h7'),
  ),
  fine: badge(
    'mineFine',
    ['#FF8D7E', '#F2464B'],
    path('M3.5 4a2.5 2.5 0 0 1 2.5-2.5h12A2.5 2.5 0 0 1 20.5 4v18.5l-4.25-2-4.25 2-4.25-2-4.25 2z'),
    path('M12 6v6m0 3.5v.1'),
  ),
  feedback: badge(
    'mineFeedback',
    ['#4FD9A0', '#13A870'],
    path('M5 2.5h14a4 4 0 0 1 4 4V15a4 4 0 0 1-4 4h-7l-5 3.5V19H5a4 4 0 0 1-4-4V6.5a4 4 0 0 1 4-4z'),
    path('M7 8.5h10M7 13h6'),
  ),
  report: badge(
    'mineReport',
    ['#A591FF', '#6B52EC'],
    path('M4 17v-7a8 8 0 0 1 16 0v7z') + rect(1.5, 18.5, 21, 4, 2),
    path('m13 6-3 4.5h4L11 15'),
  ),
  profile: badge(
    'mineProfile',
    ['#5B9BFF', '#2753F0'],
    rect(1, 3, 22, 18, 4),
    circle(8.5, 10, 2) + path('M5 16.5c.8-2.7 6.2-2.7 7 0M15 9.5h4m-4 4h4'),
  ),
};
