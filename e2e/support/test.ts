/*
 * Extends Playwright's test with a back end and with phones that reach it through a local server.
 * `signIn` builds on `startApp`, which builds on `backend`, and teardown runs in reverse: the
 * phones close and their errors are checked before the back end's problems are.
 */
import { test as base, expect } from '@playwright/test';
import type { Role } from '../../devserver/fleet/people';
import { Backend } from '../../devserver/framework/Backend';
import { listen } from '../../devserver/listen';
import { TEST_BUILD } from './folders';
import { Phone, type PhoneOptions } from './Phone';
import { signedInStorage } from './signedInStorage';
import { TEST_START } from './testStart';

interface Fixtures {
  /** When the test starts, for the back end and every phone: `test.use({ now: '2026-06-30 23:59:00' })`. */
  now: string;
  backend: Backend;
  /** A phone on which nobody is signed in. */
  startApp(options?: PhoneOptions): Promise<Phone>;
  /** A phone that shows that user's home screen, loaded. Call it again for a second phone. */
  signIn(role?: Role, options?: PhoneOptions): Promise<Phone>;
}

export const test = base.extend<Fixtures>({
  now: [TEST_START, { option: true }],

  backend: async ({ now }, use) => {
    const backend = new Backend({ now });
    await use(backend);
    // Runs after the test body; the set reports a repeated problem once.
    expect([...new Set(backend.problems)], 'calls that the back end could not serve').toEqual([]);
  },

  startApp: async ({ backend, browser }, use) => {
    // Port 0 lets the system pick a free port, so tests in parallel do not collide.
    const server = await listen(backend, { port: 0, webRoot: TEST_BUILD });
    const phones: Phone[] = [];
    await use(async (options = {}) => {
      const context = await browser.newContext({ baseURL: server.origin });
      const phone = new Phone(await context.newPage(), backend, phones);
      phones.push(phone);
      await phone.switchOn(options);
      return phone;
    });
    // The pages close before the server does, so that they do not see it vanish.
    await Promise.all(phones.map((phone) => phone.page.context().close()));
    server.close();
    expect([...new Set(phones.flatMap((phone) => phone.errors))], 'errors in the app').toEqual([]);
  },

  signIn: async ({ backend, startApp }, use) => {
    await use(async (role = 'driver', options = {}) => {
      // Storage from the options is spread last and wins: passing only `token` replaces the token
      // and keeps the other entries.
      const phone = await startApp({ ...options, storage: { ...signedInStorage(backend, role), ...options.storage } });
      await phone.firstRoute();
      await phone.settle();
      return phone;
    });
  },
});

export { expect };
