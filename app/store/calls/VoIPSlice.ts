import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';

/** Calls on the phone's own call screen, by their uuid. */
export interface VoIPState {
  calls: Record<string, string>;
  mutedCalls: Record<string, boolean>;
  heldCalls: Record<string, boolean>;
}

const initialState: VoIPState = { calls: {}, mutedCalls: {}, heldCalls: {} };

export const VoIPLifetimes: Lifetimes<VoIPState> = {
  calls: 'always, unstored',
  mutedCalls: 'always, unstored',
  heldCalls: 'always, unstored',
};

export const VoIPSlice = createSlice({
  name: 'slice/VoIPSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<VoIPState>>) =>
      void Object.assign(state, payload),
    setCall(state, { payload }: PayloadAction<VoIPState['calls']>) {
      state.calls = payload;
    },
    setMutedCall(state, { payload }: PayloadAction<VoIPState['mutedCalls']>) {
      state.mutedCalls = payload;
    },
    setHeldCall(state, { payload }: PayloadAction<VoIPState['heldCalls']>) {
      state.heldCalls = payload;
    },
  },
});

export const VoIPActions = VoIPSlice.actions;
