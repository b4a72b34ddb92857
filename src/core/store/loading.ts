import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { sessionEnded } from './sessionEnded';

export interface LoadingState {
  /** True while any effect of any model runs. */
  global: boolean;
  effects: Partial<Record<string, Partial<Record<string, boolean>>>>;
}

const initialState: LoadingState = { global: false, effects: {} };

export const loadingSlice = createSlice({
  name: 'loading',
  initialState,
  reducers: {
    set(state, { payload }: PayloadAction<{ model: string; effect: string; running: boolean }>) {
      state.effects[payload.model] = { ...state.effects[payload.model], [payload.effect]: payload.running };
      state.global = Object.values(state.effects).some((flags) => Object.values(flags ?? {}).includes(true));
    },
  },
  extraReducers: (builder) => builder.addCase(sessionEnded, () => initialState),
});
