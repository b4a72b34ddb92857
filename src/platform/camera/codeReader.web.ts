import type { BarcodeFormat } from 'barcode-detector/ponyfill';
import type { Code, CodeFormat } from './types';

const READ_EVERY_MS = 250;

const FORMATS: [CodeFormat, BarcodeFormat][] = [
  ['qr', 'qr_code'],
  ['code128', 'code_128'],
  ['code39', 'code_39'],
  ['code93', 'code_93'],
  ['ean13', 'ean_13'],
  ['ean8', 'ean_8'],
];

// Left alone, the reader would fetch its module from a public host.
const SERVED_WITH_THE_APP = { locateFile: (file: string) => `/vendor/${file}` };

async function createDetector(wanted: string[]) {
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill');
  await prepareZXingModule({ overrides: SERVED_WITH_THE_APP, fireImmediately: true });
  return new BarcodeDetector({
    formats: FORMATS.filter(([ours]) => wanted.includes(ours)).map(([, theirs]) => theirs),
  });
}

/** Reports the first code in the video's picture, several times a second, until the returned function is called. */
export function watchForCodes(
  video: HTMLVideoElement,
  formats: string[],
  onCode: (code: Code) => void,
  onError: (error: Error) => void,
) {
  let watching = true;

  async function watch() {
    const detector = await createDetector(formats);
    while (watching) {
      const stream = video.srcObject;
      // There is no frame to read while the stream opens or changes.
      const [code] = await detector.detect(video).catch(() => []);
      if (code && watching && video.srcObject === stream) {
        const type = FORMATS.find(([, theirs]) => theirs === code.format)?.[0] ?? code.format;
        onCode({ data: code.rawValue, type });
      }
      await new Promise((resolve) => setTimeout(resolve, READ_EVERY_MS));
    }
  }

  watch().catch((error: Error) => watching && onError(error));
  return () => {
    watching = false;
  };
}
