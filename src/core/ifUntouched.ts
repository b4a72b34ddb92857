import { isSameData } from './isSameData';

/**
 * For an answer that comes late, such as the phone's position: `write` runs only while what `read` gives is as it was when
 * the answer was asked for, so that nothing typed meanwhile is replaced.
 */
export function ifUntouched<Args extends unknown[]>(read: () => unknown, write: (...args: Args) => unknown) {
  const before = read();
  return (...args: Args) => {
    if (isSameData(read(), before)) write(...args);
  };
}
