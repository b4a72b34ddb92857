/*
 * Checks the back end by passing `Request` objects straight to `handle`, without a port. The tests
 * cover a served call and its log, calls that are recorded as problems, a call held back by a
 * fault, and agreement between the service prefixes here and the app's own host table. Each test
 * that sends calls makes a new `Backend`, so state, logs and faults do not carry over.
 */
import { appConfig } from '@/core/config';
import { resolveUrl } from '@/core/http/hosts';
import { accounts } from '../fleet/people';
import { Backend } from './Backend';
import { DROPPED } from './Faults';
import { servicePrefix } from './services';
import { issueToken } from './sessions';

const DRIVERS = '/api/orderModify/selectDriverList';

async function post(backend: Backend, address: string, body: string | FormData, signedIn = true) {
  // The token is issued in the same back end that gets the call, because sessions are state of one
  // instance.
  const headers = { 'x-auth': signedIn ? issueToken(backend, backend.use(accounts).driver) : 'stale' };
  const outcome = await backend.handle(new Request(`http://host${address}`, { method: 'POST', headers, body }));
  return outcome === DROPPED ? outcome : JSON.parse(String(outcome.body));
}

function form() {
  const fields = new FormData();
  fields.append('id', '张');
  return fields;
}

test('serves a call, logs it, and turns a stale token away', async () => {
  const backend = new Backend();
  expect(await post(backend, `/tms/mobile${DRIVERS}`, '{"id":"张"}')).toMatchObject({
    code: 1,
    data: [{ driverName: '张建国' }],
  });
  // Checked before the signed-out call below, which is logged as well and would add `{}` to this
  // list.
  expect(backend.sent(DRIVERS)).toEqual([{ id: '张' }]);
  expect(await post(backend, `/tms/mobile${DRIVERS}`, '{}', false)).toMatchObject({ code: -2 });
  expect(backend.problems).toEqual([]);
});

// The rows fail in turn on the path, the service prefix and, twice, the kind of body. Each answer
// is a bare message, hence no `code`.
test.each([
  ['/tms/mobile/api/orderModify/unknown', '{}', 'no such endpoint'],
  [`/tms/basicData${DRIVERS}`, '{}', 'is under "/tms/mobile"'],
  [`/tms/mobile${DRIVERS}`, form(), 'takes json, not form'],
  ['/tms/mobile/api/orderModify/selectTrailerId', '{"id":""}', 'takes form, not json'],
])('reports a wrong call of %s', async (address, body, problem) => {
  const backend = new Backend();
  expect(await post(backend, address, body)).not.toHaveProperty('code');
  expect(backend.problems).toEqual([expect.stringContaining(problem)]);
});

test('a call that hangs is served when the fault ends', async () => {
  const backend = new Backend();
  const release = backend.faults.hang(DRIVERS);
  const answer = post(backend, `/tms/mobile${DRIVERS}`, '{}');
  // The held call cannot settle by itself, so the 50 ms timer wins the race; `release` then serves
  // that same call.
  expect(await Promise.race([answer, new Promise((resolve) => setTimeout(resolve, 50, 'waiting'))])).toBe('waiting');
  release();
  expect(await answer).toMatchObject({ code: 1 });
});

test("agrees with the app's host table on every service", () => {
  for (const { label } of appConfig.hosts.filter(({ label }) => label.includes('api/'))) {
    const path = `${label.replace(/^\/?/, '/')}x`;
    expect(new URL(resolveUrl(path, 'driver', null)).pathname).toBe(servicePrefix(path) + path);
  }
});
