/*
 * Checks what `authToken` does with a stored token for each kind of answer, and how the site
 * look-up signs its request. The server is a fake, whereas the storage, the session and the two
 * models are used directly, so the tests compare the token in the state with the stored one. Every
 * test begins with the session ended and the token "old" in storage.
 */
import { createHash } from 'node:crypto';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { type FakeAnswer, fakeFetch } from '@/testing/fakeFetch';
import { getSiteByPhone } from '../api/access';
import { resetTo } from '../navigation/root';
import { endSession } from '../store/session';
import { globalModel } from './global';
import { users } from './users';

// Pauses made with `sleep` take no time here.
jest.mock('../async/sleep', () => ({ sleep: async () => {} }));
jest.mock('@/platform/toast', () => ({ toast: { failedCall: jest.fn() } }));
jest.mock('../navigation/root', () => ({ navigationHolder: {}, resetTo: jest.fn() }));

const user = { loginName: '100231', userName: '张伟' };
const accepted = { body: { code: 1, data: user } };
const refused = { body: { code: 9 } };
/**
 * A gateway error with a body that is not JSON: no verdict on the token, unlike `refused`.
 */
const unreachable = { body: 'Bad Gateway', status: 502 };

beforeEach(async () => {
  endSession();
  await storage.set('token', 'old');
});

test.each<[string, FakeAnswer, string | null]>([
  ['renewed', { ...accepted, headers: { 'x-auth': 'new' } }, 'new'],
  ['accepted without a new one', accepted, 'old'],
  ['refused', refused, null],
  ['not checked for want of a server', unreachable, null],
])('a stored token that is %s at start', async (_, answer, token) => {
  fakeFetch(() => answer);
  await globalModel.authToken();
  expect(globalModel.getState()).toMatchObject({ authState: true, token });
  expect(await storage.get('token')).toBe(token);
  // Expects the user when a token is left, and null along with a null token.
  expect(users.getState().userData).toEqual(token && user);
});

test('a check while signed in survives a lost connection, and ends the sign-in on a refusal', async () => {
  // The first answer signs the user in, so the 502 meets a running session and changes nothing.
  // The same 502 at start, in the table above, costs the token.
  for (const answer of [accepted, unreachable]) {
    fakeFetch(() => answer);
    await globalModel.authToken();
  }
  expect([globalModel.getState().token, users.getState().userData]).toEqual(['old', user]);

  fakeFetch(() => refused);
  await globalModel.authToken();
  expect([globalModel.getState().token, users.getState().userData]).toEqual([null, null]);
  expect(resetTo).toHaveBeenCalledWith('SignIn');
});

test('a refusal that comes after the next user has signed in leaves his token alone', async () => {
  // The next sign-in happens inside the fake answer, while the check of the old token is still
  // under way. The refusal therefore belongs to a token that is no longer in use.
  fakeFetch(async () => {
    endSession();
    await storage.set('token', 'next');
    globalModel.update({ token: 'next' });
    return refused;
  });
  await globalModel.authToken();
  expect([globalModel.getState().token, await storage.get('token')]).toEqual(['next', 'next']);
});

test('without a token only a left-over push alias is removed', async () => {
  await storage.remove('token');
  await storage.set('registerID', 'r1');
  const sent = fakeFetch(() => refused);
  await globalModel.authToken();
  // The only call is the one for the alias; no check of a token is sent. The stored id goes even
  // though the server refuses.
  expect(sent.map(({ url }) => url.split('/').at(-1))).toEqual(['updateJgRemoveAlias']);
  expect(await storage.get('registerID')).toBeNull();
});

test('the site look-up signs the key, the time stamp and the very body that it sends', async () => {
  const sent = fakeFetch(() => accepted);
  await getSiteByPhone('13800000001');
  const { headers = {}, body } = { ...sent[0] };
  // Key, time stamp and body are joined without separators, in this order. The body has to be the
  // text as sent: the same fields written in another order would give another digest.
  const signed = `${settings.GATEWAY_SIGN_KEY}${headers['x-timestamp']}${body}`;
  expect(body).toBe('{"userPhone":"13800000001","userColumn":["siteCode","siteName"]}');
  expect(headers['x-sign']).toBe(createHash('md5').update(signed).digest('hex'));
});
