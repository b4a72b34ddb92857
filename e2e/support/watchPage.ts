import type { Page, Request } from '@playwright/test';

/** A programming error that the app caught and logged, as an error boundary does. */
const isLoggedBug = (text: string) =>
  /\b(TypeError|ReferenceError|RangeError):|Minified React error/.test(text) && !text.includes('Failed to fetch');

/** Collects what must not happen in a page, and counts its requests. */
export function watchPage(page: Page) {
  const watch = { errors: [] as string[], started: 0, pending: new Set<Request>() };

  page.on('pageerror', (error) => watch.errors.push(error.stack || error.message));
  page.on('console', (message) => {
    if (message.type() === 'error' && isLoggedBug(message.text())) watch.errors.push(message.text());
  });
  page.on('request', (request) => {
    const { protocol, hostname } = new URL(request.url());
    if (!protocol.startsWith('http')) return;
    if (hostname !== '127.0.0.1') watch.errors.push(`Request to another host: ${request.url()}`);
    watch.started += 1;
    // A video's request stays open while it plays.
    if (request.resourceType() !== 'media') watch.pending.add(request);
  });
  page.on('response', (response) => {
    // An answer whose body nobody reads never finishes.
    if (response.request().resourceType() === 'fetch') watch.pending.delete(response.request());
  });
  page.on('requestfinished', (request) => watch.pending.delete(request));
  page.on('requestfailed', (request) => watch.pending.delete(request));
  return watch;
}
