/*
 * The action that resets reducers when a sign-in ends, kept apart so that `loading` and `session`
 * need not import each other.
 */
import { createAction } from '@reduxjs/toolkit';

export const sessionEnded = createAction('session/ended');
