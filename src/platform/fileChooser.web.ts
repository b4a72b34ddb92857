import { runErrand } from './errand';

interface FileChoice {
  accept: string;
  multiple?: boolean;
  /** On a phone this opens the camera; a desktop browser shows its file dialog all the same. */
  capture?: 'user' | 'environment';
}

/** Opens the browser's file dialog; gives no files when it is cancelled. */
export function chooseFiles({ accept, multiple = false, capture }: FileChoice): Promise<File[]> {
  const input = Object.assign(document.createElement('input'), { type: 'file', hidden: true, accept, multiple });
  if (capture) input.setAttribute('capture', capture);
  document.body.append(input);

  const choose = () =>
    new Promise<File[]>((resolve) => {
      input.addEventListener('change', () => resolve(Array.from(input.files ?? [])));
      input.addEventListener('cancel', () => resolve([]));
      // Unlike a click, this throws when the browser refuses the dialog, so the caller is not left waiting.
      input.showPicker();
    });
  return runErrand(choose).finally(() => input.remove());
}
