/*
 * Turns each route sample into a test with one phone and one back end, and hands the body an
 * `arrive` that it may call repeatedly. Each call goes back to a floor route and walks the
 * sample's steps from there, so visits share state but start alike.
 */
import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from './Phone';
import { floorUnder, loadSamples } from './samples';
import { test } from './test';

interface Visit {
  phone: Phone;
  backend: Backend;
  route: string;
  leftBy?: string;
  /** Opens the route afresh; `justBefore` runs once the routes below it have loaded. */
  arrive(justBefore?: () => void): Promise<void>;
}

export async function dismissAlerts(phone: Phone) {
  // The limit of five keeps an alert that returns after each press from looping forever.
  for (let alerts = 0; alerts < 5 && (await phone.alert.count()) > 0; alerts += 1) {
    await phone.alert.getByRole('button').first().dispatchEvent('click');
    await phone.settle();
  }
}

/** Declares one test for each sampled route. */
export function testEachRoute(body: (visit: Visit) => Promise<void>) {
  for (const { feature, route, becomes, leftBy, role, path } of loadSamples()) {
    test(`${feature} ${route}`, async ({ backend, signIn, startApp }) => {
      // Worked out once per test, before the phone starts, so a `params` function does not run
      // again on later arrivals.
      const steps = path(backend);
      const floor = floorUnder(steps);
      const phone = await (role ? signIn(role) : startApp());
      await phone.firstRoute();
      if (!role) await phone.settle();

      async function arrive(justBefore?: () => void) {
        await dismissAlerts(phone);
        await phone.control('reset', floor);
        await phone.expectRoute(floor);
        for (const step of steps) {
          await dismissAlerts(phone);
          // The steps before this one have settled, so a fault begun here spares their loading.
          if (step.route === route) justBefore?.();
          await phone.control('navigate', step.route, step.params);
          await phone.settle();
        }
      }

      await body({ phone, backend, route: becomes ?? route, leftBy, arrive });
    });
  }
}
