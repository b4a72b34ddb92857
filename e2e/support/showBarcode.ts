import type { Phone } from './Phone';

// Each letter is five bars and four gaps, of which those marked 1 are wide.
const LETTERS = '1234567890ABCDEFGHIJKLMNOPQRSTUVWXYZ-. *';
const WIDE_BARS = ['10001', '01001', '11000', '00101', '10100', '01100', '00011', '10010', '01010', '00110'];
const WIDE_GAPS = ['0100', '0010', '0001', '1000'];
const MARGIN = 20;

/** Holds a Code 39 barcode, as a chassis number has, before the camera. For a QR code use the control `showQrCode`. */
export function showBarcode(phone: Phone, text: string) {
  let x = MARGIN;
  let bars = '';
  for (const letter of `*${text}*`) {
    const index = LETTERS.indexOf(letter);
    for (const [position, wide] of [...(WIDE_BARS[index % 10] ?? '')].entries()) {
      const width = wide === '1' ? 3 : 1;
      bars += `M${x} 0h${width}v80h-${width}z`;
      x += width + (WIDE_GAPS[Math.floor(index / 10)]?.[position] === '1' ? 3 : 1);
    }
  }
  const [width, height] = [x + MARGIN, 80];
  const size = `viewBox="0 0 ${width} ${height}" width="${2 * width}" height="${2 * height}"`;
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" ${size} style="background:white"><path d="${bars}"/></svg>`;
  return phone.control('showPicture', `data:image/svg+xml,${encodeURIComponent(picture)}`);
}
