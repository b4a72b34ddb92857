import { createObservable } from './observable';
import { recordHistory } from './phone';

export type ToastKind = 'info' | 'success' | 'warning' | 'error' | 'loading';

export interface Toast {
  kind: ToastKind;
  message: string;
}

/** The toast that `ToastHost` draws. A message covers a loading toast, which returns when the message has gone. */
export const visibleToast = createObservable<Toast | undefined>(undefined);

let notice: Toast | undefined;
let noticeTimer: ReturnType<typeof setTimeout> | undefined;
/** Whether the notice tells of what the user has done last. */
let isLatestWord = false;
let waits: Toast[] = [];
/** Shows a message that has been held back, unless another comes first. */
let showNext: (() => void) | undefined;

const publish = () => visibleToast.set(notice ?? waits.at(-1));

function hideNotice() {
  clearTimeout(noticeTimer);
  notice = undefined;
  publish();
  const show = showNext;
  showNext = undefined;
  show?.();
}

const notify =
  (kind: ToastKind) =>
  (message: string, seconds = 2): void => {
    if (!message) return;
    recordHistory('toast', message);
    clearTimeout(noticeTimer);
    noticeTimer = setTimeout(hideNotice, seconds * 1000);
    notice = { kind, message };
    isLatestWord = true;
    showNext = undefined;
    publish();
  };

export const toast = {
  info: notify('info'),
  success: notify('success'),
  warning: notify('warning'),
  error: notify('error'),

  /**
   * Tells why a call has failed. The word on what the user has just done keeps its time first, since a failed reading after it
   * would make that look like a failure, or hide why it is one.
   */
  failedCall(kind: 'info' | 'warning', message: string, seconds: number): void {
    const show = () => toast[kind](message, seconds);
    const isMoreTelling = notice?.kind === 'success' || (notice?.kind === 'info' && kind === 'warning');
    if (isLatestWord && isMoreTelling) showNext = show;
    else show();
  },

  /** Call it when the user sends something: if that fails, he is told at once, whatever he was told before. */
  makeWay(): void {
    isLatestWord = false;
  },

  /** Blocks touches until the returned function is called. */
  loading(message: string): () => void {
    const wait: Toast = { kind: 'loading', message };
    waits = [...waits, wait];
    hideNotice();
    return () => {
      waits = waits.filter((other) => other !== wait);
      publish();
    };
  },

  /** Takes down whatever shows, loading toasts included. */
  hide(): void {
    waits = [];
    showNext = undefined;
    hideNotice();
  },
};
