/*
 * Finds and fetches a newer build of the page by comparing script addresses. `check` stores the
 * new ones, `download` fetches those, and `switchVersion` reloads, so they are called in that
 * order.
 */
import { downloadBlob } from './downloadBlob.web';
import type { HotUpdateClient } from './hotUpdate';
import { settings } from './settings';
import { CALL_LIMIT_MS, withTimeLimit } from './timeLimit';

/**
 * The attribute as written, not the resolved `src`, so that both documents compare alike.
 */
const scriptsOf = (page: Document) =>
  Array.from(page.querySelectorAll('script[src]'), (script) => script.getAttribute('src') ?? '');

let newScripts: string[] = [];

/** Scripts are named after their content, so there is an update when the page as served now names another one. */
export const hotUpdateClient: HotUpdateClient = {
  async check() {
    const html = await withTimeLimit(CALL_LIMIT_MS, async (signal) =>
      (await fetch(window.location.pathname, { cache: 'no-store', signal })).text(),
    );
    const running = scriptsOf(document);
    // With `a.js` running and `b.js` served, this keeps `b.js`, which also becomes the id.
    newScripts = scriptsOf(new DOMParser().parseFromString(html, 'text/html')).filter((src) => !running.includes(src));
    return { update: newScripts.length > 0, id: newScripts.at(-1) };
  },
  async download() {
    // The blobs are dropped; one script that cannot be fetched rejects the whole call.
    await Promise.all(newScripts.map((src) => downloadBlob(src)));
    return true;
  },
  switchVersion: async () => window.location.reload(),
  getInstalledVersion: async () => (settings.HOT_UPDATE_NAME ? { name: settings.HOT_UPDATE_NAME } : undefined),
};
