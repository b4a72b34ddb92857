import { createNextState, type UnknownAction } from '@reduxjs/toolkit';
import { watchForOvertaking } from '../async/latestOnly';
import { isStartedQuietly } from '../async/quietly';
import { loadingSlice, nextRunNumber } from './loading';
import { currentSession } from './session';
import { sessionEnded } from './sessionEnded';
import { type RootState, registerReducer, store } from './store';

/** A reducer changes the draft that it is given, or returns the next state. */
type Reducers<State> = Record<string, (state: State, payload: never) => unknown>;
type Effects = Record<string, (...args: never[]) => Promise<unknown>>;

type Dispatchers<R> = {
  [Name in keyof R]: R[Name] extends (state: never, ...payload: infer Payload) => unknown
    ? (...payload: Payload) => void
    : never;
};

export type ModelContext<State, R = unknown> = Dispatchers<R> & {
  getState(): State;
  /** Replaces the named fields whole; nested records are not merged. */
  update(patch: Partial<State>): void;
  /** Puts the named fields, or all, back to their initial values. */
  resetState(...fields: (keyof State)[]): void;
};

export interface ModelHandle<State> {
  readonly modelName: string;
  selectState(root: RootState): State;
}

export type Model<State, R, E> = ModelHandle<State> & ModelContext<State, R> & E;

interface ModelDefinition<State, R, E> {
  state: State;
  /** Fields that belong to no user and so outlive a sign-in. */
  keep?: readonly (keyof NoInfer<State>)[];
  reducers?: R & Reducers<NoInfer<State>>;
  effects?: (model: ModelContext<NoInfer<State>, NoInfer<R>>) => E;
}

function pick<T extends object>(source: Partial<T>, keys: readonly (keyof T)[]) {
  const picked: Partial<T> = {};
  for (const key of keys) if (key in source) picked[key] = source[key];
  return picked;
}

const mapValues = <T, U>(source: Record<string, T>, map: (value: T, key: string) => U) =>
  Object.fromEntries(Object.entries(source).map(([key, value]) => [key, map(value, key)]));

/** Keeps an effect's loading flag up while one of its runs still counts: neither overtaken, nor a former user's. */
function tracked(model: string, effect: string, run: Effects[string]): Effects[string] {
  let counted = { session: currentSession(), runs: new Set<number>() };
  return async (...args) => {
    if (isStartedQuietly()) return run(...args);
    if (counted.session !== currentSession()) counted = { session: currentSession(), runs: new Set() };
    const { session, runs } = counted;
    const thisRun = nextRunNumber();
    const flag = () => store.dispatch(loadingSlice.actions.set({ model, effect, run: Math.max(0, ...runs) }));
    function release() {
      if (runs.delete(thisRun) && session === currentSession()) flag();
    }

    runs.add(thisRun);
    flag();
    try {
      return await watchForOvertaking(() => run(...args), release);
    } finally {
      release();
    }
  };
}

/**
 * Adds a named model to the store and returns its typed handle: `model.update(patch)`, `model.someEffect(payload)`.
 * Screens read it with `useModel` and `useLoading`.
 *
 * When a sign-in ends the state starts afresh, and effects still under way lose their right to write:
 * a late answer for one user never reaches the next.
 */
export function defineModel<State extends object, R = unknown, E extends Effects = Record<never, never>>(
  modelName: string,
  definition: ModelDefinition<State, R, E>,
): Model<State, R, E> {
  const { state: initialState, keep = [] } = definition;
  const reducers: Reducers<State> = definition.reducers ?? {};
  const actionType = (reducer: string) => `${modelName}/${reducer}`;
  const reducerByType = new Map(Object.entries(reducers).map(([name, reducer]) => [actionType(name), reducer]));

  registerReducer(modelName, (state: State = initialState, action: UnknownAction): State => {
    if (sessionEnded.match(action)) return { ...initialState, ...pick(state, keep) };
    if (action.type === actionType('update')) return Object.assign({}, state, action.payload);
    const reducer = reducerByType.get(action.type);
    return reducer ? createNextState(state, (draft) => Reflect.apply(reducer, null, [draft, action.payload])) : state;
  });

  // A reducer first runs with the next action, so until then the root state has no entry for it.
  const selectState = (root: RootState) => (root[modelName] as State | undefined) ?? initialState;

  function createContext(mayWrite: () => boolean) {
    const dispatch = (reducer: string, payload: unknown) => void store.dispatch({ type: actionType(reducer), payload });
    const update = (patch: Partial<State>) => dispatch('update', mayWrite() ? patch : pick(patch, keep));
    return {
      ...mapValues(reducers, (_, name) => (payload: unknown) => {
        if (mayWrite()) dispatch(name, payload);
      }),
      getState: () => selectState(store.getState()),
      update,
      resetState: (...fields: (keyof State)[]) => update(fields.length > 0 ? pick(initialState, fields) : initialState),
    } as ModelContext<State, R>;
  }

  function createEffects() {
    const session = currentSession();
    // Before its first wait a reading only makes ready to be seen running, as by emptying the record.
    const mayWrite = () => session === currentSession() && !isStartedQuietly();
    const effects: Effects = definition.effects?.(createContext(mayWrite)) ?? {};
    return { session, effects };
  }

  let bound = createEffects();
  const effects = mapValues(bound.effects, (_, name) =>
    tracked(modelName, name, async (...args) => {
      if (bound.session !== currentSession()) bound = createEffects();
      return bound.effects[name]?.(...args);
    }),
  ) as E;

  return { modelName, selectState, ...createContext(() => true), ...effects };
}
