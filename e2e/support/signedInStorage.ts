/*
 * Takes a token for the role's account and stores the user both as it is and as a fleet identity.
 * A `userType` of 10 gives `driver`, any other `service`.
 */
import { accounts, fleetIdentityOf, type Role } from '../../devserver/fleet/people';
import type { Backend } from '../../devserver/framework/Backend';
import { issueToken } from '../../devserver/framework/sessions';

/** What a log-in leaves in the phone's storage. */
export function signedInStorage(backend: Backend, role: Role) {
  const user = backend.use(accounts)[role];
  return {
    token: issueToken(backend, user),
    identity: user.userType === 10 ? 'driver' : 'service',
    userData: JSON.stringify(user),
    new_identity: JSON.stringify(fleetIdentityOf(user)),
  };
}
