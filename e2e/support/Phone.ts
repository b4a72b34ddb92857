import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { expect, type Locator, type Page } from '@playwright/test';
import type { RouteArgs, RouteName } from '@/core/navigation/types';
import type { HistoryKind, PhoneControls } from '@/platform/phone';
import { centres, type Site } from '../../devserver/fleet/sites';
import type { Backend } from '../../devserver/framework/Backend';
import { splitAddress } from '../../devserver/framework/services';
import { trackBrowserWork } from './browserWork';
import { SHOTS } from './folders';
import { PATIENCE } from './patience';
import { watchPage } from './watchPage';

export interface PhoneOptions {
  /** Stored before the app starts. */
  storage?: Record<string, string>;
  /** Where the phone is; by default at the Shanghai centre. */
  at?: Pick<Site, 'latitude' | 'longitude'>;
  /** Keeps the 300 ms pause before each request, which is otherwise skipped. */
  requestPause?: boolean;
  /** Runs the build as one of this environment instead of "Develop". */
  environment?: 'Test' | 'Staging';
}

type Target = string | RegExp | Locator;
type Files = Parameters<Locator['setInputFiles']>[0];

const BUTTON_FREEZE = 2000;
/** Longer than the debounce of a search and than React's delay before it reveals a screen that has just loaded. */
const SETTLE_STEP = 350;
/** So much time must not pass over a call that is being answered, or it may run into the app's time limit. */
const LONG_TIME = 10_000;
const POLL = { intervals: [20, 50, 100] };
/** `LAG=300` holds up each request and each piece of the browser's own work by up to that many milliseconds. */
const LAG = Number(process.env.LAG ?? 0);
const PHOTO = join(__dirname, 'photo.jpg');
/** Android's status bar and three-button bar, which lie over the app. */
export const SYSTEM_BARS = { top: 32, bottom: 48 };
const DRAWN_BARS = `html:has(#root)::after {
  content: ''; position: fixed; inset: 0; z-index: 2147483647;
  border: solid rgb(0 0 0 / 25%); border-width: ${SYSTEM_BARS.top}px 0 ${SYSTEM_BARS.bottom}px;
}`;

/** The app in one browser page, with the words that journeys are written in. */
export class Phone {
  private readonly watch;
  private toastsSeen = 0;
  private callbacks = 0;

  constructor(
    readonly page: Page,
    private readonly backend: Backend,
    /** Every phone of the test; time passes for all alike. */
    private readonly phones: Phone[],
  ) {
    this.watch = watchPage(page);
  }

  get errors() {
    return this.watch.errors;
  }

  async switchOn({ requestPause = false, environment, ...options }: PhoneOptions) {
    if (environment) await this.changeEnvironment(environment);
    await this.page.clock.install({ time: this.backend.clock.now().toDate() });
    await this.prepare(options);
    const browser = await this.page.context().newCDPSession(this.page);
    await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: SYSTEM_BARS });
    await this.page.addInitScript(trackBrowserWork, LAG);
    if (LAG > 0)
      await this.page.context().route('**', (route) => sleep(Math.random() * LAG).then(() => route.fallback()));
    if (!requestPause) await this.page.addInitScript(skipRequestPause);
    await this.page.goto('/');
  }

  /** Sets what the app finds when it first starts. */
  async prepare({ storage = {}, at = centres.shanghai }: Pick<PhoneOptions, 'storage' | 'at'>) {
    await this.page.addInitScript(prepareStorage, { storage, position: JSON.stringify(at) });
  }

  /** Ends the app and starts it again with what it has stored. */
  async restart() {
    this.toastsSeen = 0;
    await this.page.reload();
    this.watch.pending.clear();
  }

  /** Works one of the controls of `window.phone`: `control('setPosition', site)`. */
  async control<Name extends keyof PhoneControls>(name: Name, ...args: Parameters<PhoneControls[Name]>) {
    const exists = (name: string) => name in (window.phone ?? {});
    await expect.poll(() => this.page.evaluate(exists, String(name)), POLL).toBe(true);
    const result = await this.page.evaluate(callControl, { name: String(name), json: await this.serialise(args) });
    return result as Awaited<ReturnType<PhoneControls[Name]>>;
  }

  /** Opens a route over the current one. A function among the parameters is called back here, in the test. */
  async open(...[route, params]: RouteArgs) {
    await this.firstRoute();
    await this.finishWork();
    await this.control('navigate', route, params);
    await this.expectRoute(route);
  }

  route() {
    return this.page.evaluate(() => window.phone?.currentRoute?.());
  }

  /** Waits until the app has started, and gives the route that it shows. */
  async firstRoute() {
    await expect.poll(async () => this.errors[0] ?? (await this.route()), POLL).toBeDefined();
    expect(this.errors, 'errors while starting').toEqual([]);
    return (await this.route()) as RouteName;
  }

  /** The visible element with this text; of several, the topmost. */
  text(text: string | RegExp) {
    return this.page.getByText(text).filter({ visible: true }).last();
  }

  /** The button with exactly this name, or whatever else is labelled or reads so; of several, the topmost. */
  button(name: string | RegExp) {
    const exact = { exact: true };
    return this.page
      .getByRole('button', { name, ...exact })
      .or(this.page.getByLabel(name, exact))
      .or(this.page.getByText(name, exact))
      .filter({ visible: true })
      .last();
  }

  /** The input with this label or placeholder. */
  field(name: string | RegExp) {
    const named = this.page.getByLabel(name, { exact: true }).or(this.page.getByPlaceholder(name, { exact: true }));
    return named.and(this.page.locator('input, textarea')).filter({ visible: true }).last();
  }

  async fill(name: string | RegExp, value: string) {
    await this.field(name).waitFor();
    await this.finishWork();
    await this.field(name).fill(value);
  }

  /**
   * Presses as an unhurried user would. Two seconds pass first, in which the calls under way are answered and a
   * button's freeze and any animation end.
   */
  async tap(target: Target) {
    const locator = typeof target === 'string' || target instanceof RegExp ? this.button(target) : target;
    await locator.waitFor();
    await this.finishWork();
    await this.jump(BUTTON_FREEZE);
    await this.finishWork();
    await locator.click();
  }

  back() {
    return this.control('pressBack');
  }

  /** Taps what opens the camera, the album or the document picker, and answers it; by default with one photo. */
  async pick(target: Target, files: Files = PHOTO) {
    const [chooser] = await Promise.all([this.page.waitForEvent('filechooser'), this.tap(target)]);
    await chooser.setFiles(files);
  }

  /** Lets time pass, firing every timer on the way. */
  async wait(milliseconds: number) {
    for (let left = milliseconds; left > 0; left -= LONG_TIME) {
      if (milliseconds >= LONG_TIME) await this.finishEveryonesWork();
      await this.passTime('runFor', Math.min(left, LONG_TIME));
    }
  }

  /** Skips time as a sleeping phone does: each timer that fell due fires once. */
  async jump(milliseconds: number) {
    if (milliseconds >= LONG_TIME) await this.finishEveryonesWork();
    await this.passTime('fastForward', milliseconds);
  }

  /**
   * The app's clock also runs by itself, so a slow machine adds time between steps. Where a step must come within
   * moments of another, put them in here: time then passes only by `tap`, `wait`, `jump` and `settle`.
   */
  async withClockStopped(steps: () => Promise<unknown>) {
    const { clock } = this.page;
    const now = await this.page.evaluate(() => Date.now());
    // A clock refuses to pause at a time that it has passed, so it is pinned to that time first.
    await clock.setFixedTime(now);
    await clock.pauseAt(now);
    await clock.setSystemTime(now);
    await steps();
    await clock.resume();
  }

  /** Waits until the app has stopped asking for things. Use it before asserting that something did not happen. */
  async settle() {
    let before = await this.activity();
    for (let quietRounds = 0, round = 0; quietRounds < 2; round += 1) {
      if (round === 40) throw new Error('The app keeps sending requests.');
      if (before.pending.length > 0) await this.finishWork();
      await this.jump(SETTLE_STEP);
      const after = await this.activity();
      quietRounds = after.started === before.started && after.pending.length === 0 ? quietRounds + 1 : 0;
      before = after;
    }
  }

  get alert() {
    return this.page.getByRole('alertdialog');
  }

  /** Expects a system alert that contains the text, and presses one of its buttons. */
  async answerAlert(text: string | RegExp, button = '确定') {
    await expect(this.alert).toContainText(text);
    await this.alert.getByRole('button', { name: button, exact: true }).click();
  }

  history(kind: HistoryKind) {
    return this.control('history', kind);
  }

  /** Expects a toast since the last one expected, even if it has gone again. */
  async expectToast(text: string | RegExp) {
    await expect(async () => {
      const fresh = (await this.history('toast')).slice(this.toastsSeen);
      const index = fresh.findIndex((toast) => (typeof text === 'string' ? toast === text : text.test(toast)));
      expect(index, `toast "${text}" among ${JSON.stringify(fresh)}`).not.toBe(-1);
      this.toastsSeen += index + 1;
    }).toPass({ ...POLL, timeout: PATIENCE });
  }

  expectText(...texts: (string | RegExp)[]) {
    return Promise.all(texts.map((text) => expect(this.text(text)).toBeVisible()));
  }

  expectRoute(route: RouteName) {
    return expect.poll(() => this.route(), POLL).toBe(route);
  }

  /** Expects the latest body sent to a path to equal this one. Form fields are texts. */
  expectSent(path: string, body: unknown) {
    return expect.poll(() => this.backend.sent(path).at(-1), { ...POLL, message: `sent to ${path}` }).toEqual(body);
  }

  stored(key: string) {
    return this.page.evaluate((key) => localStorage.getItem(key), key);
  }

  async screenshot(name: string, folder = SHOTS) {
    await this.settle();
    await this.page.screenshot({ path: join(folder, `${name}.png`), style: DRAWN_BARS });
  }

  private finishWork() {
    return expect
      .poll(async () => (await this.activity()).pending, { ...POLL, message: 'still under way' })
      .toEqual([]);
  }

  private finishEveryonesWork() {
    return Promise.all(this.phones.map((phone) => phone.finishWork()));
  }

  /** What the page has begun and not finished, but for hanging calls, once its queued renders and effects have run. */
  private async activity() {
    const work = await this.page.evaluate(workOnceIdle);
    const requests = [...this.watch.pending].map((request) => request.url());
    const hangs = (job: string) =>
      this.backend.faults.isHanging(splitAddress(new URL(job, this.page.url()).pathname).path);
    return {
      started: this.watch.started + work.started,
      pending: [...requests, ...work.pending].filter((job) => !hangs(job)),
    };
  }

  /** The settings lie in the first script as JSON, so a second build is not needed. */
  private changeEnvironment(environment: string) {
    return this.page.route('**/index-*.js', async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replace(/(APP_ENVIRONMENT[\\":]+)Develop/, `$1${environment}`);
      await route.fulfill({ response, body });
    });
  }

  private async passTime(how: 'runFor' | 'fastForward', milliseconds: number) {
    this.backend.clock.advance(milliseconds);
    await Promise.all(this.phones.map(({ page }) => page.clock[how](milliseconds)));
  }

  private async serialise(args: unknown[]) {
    const exposed: Promise<unknown>[] = [];
    const json = JSON.stringify(args.slice(0, args.findLastIndex((arg) => arg !== undefined) + 1), (_, value) => {
      if (typeof value !== 'function') return value;
      const callback = `testCallback${this.callbacks++}`;
      exposed.push(this.page.exposeFunction(callback, value));
      return { testCallback: callback };
    });
    await Promise.all(exposed);
    return json;
  }
}

// These run in the page.

function prepareStorage({ storage, position }: { storage: Record<string, string>; position: string }) {
  if (window !== window.top || !location.host || sessionStorage.getItem('test.prepared')) return;
  sessionStorage.setItem('test.prepared', 'yes');
  sessionStorage.setItem('phone.position', position);
  for (const [key, value] of Object.entries(storage)) localStorage.setItem(key, value);
}

/** Only a bare `sleep(300)` is shortened, whose callback is a promise's own `resolve`; debounces keep their time. */
function skipRequestPause() {
  const { setTimeout } = window;
  Object.assign(window, {
    setTimeout: (callback: () => void, delay?: number, ...args: unknown[]) => {
      const isPause = delay === 300 && callback.name === '' && String(callback).includes('[native code]');
      return setTimeout(callback, isPause ? 0 : delay, ...args);
    },
  });
}

function callControl({ name, json }: { name: string; json: string }): unknown {
  const args = JSON.parse(json, (_, value) => (value?.testCallback ? Reflect.get(window, value.testCallback) : value));
  return Reflect.get(window.phone, name)(...args);
}

/** Messages, unlike timers, are not under the test's clock. */
async function workOnceIdle() {
  for (let turn = 0; turn < 10; turn += 1) {
    await new Promise((resolve) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = resolve;
      port2.postMessage(null);
    });
  }
  // The benchmark times pages that were started without the tracker.
  return window.browserWork ?? { started: 0, pending: [] };
}
