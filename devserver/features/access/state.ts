import { DEMO_PASSWORD } from '../../fleet/people';
import { defineState } from '../../framework/feature';
import type { User } from '../../framework/User';

export const access = defineState(() => {
  const passwords = new Map<User, string>();
  return {
    passwordOf: (user: User) => passwords.get(user) ?? DEMO_PASSWORD,
    setPassword(user: User, password: string) {
      passwords.set(user, password);
      user.forceChangePassword = 0;
    },
    /** Wrong passwords since the last log-in; from the third on, the slider captcha is demanded. */
    failedLogins: 0,
    /** Demands the captcha for every log-in and SMS code. */
    captchaRequired: false,
    /** Puzzle id to whether it was solved. */
    puzzles: new Map<string, boolean>(),
    /** `nextRandomode` to the mobile number that was sent a code. */
    smsRequests: new Map<string, string>(),
    /** Mobile numbers that belong to several users, internal and external. */
    sharedNumbers: new Set<string>(),
    /** Push registration id to login name. */
    pushAliases: new Map<string, string>(),
  };
});
