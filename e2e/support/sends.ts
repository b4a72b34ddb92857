import { dirname, join } from 'node:path';
import type { Role } from '../../devserver/fleet/people';
import type { Backend } from '../../devserver/framework/Backend';
import { discover } from '../../devserver/framework/discover';
import type { Phone } from './Phone';

interface Send {
  /** Who sends it; the driver unless named. */
  as?: Role;
  /** The call whose answer gets lost. */
  path: string;
  /** Puts there what must not be taken for it, such as an older one of his and a colleague's with the same entries. */
  alike?(backend: Backend): void;
  /** Opens and fills the form. */
  fill(phone: Phone, backend: Backend): Promise<unknown>;
  /** Presses its button, and answers what the form itself asks. */
  press(phone: Phone): Promise<unknown>;
  /** How often the back end has carried it out: mostly a count of records. */
  stored(backend: Backend): number;
  /** Whether it can be pressed again, where what the app has read since may no longer offer it. */
  isOffered?(phone: Phone): Promise<boolean>;
}

class Sends {
  constructor(readonly table: Record<string, Send>) {}
}

/** What a feature sends, for the journeys that lose its answers. Export it from a `sends.ts`. */
export const defineSends = (table: Record<string, Send>) => new Sends(table);

/** The sends of the folders named in FEATURES, or else all. */
export function loadSends() {
  const chosen: string[] = process.env.FEATURES?.split(',').filter(Boolean) ?? [];
  return discover(join(__dirname, '..'), /^(?!support\/).+\/sends\.ts$/)
    .map(({ file, exported }) => ({
      feature: dirname(file),
      tables: exported.filter((value) => value instanceof Sends),
    }))
    .filter(({ feature }) => chosen.length === 0 || chosen.some((name) => `${feature}/`.startsWith(`${name}/`)))
    .flatMap(({ feature, tables }) =>
      tables.flatMap(({ table }) =>
        Object.entries(table).map(([name, send]) => ({ title: `${feature}: ${name}`, send })),
      ),
    );
}
