import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';

/** A flag closes the overlay of its name, and keeps it closed until an overlay that hides gives it back. */
export interface ForceClose {
  confirmDialog: boolean;
  otpDialog: boolean;
  scaleToast: boolean;
  indicator: boolean;
  alert: boolean;
}

export interface ModalState {
  forceClose: ForceClose;
}

const initialState: ModalState = {
  forceClose: { confirmDialog: false, otpDialog: false, scaleToast: false, indicator: false, alert: false },
};

export const modalLifetimes: Lifetimes<ModalState> = {
  forceClose: 'always, unstored',
};

export const ModalSlice = createSlice({
  name: 'modal',
  initialState,
  reducers: {
    setForceCloseModal(state, { payload }: PayloadAction<Partial<ForceClose>>) {
      Object.assign(state.forceClose, payload);
    },
  },
});

export const { setForceCloseModal } = ModalSlice.actions;
