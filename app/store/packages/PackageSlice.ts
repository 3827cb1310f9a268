import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { additionalPackageList, packageList } from '@/constants/catalogues/packageList';
import type { Lifetimes } from '@/store/lifetimes';

export interface PackageState {
  listPackage: unknown[];
  initPackage: unknown[];
  searchFeature: unknown[];
  listAdditionalPackage: unknown[];
}

const initialState: PackageState = {
  listPackage: packageList,
  initPackage: packageList,
  searchFeature: [],
  listAdditionalPackage: additionalPackageList,
};

export const packageLifetimes: Lifetimes<PackageState> = {
  listPackage: 'always',
  initPackage: 'always',
  searchFeature: 'always',
  listAdditionalPackage: 'always',
};

export const PackageSlice = createSlice({
  name: 'slice/PackageSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<PackageState>>) =>
      void Object.assign(state, payload),
    updatePackageList(state, { payload }: PayloadAction<unknown>) {
      state.listPackage = [...state.listPackage, payload];
    },
    resetPackageList(state) {
      state.listPackage = [];
    },
    updateSearchFeature(state, { payload }: PayloadAction<unknown>) {
      state.searchFeature = [...state.searchFeature, payload];
    },
    resetSearchFeature(state) {
      state.searchFeature = [];
    },
  },
});

export const PackageAction = PackageSlice.actions;
