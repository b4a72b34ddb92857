import type { RouteName } from '@/core/navigation/types';
import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from './Phone';
import { loadSamples } from './samples';
import { test } from './test';

interface Visit {
  phone: Phone;
  backend: Backend;
  route: string;
  /** Opens the route afresh; `justBefore` runs once the routes below it have loaded. */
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
  for (const { feature, route, becomes, role, path } of loadSamples()) {
    test(`${feature} ${route}`, async ({ backend, signIn, startApp }) => {
      const steps = path(backend);
      const phone = await (role ? signIn(role) : startApp());
      await phone.firstRoute();
      await phone.settle();

      async function arrive(justBefore?: () => void) {
        for (const [index, step] of steps.entries()) {
          await dismissAlerts(phone);
          if (step.route === route) justBefore?.();
          // Alone in the stack, the route is not slowed by the home screen's calls. A modal route cannot stand alone.
          if (index === 0) await phone.control('reset', step.route, step.params);
          if (index > 0 || ![step.route, becomes].includes((await phone.route()) as RouteName))
            await phone.control('navigate', step.route, step.params);
          await phone.settle();
        }
      }

      await body({ phone, backend, route: becomes ?? route, arrive });
    });
  }
}
