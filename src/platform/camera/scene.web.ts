import { createObservable } from '../observable';
import { addPhoneControls } from '../phone';

declare module '../phone' {
  interface PhoneControls {
    /** Holds a QR code of this text before the camera, until something else is shown. */
    showQrCode(text: string): Promise<void>;
    /** The same for a picture, given by its address. */
    showPicture(url: string): Promise<void>;
    /** Takes away what was held, and mends a broken camera. */
    showNothing(): void;
    breakCamera(message: string): void;
  }
}

/** A picture held before the camera, the fault that keeps it from opening, or null for the real view. */
export type Scene = HTMLImageElement | Error | null;

export const scene = createObservable<Scene>(null);

async function showPicture(url: string) {
  const picture = Object.assign(new Image(), { src: url });
  await picture.decode();
  scene.set(picture);
}

addPhoneControls({
  showPicture,
  async showQrCode(text) {
    const { toDataURL } = await import('qrcode');
    await showPicture(await toDataURL(text, { scale: 8 }));
  },
  showNothing: () => scene.set(null),
  breakCamera: (message) => scene.set(new Error(message)),
});
