import type { Browser, CDPSession, Page } from '@playwright/test';
import type { Role } from '../devserver/fleet/people';
import { Backend } from '../devserver/framework/Backend';
import { listen } from '../devserver/listen';
import { Phone } from '../e2e/support/Phone';
import { signedInStorage } from '../e2e/support/signedInStorage';
import { TEST_START } from '../e2e/support/testStart';

const SLOWDOWN = 4;

/** A page with empty caches and storage, on one of the builds, with a back end of its own. */
export class Device {
  readonly phone: Phone;

  private constructor(
    readonly page: Page,
    readonly devTools: CDPSession,
    readonly backend: Backend,
    private readonly server: { close(): void },
  ) {
    const phones: Phone[] = [];
    this.phone = new Phone(page, backend, phones);
    phones.push(this.phone);
  }

  static async create(browser: Browser, webRoot: string) {
    const backend = new Backend({ now: TEST_START });
    const server = await listen(backend, { port: 0, webRoot });
    const context = await browser.newContext({
      baseURL: server.origin,
      viewport: { width: 390, height: 844 },
      locale: 'zh-CN',
      timezoneId: process.env.TZ,
      permissions: ['camera'],
    });
    // tsx wraps named functions in a helper, also inside those that are sent to the page.
    await context.addInitScript('window.__name = (fn) => fn');
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
    return new Device(page, devTools, backend, server);
  }

  /** Starts the app for timing: the page's clock is the real one, and requests keep their pause. */
  async startInRealTime(role: Role) {
    await this.phone.prepare({ storage: signedInStorage(this.backend, role) });
    await this.page.goto('/');
    await this.phone.firstRoute();
  }

  /** Starts the app for counting: time passes on command, as in a journey. */
  async startOnTestClock(role: Role | null) {
    await this.phone.switchOn({ storage: role ? signedInStorage(this.backend, role) : {} });
    await this.phone.firstRoute();
    await this.phone.settle();
  }

  slowDown() {
    return this.devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  }

  /** Waits in real time until the back end has heard nothing for longer than the pause before a request. */
  async rest() {
    for (let heard = -1; heard !== this.backend.requests.length; ) {
      heard = this.backend.requests.length;
      await this.page.waitForTimeout(600);
      await this.page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve, { timeout: 2000 })));
    }
  }

  async metric(name: 'TaskDuration' | 'JSHeapUsedSize' | 'JSEventListeners') {
    const { metrics } = await this.devTools.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === name)?.value ?? Number.NaN;
  }

  async close() {
    await this.page.context().close();
    this.server.close();
  }
}

export async function withDevice<Result>(browser: Browser, webRoot: string, use: (device: Device) => Promise<Result>) {
  const device = await Device.create(browser, webRoot);
  return use(device).finally(() => device.close());
}
