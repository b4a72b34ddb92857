import { isOwnPageShown } from '@/platform/navi/ownNavi';
import { toast } from '@/platform/toast';

/**
 * A push can open the task list above the navigation page. A second navigation started from there would lie beneath
 * it, and the screen that started the first would report its events.
 */
export const unlessNavigating =
  <Args extends unknown[]>(start: (...args: Args) => unknown) =>
  (...args: Args) => {
    if (isOwnPageShown()) toast.warning('请先返回并退出当前导航');
    else void start(...args);
  };
