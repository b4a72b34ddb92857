/*
 * Draws a white logo with lettering, and a three-faced mark in a dark and a light colour.
 */
import { canvas, lettering, path, solid, WHITE } from '../draw';

export const Logo = canvas(
  139,
  100,
  solid(WHITE, path('M35 0h24l30 63H65zM106 0h26L94 60 82 35z'), lettering('公路货运车队', 69.5, 96, 23)),
);

/**
 * The faces do not touch, so the background shows through as the edges.
 */
const mark = (color: string) =>
  canvas(
    256,
    256,
    solid(
      color,
      path('M128 3l104 58-104 58L24 61z'),
      path('M17 74l104 58v121L17 194z'),
      path('M239 74v120l-104 59V132z'),
    ),
  );
export const logo = mark('#4A4A4A');
export const logoLight = mark('#fff');
