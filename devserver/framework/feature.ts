import type { Clock } from './Clock';
import type { FileStore } from './FileStore';
import type { User } from './User';

/** What seeds and endpoints can reach of the back end that they run in. */
export interface World {
  clock: Clock;
  files: FileStore;
  /** This back end's copy of a state, seeded on first use. */
  use<Value>(state: State<Value>): Value;
}

export interface State<Value> {
  seed(world: World): Value;
}

export const defineState = <Value>(seed: (world: World) => Value): State<Value> => ({ seed });

/** Text fields of a form or a query string. */
export type Fields<Name extends string = string> = Partial<Record<Name, string>>;

export interface UploadedFile {
  name: string;
  type: string;
  bytes: Uint8Array<ArrayBuffer>;
}

export interface UploadBody {
  files: UploadedFile[];
  fields: Fields;
}

export interface Call {
  /** The signed-in user. Reading it on a public endpoint without a token ends the call with code -2. */
  readonly user: User;
  path: string;
  query: Fields;
  headers: Fields;
}

export interface EndpointOptions {
  /** Needs no token. */
  public?: boolean;
}

export type Handler<Body> = (body: Body, call: Call) => unknown;

export type BodyKind = 'json' | 'form' | 'query' | 'none' | 'upload' | 'get';

/**
 * One function per way in which a request carries its argument; all but `get` are POST.
 * A path may end in "/*", and may be declared once for each kind that its callers use.
 */
export interface Declare {
  json<Body>(path: string, handler: Handler<Body>, options?: EndpointOptions): void;
  form(path: string, handler: Handler<Fields>, options?: EndpointOptions): void;
  query(path: string, handler: Handler<Fields>, options?: EndpointOptions): void;
  none(path: string, handler: Handler<unknown>, options?: EndpointOptions): void;
  upload(path: string, handler: Handler<UploadBody>, options?: EndpointOptions): void;
  get(path: string, handler: Handler<Fields>, options?: EndpointOptions): void;
}

export class Endpoints {
  constructor(readonly declare: (tools: Declare & World) => void) {}
}

/** Every export made with this in a file under `features/` is served; there is no list to join. */
export const defineEndpoints = (declare: Endpoints['declare']) => new Endpoints(declare);
