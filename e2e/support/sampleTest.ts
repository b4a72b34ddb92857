import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from './Phone';
import { loadSamples } from './samples';
import { test } from './test';

interface Visit {
  phone: Phone;
  backend: Backend;
  route: string;
  /** Starts afresh from the first screen and opens the route; `justBefore` runs once the routes below it have loaded. */
  arrive(justBefore?: () => void): Promise<void>;
}

export async function dismissAlerts(phone: Phone) {
  for (let alerts = 0; alerts < 5 && (await phone.alert.count()) > 0; alerts += 1) {
    await phone.alert.getByRole('button').first().dispatchEvent('click');
    await phone.settle();
  }
}

/** Declares one test for each sampled route. */
export function testEachRoute(body: (visit: Visit) => Promise<void>) {
  for (const { feature, route, role, path } of loadSamples()) {
    test(`${feature} ${route}`, async ({ backend, signIn, startApp }) => {
      const steps = path(backend);
      const phone = await (role ? signIn(role) : startApp());
      const firstRoute = await phone.firstRoute();

      async function arrive(justBefore?: () => void) {
        if ((await phone.route()) !== firstRoute) await phone.control('reset', firstRoute);
        for (const step of steps) {
          await phone.settle();
          await dismissAlerts(phone);
          if (step.route === route) justBefore?.();
          if (step.route === firstRoute) await phone.control('reset', firstRoute);
          await phone.openUnchecked(step.route, step.params);
        }
        await phone.settle();
      }

      await body({ phone, backend, route, arrive });
    });
  }
}
