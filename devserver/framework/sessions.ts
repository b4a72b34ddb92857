/*
 * Maps random tokens to users in a back end's state; issuing a token leaves the user's earlier
 * ones in the map.
 */
import { randomUUID } from 'node:crypto';
import { defineState, type World } from './feature';
import type { User } from './User';

/** Who holds which token. */
export const sessions = defineState(() => new Map<string, User>());

export function issueToken({ use }: Pick<World, 'use'>, user: User) {
  const token = randomUUID();
  use(sessions).set(token, user);
  return token;
}
