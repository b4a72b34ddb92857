import { dirname, join } from 'node:path';
import type { RouteName, RouteParams } from '@/core/navigation/types';
import type { Role } from '../../devserver/fleet/people';
import type { Backend } from '../../devserver/framework/Backend';
import { discover } from '../../devserver/framework/discover';

interface Sample<Params> {
  /** Who opens it; the driver unless named. `null` is nobody signed in. */
  as?: Role | null;
  /** A function can read and arrange the back end's state. */
  params?: Params | ((backend: Backend) => Params);
  /** A route to open first, with its own sample, for a screen that shows what that one loaded. */
  via?: RouteName;
  /** The route with which this one replaces itself. */
  becomes?: RouteName;
  /** The button that leads back from a screen that ignores the back key by design. */
  leftBy?: string;
  /** It can be used without what it asks for as it opens, so it need not offer to ask again. */
  needsNoAnswer?: boolean;
  /** Labels that the Android render presses in turn, to draw the tabs and panels that do not show at first. */
  presses?: string[];
}

type SampleTable = { [Name in RouteName]?: Sample<RouteParams[Name]> };

class Samples {
  constructor(readonly table: Record<string, Sample<object | undefined>>) {}
}

/** How the sweep, the Android render and the screenshots open a feature's routes. Export it from a `samples.ts`. */
export const defineSamples = (table: SampleTable) => new Samples({ ...table });

export interface RouteSample {
  feature: string;
  route: string;
  becomes?: RouteName;
  leftBy?: string;
  needsNoAnswer?: boolean;
  role: Role | null;
  presses: string[];
  /** The routes to open, this one last. */
  path(backend: Backend): { route: RouteName; params?: object }[];
}

/** What lies under the routes, to go back to. Unlike the home screen, these send no calls that would slow a visit. */
export const floorUnder = (steps: { route: RouteName }[]): RouteName =>
  steps.some(({ route }) => route === 'EditPassWord') ? 'NaviOverlayDemo' : 'EditPassWord';

/** The samples of the folders named in FEATURES, or else all. */
export function loadSamples(): RouteSample[] {
  const all = discover(join(__dirname, '..'), /^(?!support\/).+\/samples\.ts$/).flatMap(({ file, exported }) =>
    exported
      .filter((value) => value instanceof Samples)
      .flatMap(({ table }) => Object.entries(table))
      .map(([route, sample]) => ({ feature: dirname(file), route: route as RouteName, ...sample })),
  );

  function path(route: RouteName, backend: Backend): ReturnType<RouteSample['path']> {
    const { via, params } = all.find((sample) => sample.route === route) ?? {};
    const before = via ? path(via, backend) : [];
    return [...before, { route, params: typeof params === 'function' ? params(backend) : params }];
  }

  const chosen: string[] = process.env.FEATURES?.split(',').filter(Boolean) ?? [];
  return all
    .filter(({ feature }) => chosen.length === 0 || chosen.some((name) => `${feature}/`.startsWith(`${name}/`)))
    .map(({ feature, route, becomes, leftBy, needsNoAnswer, presses = [], as: role = 'driver' }) => ({
      feature,
      route,
      becomes,
      leftBy,
      needsNoAnswer,
      role,
      presses,
      path: (backend) => path(route, backend),
    }));
}
