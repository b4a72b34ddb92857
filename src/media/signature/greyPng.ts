/**
 * Builds a greyscale PNG in plain JavaScript, byte by byte. The pixel rows are compressed into a
 * zlib stream, wrapped with the header and end marker in checksummed chunks, and turned into
 * base64. The compressor looks back just one byte, which keeps it small and suits large plain
 * areas.
 */
const SIGNATURE = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];
const LONGEST_RUN = 258;

/**
 * The checksums may arrive as negative 32-bit integers; the shifts and masks still give four bytes
 * from 0 to 255.
 */
const bigEndian = (value: number) => [value >>> 24, (value >>> 16) & 0xff, (value >>> 8) & 0xff, value & 0xff];

function crc32(bytes: number[]) {
  let crc = ~0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0);
  }
  return ~crc;
}

function adler32(bytes: Uint8Array) {
  let [low, high] = [1, 0];
  for (const byte of bytes) {
    low = (low + byte) % 65521;
    high = (high + low) % 65521;
  }
  return (high << 16) | low;
}

/** One deflate block with the fixed codes (RFC 1951). It packs only runs of one byte, which a signature mostly is. */
function deflate(bytes: Uint8Array) {
  const out: number[] = [];
  let [pending, filled] = [0, 0];

  // Bits fill each byte from the lowest upwards, as deflate requires.
  function writeBit(bit: number) {
    pending |= bit << filled++;
    if (filled < 8) return;
    out.push(pending);
    [pending, filled] = [0, 0];
  }
  function writeNumber(value: number, bits: number) {
    for (let bit = 0; bit < bits; bit++) writeBit((value >> bit) & 1);
  }
  // Huffman codes go out highest bit first, unlike the plain numbers above; swapping the two makes
  // the stream unreadable.
  function writeCode(code: number, bits: number) {
    for (let bit = bits - 1; bit >= 0; bit--) writeBit((code >> bit) & 1);
  }
  function writeSymbol(symbol: number) {
    if (symbol < 144) writeCode(0x30 + symbol, 8);
    else if (symbol < 256) writeCode(0x190 + symbol - 144, 9);
    else if (symbol < 280) writeCode(symbol - 256, 7);
    else writeCode(0xc0 + symbol - 280, 8);
  }
  // Length symbols come in groups of four for each count of extra bits. For 20 times, 17 lies
  // beyond the shortest, which gives 2 extra bits, symbol 257 + 8 + 4 = 269 and the remainder 1.
  // `times` must be 3 to 258.
  function repeatLastByte(times: number) {
    const beyondShortest = times - 3;
    const extraBits = Math.max(0, 29 - Math.clz32(beyondShortest));
    // The longest run has a symbol of its own, without extra bits.
    if (times === LONGEST_RUN) writeSymbol(285);
    else {
      writeSymbol(257 + 4 * extraBits + (beyondShortest >> extraBits));
      writeNumber(beyondShortest, extraBits);
    }
    writeCode(0, 5); // distance 1
  }

  writeNumber(0b011, 3); // last block, fixed codes
  for (let at = 0; at < bytes.length; ) {
    let run = 0;
    // The first byte has nothing before it to repeat. Past the end the lookup gives undefined,
    // which matches no byte, so a run stops there.
    while (at > 0 && run < LONGEST_RUN && bytes[at + run] === bytes[at - 1]) run++;
    // Deflate cannot express a repeat shorter than 3, so such bytes are written singly. Five equal
    // bytes at the start become one literal and a repeat of 4.
    if (run >= 3) repeatLastByte(run);
    else writeSymbol(bytes[at] ?? 0);
    at += run >= 3 ? run : 1;
  }
  writeSymbol(256); // end of block
  // A last byte that is only partly filled is still written, its upper bits zero.
  return filled > 0 ? [...out, pending] : out;
}

/**
 * The length counts the data alone, whereas the checksum covers the type as well.
 */
function chunk(type: string, data: number[]) {
  const body = [...Array.from(type, (letter) => letter.charCodeAt(0)), ...data];
  return [...bigEndian(data.length), ...body, ...bigEndian(crc32(body))];
}

/** Encodes rows of 8-bit grey values as a PNG data URL. Android has no canvas that could do it. */
export function greyPng(pixels: Uint8Array, width: number, height: number): string {
  // Each row begins with its filter, 0 for none.
  const rows = new Uint8Array((width + 1) * height);
  // The extra 1 skips the filter byte, which stays 0 from the array's creation.
  for (let y = 0; y < height; y++) rows.set(pixels.subarray(y * width, (y + 1) * width), y * (width + 1) + 1);

  const file = [
    ...SIGNATURE,
    ...chunk('IHDR', [...bigEndian(width), ...bigEndian(height), 8, 0, 0, 0, 0]),
    ...chunk('IDAT', [0x78, 0x01, ...deflate(rows), ...bigEndian(adler32(rows))]),
    ...chunk('IEND', []),
  ];
  // `btoa` takes one character per byte, so each value must stay within 0 to 255.
  return `data:image/png;base64,${btoa(file.map((byte) => String.fromCharCode(byte)).join(''))}`;
}
