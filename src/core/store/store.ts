import { combineSlices, configureStore, type Reducer, Tuple } from '@reduxjs/toolkit';
import { type LoadingState, loadingSlice } from './loading';

/** `loading`, and one entry for each model that has been imported so far. */
export type RootState = { loading: LoadingState } & Partial<Record<string, unknown>>;

const rootReducer = combineSlices(loadingSlice);

/** The one store; both root components share it. */
export const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });

export function registerReducer<State>(name: string, reducer: Reducer<State>) {
  rootReducer.inject({ reducerPath: name, reducer }, { overrideExisting: true });
}
