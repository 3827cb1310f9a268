import type { Bank, HomeBanner } from '@/services/api/CommonApi';
import type { Package } from '@/services/api/PackageApi';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { bankList } from '@/constants/catalogues/bankList';
import { device } from '@/platform/device';
import { DefaultConfig, type AppConfig } from './DefaultConfig';
import { sentConfig } from './sentConfig';
import type { Lifetimes } from '@/store/lifetimes';

/** What belongs to the installation rather than to a user: it survives a logout. */
export interface AppState {
  language: 'vi' | 'en';
  themeName: string;
  useSystemTheme: boolean;
  bankList: Bank[];
  packageList?: (Package | Package[])[];
  hotPackages?: Package[];
  serviceList?: unknown[];
  /** The phone's word on the app: "active", "background" or "inactive". */
  appState: string | null;
  /** Banners by place: `home_gallery`, `home_banner`. */
  bannerList: Record<string, HomeBanner[]> | null;
  idiom: string | null;
  lastestCodePushPrompt: string | null;
  config: AppConfig;
  unReadCount: number | null;
  codepushUpdateAvailable: boolean;
  forceCodepushUpdate: boolean;
  deviceId: string;
  version: string | null;
  systemVersion: string | null;
  /** Somebody has logged in during this run of the app. */
  firstLogin: boolean;
  showCallRequirePermission: boolean;
  /** The user has read what becomes of the phone's contacts. */
  isContactsExplained: boolean;
  env: 'PROD' | 'DEV';
  shownBannerIds: (string | number)[];
  /** The phone's biometric sensor; empty when it has none. */
  biometryType: string;
  soundOn: boolean;
  /** The gamified presentation; false for the classic one. */
  isDoveVersion: boolean;
  hideChatGPTThumb: boolean;
  hideFloatButton: boolean;
}

const initialState: AppState = {
  language: 'vi',
  themeName: 'base',
  useSystemTheme: false,
  bankList,
  appState: null,
  bannerList: null,
  idiom: null,
  lastestCodePushPrompt: null,
  config: { ...DefaultConfig },
  unReadCount: null,
  codepushUpdateAvailable: false,
  forceCodepushUpdate: false,
  deviceId: '000000',
  version: null,
  systemVersion: null,
  firstLogin: false,
  showCallRequirePermission: false,
  isContactsExplained: false,
  env: 'PROD',
  shownBannerIds: [],
  biometryType: '',
  soundOn: true,
  isDoveVersion: true,
  hideChatGPTThumb: false,
  hideFloatButton: false,
};

/** The stores review a version that the server names as pending: it then shows its review face. */
const isPendingRelease = (payload: Partial<AppConfig>) => {
  const pending =
    payload[device.os === 'ios' ? 'ios_pending_release_version' : 'android_pending_release_version'];
  return Boolean(pending) && String(pending) === device.appVersion;
};

/** Lays a fetched configuration over the one in force. Keys are added or replaced whole, never removed. */
export function mergeConfig(current: AppConfig | null | undefined, payload: Partial<AppConfig>): AppConfig {
  const given = sentConfig(payload);
  return {
    ...DefaultConfig,
    ...current,
    ...given,
    ...(isPendingRelease(given) && { inReview: 'true' }),
  } as AppConfig;
}

export const appLifetimes: Lifetimes<AppState> = {
  language: 'always',
  themeName: 'always',
  useSystemTheme: 'always',
  bankList: 'always',
  packageList: 'always, served list',
  hotPackages: 'always, served list',
  serviceList: 'always, served list',
  appState: 'always',
  bannerList: 'always',
  idiom: 'always',
  lastestCodePushPrompt: 'always',
  config: 'always',
  unReadCount: 'always',
  codepushUpdateAvailable: 'always',
  forceCodepushUpdate: 'always, unstored',
  deviceId: 'always',
  version: 'always',
  systemVersion: 'always',
  firstLogin: 'always, unstored',
  showCallRequirePermission: 'always',
  isContactsExplained: 'always',
  env: 'always',
  shownBannerIds: 'always',
  biometryType: 'always',
  soundOn: 'always',
  isDoveVersion: 'always',
  hideChatGPTThumb: 'always',
  hideFloatButton: 'always',
};

export const AppSlice = createSlice({
  name: 'slice/AppSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<AppState>>) => void Object.assign(state, payload),
    updateLanguage(state, { payload }: PayloadAction<AppState['language']>) {
      state.language = payload;
    },
    updateTheme(state, { payload }: PayloadAction<string>) {
      state.themeName = payload;
    },
    updateAppState(state, { payload }: PayloadAction<string>) {
      state.appState = payload;
    },
    updateDeviceId(state, { payload }: PayloadAction<string>) {
      state.deviceId = payload;
    },
    setFirstLogin(state, { payload }: PayloadAction<boolean>) {
      state.firstLogin = payload;
    },
    updateShowCallRequirePermission(state, { payload }: PayloadAction<boolean>) {
      state.showCallRequirePermission = payload;
    },
    setBiometryType(state, { payload }: PayloadAction<string>) {
      state.biometryType = payload;
    },
    switchDoveVersion(state, { payload }: PayloadAction<unknown>) {
      state.isDoveVersion = Boolean(payload);
    },
    hideChatGPTThumb(state) {
      state.hideChatGPTThumb = !state.hideChatGPTThumb;
    },
    hideFloatButton(state) {
      state.hideFloatButton = !state.hideFloatButton;
    },
    updateConfig(state, { payload }: PayloadAction<Partial<AppConfig>>) {
      state.config = mergeConfig(state.config, payload);
    },
  },
});

export const AppActions = AppSlice.actions;
