import { isSameIdList } from './finishedFileIds';

/**
 * Tells a control's own reports, coming back as its value, from values set by someone else.
 * It remembers every report not yet seen again, since a second upload may finish before the first one's echo arrives.
 */
export function createEchoFilter() {
  let awaited: (readonly string[])[] = [];
  return {
    reported(ids: readonly string[]) {
      awaited.push(ids);
    },

    /** To be asked once for each new value. */
    isEcho(ids: readonly string[]): boolean {
      const position = awaited.findLastIndex((report) => isSameIdList(report, ids));
      awaited = position < 0 ? [] : awaited.slice(position + 1);
      return position >= 0;
    },
  };
}
