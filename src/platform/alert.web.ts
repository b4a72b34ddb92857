import type { AlertButton, AlertOptions } from './alert';
import { element, systemLayer } from './dom';

const buttonColors = { default: '#1677ff', cancel: '#666666', destructive: '#e5484d' };

let current: { mask: HTMLElement; onDismiss?: () => void } | undefined;

function closeCurrent() {
  const closed = current;
  current = undefined;
  closed?.mask.remove();
  return closed;
}

function drawButton({ text, style = 'default', onPress }: AlertButton) {
  const button = element(
    'button',
    {
      flex: '1',
      minHeight: '48px',
      padding: '4px 8px',
      border: 'none',
      outline: 'none',
      background: '#ffffff',
      color: buttonColors[style],
      font: 'inherit',
      fontSize: '16px',
      cursor: 'pointer',
    },
    text,
  );
  button.onclick = () => {
    closeCurrent();
    onPress?.();
  };
  return button;
}

/** As on Android, a new alert takes the place of one that still shows. */
export function alert({ title, message, buttons, cancelable, onDismiss }: AlertOptions): void {
  closeCurrent()?.onDismiss?.();

  const words = element(
    'div',
    { padding: '24px 20px 20px', overflowY: 'auto', whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' },
    element('div', { color: '#1a1a1a', fontSize: '17px', fontWeight: '600', lineHeight: '25px' }, title),
  );
  if (message) words.append(element('div', { marginTop: '8px', color: '#555555', fontSize: '14px' }, message));

  const dialog = element(
    'div',
    {
      display: 'flex',
      flexDirection: 'column',
      width: 'min(300px, 84vw)',
      maxHeight: '80vh',
      overflow: 'hidden',
      borderRadius: '14px',
      background: '#ffffff',
      lineHeight: '21px',
      textAlign: 'center',
    },
    words,
    element(
      'div',
      { display: 'flex', gap: '1px', paddingTop: '1px', background: '#e8e8e8' },
      ...buttons.map(drawButton),
    ),
  );
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title || (message ?? null);

  const mask = element('div', { ...systemLayer, background: 'rgba(0, 0, 0, 0.45)' }, dialog);
  mask.onclick = ({ target }) => {
    if (cancelable && target === mask) closeCurrent()?.onDismiss?.();
  };
  document.body.append(mask);
  current = { mask, onDismiss };
}

export const endAlerts = () => closeCurrent()?.onDismiss?.();
