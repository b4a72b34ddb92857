import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { sessionEnded } from './sessionEnded';

type ByEffect<Value> = Partial<Record<string, Partial<Record<string, Value>>>>;

export interface LoadingState {
  /** True while any effect of any model runs. */
  global: boolean;
  /** By model and effect: true while one of its runs still counts. */
  effects: ByEffect<boolean>;
  /** The number of the newest of those runs; 0 while there is none. */
  newestRuns: ByEffect<number>;
}

const initialState: LoadingState = { global: false, effects: {}, newestRuns: {} };

let lastRun = 0;

/** Each is higher than all before it. */
export const nextRunNumber = () => ++lastRun;

export const loadingSlice = createSlice({
  name: 'loading',
  initialState,
  reducers: {
    set(state, { payload }: PayloadAction<{ model: string; effect: string; run: number }>) {
      const { model, effect, run } = payload;
      state.newestRuns[model] = { ...state.newestRuns[model], [effect]: run };
      state.effects[model] = { ...state.effects[model], [effect]: run > 0 };
      state.global = Object.values(state.effects).some((flags) => Object.values(flags ?? {}).includes(true));
    },
  },
  extraReducers: (builder) => builder.addCase(sessionEnded, () => initialState),
});
