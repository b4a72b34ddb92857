/**
 * Composes SVG pictures out of strings: each small helper returns markup, and scenes are made by
 * joining it, where later parts cover earlier ones. Scenes are laid out on 400 by 300 units.
 * drawPicture doubles that and may add a caption, while the captcha squeezes the truck scene to
 * 300 by 150 and uses one outline for both the gap and the piece that fits it.
 */
const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const circle = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
const shape = (outline: string, fill: string) => `<path d="${outline}" fill="${fill}"/>`;
const line = (outline: string, stroke: string, width: number, dashes = 'none') =>
  `<path d="${outline}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-dasharray="${dashes}"/>`;
/**
 * x is the middle of the words and y their baseline. An opening angle bracket or an ampersand
 * becomes a space, since either would break the markup.
 */
const text = (x: number, y: number, size: number, fill: string, words: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="middle" font-family="sans-serif">${words.replace(/[<&]/g, ' ')}</text>`;

const wheel = (x: number) => circle(x, 232, 20, '#22262b') + circle(x, 232, 9, '#b9c0c7');
const outdoors =
  rect(0, 0, 400, 300, '#bfe0f7') +
  circle(340, 50, 22, '#fff4c2') +
  shape('M0 190 70 120l60 45 80-75 90 80 50-35 50 45v60H0z', '#86b08a') +
  rect(0, 215, 400, 85, '#5c636b') +
  line('M0 272h400', '#f3f3f3', 4, '30 20');
const box = rect(30, 115, 235, 100, '#eef1f4', 4) + rect(30, 185, 235, 10, '#e8792b') + wheel(70) + wheel(115);
const cab = shape('M272 135h52l30 45v48h-82z', '#d43d32') + shape('M295 146h23l21 32h-44z', '#d9eefc') + wheel(318);
/**
 * Bars shrink by 25 and start over after three: a width of 140 gives 140, 115, 90, 140, 115.
 */
const ruled = (x: number, width: number) =>
  [100, 125, 150, 175, 200].map((y, row) => rect(x, y, width - (row % 3) * 25, 7, '#c5cad1', 3)).join('');
const desk = rect(0, 0, 400, 300, '#b99b78');

/**
 * The rings end .1 beside their start, because an arc whose two ends coincide is not drawn at all.
 */
const SCENES = {
  truck: outdoors + box + rect(240, 212, 60, 14, '#33383e') + cab,
  trailer: outdoors + box + rect(225, 215, 8, 36, '#33383e'),
  road: outdoors,
  tyre:
    rect(0, 0, 400, 300, '#8f979f') +
    circle(200, 140, 115, '#22262b') +
    line('M200 35a105 105 0 1 0 .1 0', '#3b4148', 14, '10 9') +
    circle(200, 140, 62, '#c9cfd5') +
    line('M200 100a40 40 0 1 0 .1 0', '#59616a', 9, '9 16') +
    circle(200, 140, 20, '#59616a'),
  dashboard:
    rect(0, 0, 400, 300, '#15181c') +
    line('M103 205a112 112 0 1 1 194 0', '#e9edf1', 12, '3 18') +
    line('M200 150 135 95', '#ff5a47', 5) +
    circle(200, 150, 11, '#59616a') +
    rect(140, 190, 120, 32, '#a9c7a0', 4) +
    text(200, 214, 20, '#15181c', '286420 km'),
  receipt:
    desk +
    rect(110, 20, 180, 260, '#fffdf7') +
    text(200, 65, 22, '#333', '收款凭证') +
    ruled(130, 140) +
    line('M245 195a28 28 0 1 0 .1 0', '#d43d32', 3),
  certificate: desk + rect(40, 50, 320, 195, '#e6f1e9', 12) + ruled(65, 180) + rect(265, 100, 72, 95, '#7fa9d6', 4),
  person:
    rect(0, 0, 400, 300, '#7fa9d6') +
    shape('M90 300c0-130 220-130 220 0z', '#27466b') +
    circle(200, 125, 62, '#f0c9a4') +
    shape('M136 122c-5-90 133-90 128 0-25-45-103-45-128 0z', '#26221f'),
  signature:
    rect(0, 0, 400, 300, '#fff') +
    line(
      'M60 120c70-40 40 40 10 70s70-90 70-40-20 50 20 10 40-80 35-30-10 90 15 30 30-40 35-10 20 20 40-10 20 30 60 0',
      '#111',
      5,
    ),
};

export type Scene = keyof typeof SCENES;

export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

export function drawPicture(scene: Scene, caption: string) {
  // The band spans 262 to 300, the bottom edge of the scene; an empty caption draws no band.
  const label = caption ? rect(0, 262, 400, 38, '#0008') + text(200, 288, 19, '#fff', caption) : '';
  return svg(800, 600, `<g transform="scale(2)">${SCENES[scene]}${label}</g>`);
}

/**
 * The body is 45 wide and starts at x, with one knob on top and one on the right. The right one
 * reaches about 11 further, so the piece fits a picture 57 wide.
 */
const piece = (x: number) => `M${x} 55h15a9 9 0 1 1 15 0h15v15a8 8 0 1 1 0 15v15h-45z`;
/**
 * 400 times .75 is 300 and 300 times .5 is 150, the size of the captcha picture.
 */
const puzzle = `<g transform="scale(.75 .5)">${SCENES.truck}</g>`;

/** The slider captcha's picture, with its gap that many pixels from the left. */
export const drawPuzzle = (gap: number) => svg(300, 150, puzzle + shape(piece(gap), '#000a'));

/**
 * Moves the scene left under a clip that stays put: with a gap of 120, what lay at 120 lands at 0.
 * The piece's picture keeps the full height, so it only has to slide sideways to fit.
 */
export const drawPuzzlePiece = (gap: number) =>
  svg(
    57,
    150,
    `<clipPath id="piece">${shape(piece(0), '#000')}</clipPath>
     <g clip-path="url(#piece)"><g transform="translate(${-gap})">${puzzle}</g></g>${line(piece(0), '#fff', 2)}`,
  );
