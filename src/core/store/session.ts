import { endAlerts } from '@/platform/alert';
import { dropNavigation } from '@/platform/navi/ownNavi';
import { globalQueryClient } from '../http/queryClient';
import { sessionEnded } from './sessionEnded';
import { store } from './store';

let session = 0;

/** Changes whenever a sign-in ends, so that work begun for one user can tell that he has left. */
export const currentSession = () => session;

/**
 * Forgets all that is held in memory for the signed-in user, and takes down what lies over his screens. Those, and
 * storage, are the caller's business.
 */
export function endSession() {
  session += 1;
  store.dispatch(sessionEnded());
  globalQueryClient.clear();
  dropNavigation();
  endAlerts('登录已结束，请重新登录');
}
