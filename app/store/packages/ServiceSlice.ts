import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';

export interface ServiceState {
  listServices: unknown[];
  listFeatureServices: unknown[];
}

const initialState: ServiceState = { listServices: [], listFeatureServices: [] };

export const serviceLifetimes: Lifetimes<ServiceState> = {
  listServices: 'always',
  listFeatureServices: 'always',
};

export const ServiceSlice = createSlice({
  name: 'slice/ServiceSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<ServiceState>>) =>
      void Object.assign(state, payload),
    updateServiceList(state, { payload }: PayloadAction<unknown>) {
      state.listServices.push(payload);
    },
    resetServiceList(state) {
      state.listServices = [];
    },
  },
});

export const ServiceAction = ServiceSlice.actions;
