/*
 * Checks that a sign-out leaves no push id bound or held, whether an id or the answer to a binding
 * comes in during it or later. A fake push module, a server with a set delay and a fake clock fix
 * the order of events, and each test compares the calls sent with the id still held.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { initPush } from '@/platform/push';
import { storage } from '@/platform/storage';
import { fakeFetch } from '@/testing/fakeFetch';
import { endSession } from '../store/session';
import { globalModel } from './global';
import { users } from './users';

jest.useFakeTimers();
jest.mock('@/platform/toast');

const BIND = 'updateJgBindRegisterIdAndAlias';
const UNBIND = 'updateJgRemoveAlias';

let registerID = '';
NativeModules.JPushModule = {
  init() {},
  setKeepLongConnInBackground() {},
  getRegistrationID: (answer: (id: object) => void) => answer({ registerID }),
};
initPush();

/**
 * The async variant also runs promise steps between timers, which the chained awaits in the models
 * need.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

function idArrives(id: string) {
  registerID = id;
  DeviceEventEmitter.emit('ConnectEvent', { connectEnable: true });
}

/** Gives a function that names the calls sent so far. */
function serverTakes(milliseconds: number, code = 1) {
  const sent = fakeFetch(() => new Promise((resolve) => setTimeout(resolve, milliseconds, { body: { code } })));
  return () => sent.map(({ url }) => url.split('/').at(-1));
}

async function signIn() {
  await storage.set('token', 'held');
  globalModel.update({ token: 'held' });
  users.update({ identity: 'driver' });
}

/**
 * Looks in storage first and then in the model, so an id left in either one shows; an empty string
 * counts as none.
 */
const heldId = async () => (await storage.get('registerID')) || globalModel.getState().registerID || null;

beforeEach(async () => {
  endSession();
  await storage.remove('registerID');
  await signIn();
});

test('a push id that arrives during a sign-out, or after it, is bound only to the next driver', async () => {
  await storage.set('registerID', 'old');
  const calls = serverTakes(3000);
  void users.logout();
  await pass(1000);
  // The unbinding is answered only at 3000 ms, so at 1000 the token is still held and `isLeaving`
  // is what stops this binding.
  idArrives('new');
  await pass(5000);
  idArrives('new');
  await pass(5000);
  expect([calls(), await heldId()]).toEqual([[UNBIND], null]);

  await signIn();
  idArrives('new');
  await pass(5000);
  expect([calls(), await heldId()]).toEqual([[UNBIND, BIND], 'new']);
});

test.each([
  ['during', 2000],
  ['after', 10_000],
])('a binding that is answered %s the sign-out is undone and stores nothing', async (_, milliseconds) => {
  const calls = serverTakes(milliseconds);
  // Without `storeAtOnce` storage holds no id yet, so the unbinding at 1000 ms has only
  // `offeredId` to go by.
  void globalModel.updateJgBindRegisterIdAndAlias({ registerId: 'new' });
  await pass(1000);
  void users.logout();
  await pass(20_000);
  expect([calls(), await heldId()]).toEqual([[BIND, UNBIND], null]);
});
