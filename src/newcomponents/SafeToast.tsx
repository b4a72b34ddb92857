/*
 * Keeps a queue of messages and puts the foremost on the overlay. `show` appends and calls
 * `processQueue`, which returns at once while a toast is displayed. When a toast's timer fires, it
 * removes the toast and calls `processQueue` again, so the queue drains by itself.
 */
import { addOverlay } from '@/components/kit/overlay';
import { type ToastType, ToastView } from './ToastView';

const DEFAULT_DURATION_MS = 3000;

type Message = string | null | undefined;

/** Shows coloured toasts one at a time; a message that arrives meanwhile waits for its turn. */
export class SafeToastUtil {
  private queue: { message: string; type: ToastType; duration: number }[] = [];
  /**
   * Also serves as the lock of the queue: while it is not null, nothing else is shown.
   */
  private displayed: { remove: () => void; timer: ReturnType<typeof setTimeout> } | null = null;

  show(message: Message, type: ToastType = 'info', duration = DEFAULT_DURATION_MS) {
    if (!message) return;
    this.queue.push({ message, type, duration });
    this.processQueue();
  }

  info(message: Message, duration?: number) {
    // An omitted `duration` is passed on as undefined, so the default in `show` applies.
    this.show(message, 'info', duration);
  }

  success(message: Message, duration?: number) {
    this.show(message, 'success', duration);
  }

  warning(message: Message, duration?: number) {
    this.show(message, 'warning', duration);
  }

  error(message: Message, duration?: number) {
    this.show(message, 'error', duration);
  }

  /** Removes the displayed toast and drops those that wait. */
  hide() {
    this.queue = [];
    this.removeDisplayed();
  }

  clear() {
    this.hide();
  }

  reinitialize() {
    this.hide();
  }

  /** Whether the overlay takes a toast. */
  isWorking(): boolean {
    // Bypasses the queue: a test toast is added and removed at once, and false means that one of
    // the two calls threw.
    try {
      const remove = addOverlay(<ToastView message="test" type="info" />);
      remove();
      return true;
    } catch {
      return false;
    }
  }

  processQueue() {
    if (this.displayed) return;
    const next = this.queue.shift();
    if (!next) return;
    // The time counts from display, not from `show`: of two default messages queued together, the
    // second stands from 3000 to 6000 ms.
    this.displayed = {
      remove: addOverlay(<ToastView message={next.message} type={next.type} />),
      timer: setTimeout(() => {
        this.removeDisplayed();
        this.processQueue();
      }, next.duration),
    };
  }

  private removeDisplayed() {
    // The timer must go with its toast, or it would later remove the next one. With nothing
    // displayed, all three steps do nothing.
    clearTimeout(this.displayed?.timer);
    this.displayed?.remove();
    this.displayed = null;
  }
}

export const SafeToast = new SafeToastUtil();
