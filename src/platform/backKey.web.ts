import type { Subscription } from './emitter';
import { exitApp } from './exitApp';
import { addPhoneControls } from './phone';

declare module './phone' {
  interface PhoneControls {
    pressBack(): void;
  }
}

let handlers: { handle: () => boolean }[] = [];

export function onBackKey(handle: () => boolean): Subscription {
  const entry = { handle };
  handlers = [entry, ...handlers];
  return {
    remove() {
      handlers = handlers.filter((other) => other !== entry);
    },
  };
}

export function passBackKey() {
  if (!handlers.some(({ handle }) => handle())) exitApp();
}

const isModalShown = () =>
  [...document.querySelectorAll('body > div:not(#root) [aria-modal="true"]')].some((modal) => modal.checkVisibility());

// Escape is the back key. As on Android, an alert swallows it and a modal gets it as its own request to close.
window.addEventListener(
  'keyup',
  (event) => {
    if (event.key !== 'Escape') return;
    const isAlertShown = document.querySelector('[role="alertdialog"]') !== null;
    if (!isAlertShown && isModalShown()) return;
    event.stopPropagation();
    if (!isAlertShown) passBackKey();
  },
  { capture: true },
);

addPhoneControls({
  pressBack: () => void document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true })),
});
