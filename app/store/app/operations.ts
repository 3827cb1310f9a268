import { CommonApi } from '@/services/api/CommonApi';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { MiniAppApi } from '@/services/api/MiniAppApi';
import { PackageApi } from '@/services/api/PackageApi';
import { isSuccess } from '@/services/http/isSuccess';
import { LifestyleApi } from '@/services/api/LifestyleApi';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { AppActions } from './AppSlice';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import { LifestyleAction } from '@/store/lifestyle/LifestyleSlice';
import { initialState as loyalty, LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { MiniAppActions } from '@/store/miniApps/MiniAppSlice';
import { PackageAction } from '@/store/packages/PackageSlice';

/** Once at every start: the banks and the loyalty levels. */
export const initApp = createAppAsyncThunk('initApp', async (_: void, { dispatch }) => {
  dispatch(AppActions.updateState({ hideFloatButton: false }));
  const banks = await CommonApi.getBankList();
  if (isSuccess(banks) && banks.data) dispatch(AppActions.updateState({ bankList: banks.data }));
  const { levels, ...reply } = await LoyaltyApi.getLevels();
  const loyaltyLevels = isSuccess(reply) && levels ? levels : loyalty.loyaltyLevels;
  dispatch(LoyaltyAction.updateState({ loyaltyLevels }));
  return null;
});

const parsed = (value: unknown): unknown => (isJSONStringified(value) ? JSON.parse(value) : value);

/** Fetches the remote configuration; its caller doesn't wait for the reply. */
export const getConfig = createAppAsyncThunk('thunkGetConfig', (_: void, { dispatch }) => {
  void CommonApi.getConfig().then((reply) => {
    const { data } = reply;
    if (!isSuccess(reply) || !data) return;
    for (const key of ['rtcCallConfig', 'rtcActiveConfig']) if (data[key]) data[key] = parsed(data[key]);
    dispatch(AppActions.updateConfig(data));
  });
});

/** Loads what an activation of the app wants fresh. Each reply is applied when it arrives. */
export const activeApp = createAppAsyncThunk('activeApp', (_: unknown, { dispatch }) => {
  void MiniAppApi.getMiniApps().then((reply) => {
    if (!isSuccess(reply)) return;
    dispatch(MiniAppActions.updateState({ miniApps: reply.apps ?? [] }));
    dispatch(MiniAppActions.updateState({ categories: reply.categories ?? [] }));
  });
  void CommonApi.getBanners().then((reply) => {
    if (isSuccess(reply)) dispatch(AppActions.updateState({ bannerList: reply.data }));
  });
  void PackageApi.getPackageList().then((reply) => {
    if (!isSuccess(reply)) return;
    const { data, hotPackages, packageAddition } = reply;
    dispatch(AppActions.updateState({ packageList: data, hotPackages }));
    dispatch(PackageAction.updateState({ initPackage: data, listAdditionalPackage: packageAddition }));
  });
  void LifestyleApi.getHoroscope().then((reply) => {
    if (isSuccess(reply)) dispatch(LifestyleAction.updateState({ listHoroscope: reply.data }));
  });
  void LoyaltyApi.getGainActions().then((reply) => {
    if (isSuccess(reply) && reply.actions)
      dispatch(AppActions.updateConfig({ loyaltyActions: reply.actions }));
  });
});
