import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { sessionEnded } from './sessionEnded';

export interface LoadingState {
  /** True while any effect of any model runs. */
  global: boolean;
  /** By model and effect, the number of the newest run that still counts; 0 while there is none. */
  effects: Partial<Record<string, Partial<Record<string, number>>>>;
}

const initialState: LoadingState = { global: false, effects: {} };

let lastRun = 0;

/** Each is higher than all before it. */
export const nextRunNumber = () => ++lastRun;

export const loadingSlice = createSlice({
  name: 'loading',
  initialState,
  reducers: {
    set(state, { payload }: PayloadAction<{ model: string; effect: string; run: number }>) {
      state.effects[payload.model] = { ...state.effects[payload.model], [payload.effect]: payload.run };
      state.global = Object.values(state.effects).some((flags) => Object.values(flags ?? {}).some(Boolean));
    },
  },
  extraReducers: (builder) => builder.addCase(sessionEnded, () => initialState),
});
