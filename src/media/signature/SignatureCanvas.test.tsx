/*
 * Checks the signature from touch to picture by unpacking the PNG with Node's own zlib, so the
 * hand-written encoder is measured against an independent decoder. One test feeds the encoder
 * directly; the other draws through touch events and looks at single pixels.
 */
import { inflateSync } from 'node:zlib';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { greyPng } from './greyPng';
import { SignatureCanvas, type SignatureCanvasHandle } from './SignatureCanvas';

function decode(dataUrl: string | null | undefined) {
  // The offsets follow from the layout: 8 signature bytes and a 25-byte header chunk put the data
  // chunk's length at 33 and its content at 41.
  const file = Buffer.from(dataUrl?.replace('data:image/png;base64,', '') ?? '', 'base64');
  const [width, height] = [file.readUInt32BE(16), file.readUInt32BE(20)];
  const rows = inflateSync(file.subarray(41, 41 + file.readUInt32BE(33)));
  // Each row is one byte longer than the width; the filter byte at its start is dropped.
  return { file, width, height, pixels: [...rows].filter((_, index) => index % (width + 1) > 0) };
}

test('runs of every length survive the encoding, and chunks carry their check sums', () => {
  // Runs of 1 to 300 bytes pass the longest single repeat of 258, and neighbouring runs differ in
  // value so that they cannot merge.
  const pixels = Array.from({ length: 300 }, (_, run) => Array<number>(run + 1).fill(run % 256)).flat();
  const picture = decode(greyPng(Uint8Array.from(pixels), pixels.length / 2, 2));
  expect(picture.pixels).toEqual(pixels);
  expect(picture.file.subarray(-4).toString('hex')).toBe('ae426082');
});

test.each([
  { rotated: false, size: [100, 200], ink: [20, 100], paper: [80, 100] },
  { rotated: true, size: [200, 100], ink: [100, 80], paper: [100, 20] },
])('a stroke is read where it was drawn (rotated: $rotated)', ({ rotated, size, ink, paper }) => {
  const ref = createRef<SignatureCanvasHandle>();
  render(<SignatureCanvas ref={ref} rotated={rotated} />);
  const canvas = screen.getByLabelText('签名区域');
  fireEvent(canvas, 'layout', { nativeEvent: { layout: { width: 100, height: 200 } } });
  expect(ref.current?.read()).toBeNull();

  // Page minus location puts the canvas at (10, 300), so the move to (30, 900) is the point (20,
  // 600), below the canvas. Its own location of (1, 1) must be ignored.
  fireEvent(canvas, 'responderGrant', { nativeEvent: { pageX: 30, pageY: 350, locationX: 20, locationY: 50 } });
  fireEvent(canvas, 'responderMove', { nativeEvent: { pageX: 30, pageY: 900, locationX: 1, locationY: 1 } });
  const { width, height, pixels } = decode(ref.current?.read());
  expect([width, height]).toEqual(size);
  // Turned, a point (x, y) lands at (y, 100 - x), so the ink at (20, 100) is found at (100, 80).
  expect([ink, paper].map(([x = 0, y = 0]) => pixels[y * width + x])).toEqual([0, 255]);

  act(() => ref.current?.clear());
  expect(ref.current?.read()).toBeNull();
});
