import { storage } from '@/platform/storage';
import { navigationHolder, resetTo } from '../navigation/root';
import { endSession } from '../store/session';

const QUIET_PERIOD_MS = 1000;

/** The whole stack goes, or the back key would lead from "SignIn" into the last user's screens. */
export function returnToSignIn() {
  if (navigationHolder.route?.name === 'SignIn') return;
  resetTo('SignIn');
  endSession();
}

/** The server has ended the sign-in. Of several calls that learn this together, only the first acts. */
export async function forceSignOut() {
  if (navigationHolder.isNavigatingToSignIn) return;
  navigationHolder.isNavigatingToSignIn = true;
  try {
    returnToSignIn();
    await storage.remove('token');
    await storage.remove('userData');
    await storage.set('identity', 'driver');
  } finally {
    setTimeout(() => {
      navigationHolder.isNavigatingToSignIn = false;
    }, QUIET_PERIOD_MS);
  }
}
