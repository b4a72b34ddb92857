import { useReducer } from 'react';

type Change<State> = Partial<State> | ((state: State) => Partial<State>);

/** `action` only names the change, for whoever reads the call. */
type Named<State> = { action: string; payload: Change<State> };

const isNamed = <State>(change: Change<State> | Named<State>): change is Named<State> =>
  'action' in change && 'payload' in change;

function merge<State>(state: State, given: Change<State> | Named<State>): State {
  const change = isNamed(given) ? given.payload : given;
  return { ...state, ...(typeof change === 'function' ? change(state) : change) };
}

/** A record of state whose setter merges, for a screen's own widgets. */
export const useSet = <State extends object>(initial: State) => useReducer(merge<State>, initial);
