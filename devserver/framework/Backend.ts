/*
 * Runs a whole back end in memory: it turns a `Request` into an answer, or into a dropped
 * connection. The feature files are loaded once with the module, and each instance lets them
 * declare their endpoints against its own clock, files and state. A call is read, logged, routred
 * by path and body kind, passed through a fault if one is active, and then served by its handler.
 * Refusals are thrown as `Answer` objects and sent as normal answers, while other errors are
 * collected in `problems` and answered with status 500.
 */
import { join } from 'node:path';
import type { ConfigType } from 'dayjs';
import { Answer, bare, refuse, success } from './answers';
import { Clock } from './Clock';
import { discover } from './discover';
import { DROPPED, Faults, type Outcome } from './Faults';
import { FileStore } from './FileStore';
import {
  type BodyKind,
  type Call,
  type EndpointOptions,
  Endpoints,
  type Fields,
  type Handler,
  type State,
  type World,
} from './feature';
import { type ReceivedBody, readBody } from './readBody';
import { servicePrefix, splitAddress } from './services';
import { sessions } from './sessions';

export interface LoggedRequest {
  path: string;
  /** The JSON value, the fields of a form or an upload, or the query of a request without a body. */
  body: unknown;
  query: Fields;
  headers: Fields;
}

interface Endpoint extends EndpointOptions {
  kind: BodyKind;
  path: string;
  run(body: ReceivedBody, call: Call): unknown;
}

const SIGNED_OUT = -2;

/**
 * Looks at every export of each feature file, so one file may hold several `Endpoints`; other
 * exports are skipped.
 */
const features = discover(join(__dirname, '../features'), /(?<!\.test)\.ts$/)
  .flatMap(({ exported }) => exported)
  .filter((value) => value instanceof Endpoints);

/** One fleet with its own state, time and faults. `listen` puts it on a port. */
export class Backend implements World {
  readonly clock = new Clock();
  readonly files = new FileStore();
  readonly faults = new Faults();
  readonly requests: LoggedRequest[] = [];
  /** Calls that a real back end would not understand, and handlers that threw. Any of them fails a test. */
  readonly problems: string[] = [];
  /**
   * Keyed by the `State` object itself, so two states with equal contents stay apart.
   */
  private readonly states = new Map<State<unknown>, unknown>();
  private readonly endpoints: Endpoint[] = [];

  constructor(private readonly options: { now?: ConfigType; onProblem?: (problem: string) => void } = {}) {
    if (options.now) this.clock.set(options.now);
    // Takes the body kind and the way to pick the handler's argument first, and gives back the
    // function that features call with path and handler.
    const declare =
      <Body>(kind: BodyKind, argument: (body: ReceivedBody, call: Call) => Body) =>
      (path: string, handler: Handler<Body>, options?: EndpointOptions) => {
        this.endpoints.push({ ...options, kind, path, run: (body, call) => handler(argument(body, call), call) });
      };
    for (const feature of features) {
      feature.declare({
        clock: this.clock,
        files: this.files,
        use: this.use,
        // Wrapped, unlike the others, so that each declaration can choose its own `Body` type. The
        // cast checks nothing at run time.
        json: <Body>(path: string, handler: Handler<Body>, options?: EndpointOptions) =>
          declare('json', (body) => body.json as Body)(path, handler, options),
        form: declare('form', (body) => body.fields),
        query: declare('query', (_, call) => call.query),
        get: declare('get', (_, call) => call.query),
        none: declare('none', () => undefined),
        upload: declare('upload', ({ files, fields }) => ({ files, fields })),
      });
    }
  }

  /**
   * An arrow function, because it is handed to features detached from the instance and would lose
   * `this` as a method.
   */
  readonly use = <Value>(state: State<Value>): Value => {
    // The value is stored after its seed returns. A seed may use other states, but two that use
    // each other would recurse without end.
    if (!this.states.has(state)) this.states.set(state, state.seed(this));
    return this.states.get(state) as Value;
  };

  /** The bodies sent to a path so far, oldest first. */
  sent(path: string) {
    return this.requests.filter((request) => request.path === path).map((request) => request.body);
  }

  async handle(request: Request): Promise<Outcome> {
    const outcome = await this.answer(request);
    // The header follows the simulated clock, so an app that reads it sees the time that was set.
    // A dropped call has no headers to fill.
    if (outcome !== DROPPED) outcome.headers.date = this.clock.now().toDate().toUTCString();
    return outcome;
  }

  private async answer(request: Request): Promise<Outcome> {
    const url = new URL(request.url);
    const { prefix, path } = splitAddress(url.pathname);
    const query = Object.fromEntries(url.searchParams);
    const headers: Fields = Object.fromEntries(request.headers);
    try {
      const body = await readBody(request);
      const [kind] = body.fits;
      // An empty POST looks like kind "none" first, so its query is logged, while "{}" is logged
      // as JSON.
      const logged = kind === 'json' ? body.json : kind === 'form' || kind === 'upload' ? body.fields : query;
      // Logged before routing, so unknown paths and refused calls show up in `sent` too. A body
      // that fails to parse does not get this far.
      this.requests.push({ path, body: logged, query, headers });

      const endpoint = this.route(prefix, path, body);
      const serve = () => this.serve(endpoint, body, { path, query, headers });
      // Without a fault the optional call gives undefined and the call is served directly. The
      // `await` keeps a later rejection inside this `try`.
      return await (this.faults.find(path)?.(serve) ?? serve());
    } catch (error) {
      // A page that closes in mid-request leaves half a body behind.
      return request.signal.aborted ? bare({}, 400) : this.report(path, error);
    }
  }

  private route(prefix: string, path: string, { fits }: ReceivedBody) {
    const candidates = this.endpoints.filter((endpoint) =>
      endpoint.path.endsWith('/*') ? path.startsWith(endpoint.path.slice(0, -1)) : endpoint.path === path,
    );
    if (candidates.length === 0) throw new Error('no such endpoint');
    if (prefix !== servicePrefix(path)) throw new Error(`is under "${servicePrefix(path)}", not "${prefix}"`);
    // Follows the order of `fits`, so where a path is declared for several kinds, an empty body
    // reaches "none" before "json".
    const [endpoint, twin] = fits.flatMap((fit) => candidates.filter(({ kind }) => kind === fit));
    if (!endpoint) throw new Error(`takes ${candidates.map(({ kind }) => kind).join(' or ')}, not ${fits[0]}`);
    if (twin?.kind === endpoint.kind) throw new Error('is declared twice');
    return endpoint;
  }

  private async serve(endpoint: Endpoint, body: ReceivedBody, call: Omit<Call, 'user'>) {
    const signedIn = () =>
      this.use(sessions).get(call.headers['x-auth'] ?? '') ?? refuse('登录已失效，请重新登录', SIGNED_OUT);
    try {
      // Checked up front for endpoints that are not public. A public one is refused only if its
      // handler reads `user`, as the getter looks up the session at that moment.
      if (!endpoint.public) signedIn();
      const caller = {
        get user() {
          return signedIn();
        },
      };
      // Under Jest a spread would read the getter, and so refuse every public call.
      const result = await endpoint.run(body, Object.assign(caller, call));
      // A handler that returns nothing still gives code 1, with `data` null.
      return result instanceof Answer ? result : success({ data: result ?? null });
    } catch (error) {
      return error instanceof Answer ? error : this.report(call.path, error);
    }
  }

  /**
   * The answer has a message but no `code`, which sets it apart from a business refusal, sent with
   * status 200 and a code.
   */
  private report(path: string, error: unknown) {
    const problem = `${path}: ${error instanceof Error ? error.message : error}`;
    this.problems.push(problem);
    this.options.onProblem?.(problem);
    return bare({ message: problem }, 500);
  }
}
