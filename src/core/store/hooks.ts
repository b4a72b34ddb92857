import { shallowEqual, useSelector } from 'react-redux';
import type { ModelHandle } from './defineModel';
import type { RootState } from './store';

type EffectName<M> = { [K in keyof M]: M[K] extends (...args: never[]) => Promise<unknown> ? K : never }[keyof M] &
  string;

/** Reads a model. The selection is compared shallowly, so it may be a fresh record of several fields. */
export function useModel<State, Selected>(model: ModelHandle<State>, select: (state: State) => Selected): Selected {
  return useSelector((root: RootState) => select(model.selectState(root)), shallowEqual);
}

function isRunning(root: RootState, modelName: string, effects: string[]) {
  const flags = root.loading.effects[modelName] ?? {};
  return effects.length > 0 ? effects.some((effect) => flags[effect]) : Object.values(flags).includes(true);
}

/** True while one of the named effects runs; with none named, while any effect of the model does. */
export function useLoading<M extends ModelHandle<unknown>>(model: M, ...effects: EffectName<M>[]): boolean {
  return useSelector((root: RootState) => isRunning(root, model.modelName, effects));
}
