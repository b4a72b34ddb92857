import type { HotUpdateClient } from './hotUpdate';
import { settings } from './settings';

const scriptsOf = (page: Document) =>
  Array.from(page.querySelectorAll('script[src]'), (script) => script.getAttribute('src') ?? '');

let newScripts: string[] = [];

/** Scripts are named after their content, so there is an update when the page as served now names another one. */
export const hotUpdateClient: HotUpdateClient = {
  async check() {
    const html = await (await fetch(window.location.pathname, { cache: 'no-store' })).text();
    const running = scriptsOf(document);
    newScripts = scriptsOf(new DOMParser().parseFromString(html, 'text/html')).filter((src) => !running.includes(src));
    return { update: newScripts.length > 0, id: newScripts.at(-1) };
  },
  async download() {
    const responses = await Promise.all(newScripts.map((src) => fetch(src)));
    return responses.every((response) => response.ok);
  },
  switchVersion: async () => window.location.reload(),
  getInstalledVersion: async () => (settings.HOT_UPDATE_NAME ? { name: settings.HOT_UPDATE_NAME } : undefined),
};
