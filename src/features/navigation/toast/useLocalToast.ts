/*
 * Holds the state of a single toast and moves it through shown, fading and cleared by means of one
 * timer. Showing or hiding first cancels the pending step, so a newer toast replaces the older
 * one, whose `afterHide` then never runs.
 */
import { useEffect, useMemo, useState } from 'react';
import { useMounted } from '@/core/hooks/useMounted';
import type { ToastType } from '@/newcomponents/ToastView';

export const TOAST_MS = 4000;
export const FADE_MS = 300;

export interface ToastState {
  visible: boolean;
  message: string;
  type: ToastType;
}

const NO_TOAST: ToastState = { visible: false, message: '', type: 'info' };

/** One toast at a time for a layer over the navigation page. The owner draws `<LocalToast {...toastState} />`. */
export function useLocalToast() {
  const [toastState, setToastState] = useState(NO_TOAST);
  const mounted = useMounted();

  // Memoised so that the timer survives renders and the callers keep the same functions.
  const actions = useMemo(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const cleanup = () => clearTimeout(timer);

    function hideToast(afterHide?: () => void) {
      if (!mounted.current) return;
      cleanup();
      setToastState((state) => ({ ...state, visible: false }));
      // The message is cleared only after the fade. With the defaults a toast starts to hide at
      // 4000 ms, and is cleared and calls `afterHide` at 4300 ms.
      timer = setTimeout(() => {
        setToastState(NO_TOAST);
        afterHide?.();
      }, FADE_MS);
    }

    function showToast(message: string, type: ToastType = 'info', duration = TOAST_MS, afterHide?: () => void) {
      if (!mounted.current) return;
      cleanup();
      setToastState({ visible: true, message, type });
      timer = setTimeout(() => hideToast(afterHide), duration);
    }

    return { showToast, hideToast, cleanup };
  }, [mounted]);

  useEffect(() => actions.cleanup, [actions]);

  return { toastState, ...actions };
}
