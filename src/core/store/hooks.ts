import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { ModelHandle } from './defineModel';
import { nextRunNumber } from './loading';
import type { RootState } from './store';

type EffectName<M> = { [K in keyof M]: M[K] extends (...args: never[]) => Promise<unknown> ? K : never }[keyof M] &
  string;

/** Reads a model. The selection is compared shallowly, so it may be a fresh record of several fields. */
export function useModel<State, Selected>(model: ModelHandle<State>, select: (state: State) => Selected): Selected {
  return useSelector((root: RootState) => select(model.selectState(root)), shallowEqual);
}

function isRunning(root: RootState, modelName: string, effects: string[], since = 0) {
  const runs = root.loading.newestRuns[modelName] ?? {};
  return (effects.length > 0 ? effects : Object.keys(runs)).some((effect) => (runs[effect] ?? 0) > since);
}

/** True while one of the named effects runs; with none named, while any effect of the model does. */
export function useLoading<M extends ModelHandle<unknown>>(model: M, ...effects: EffectName<M>[]): boolean {
  return useSelector((root: RootState) => isRunning(root, model.modelName, effects));
}

/** `useLoading` for runs begun since the caller was first drawn: what a former screen left under way holds nothing up. */
export function useOwnLoading<M extends ModelHandle<unknown>>(model: M, ...effects: EffectName<M>[]): boolean {
  const [since] = useState(nextRunNumber);
  return useSelector((root: RootState) => isRunning(root, model.modelName, effects, since));
}
