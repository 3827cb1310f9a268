import { i18nConfig } from '@/i18n/i18n';
import { CommonApi, type HomeBanner } from '@/services/api/CommonApi';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { MiniAppApi } from '@/services/api/MiniAppApi';
import { PackageApi, type Package } from '@/services/api/PackageApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { untilAnswered } from '@/services/http/untilAnswered';
import { LifestyleApi } from '@/services/api/LifestyleApi';
import { parsed } from '@/utils/parsed';
import { AppActions } from './AppSlice';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import { askSteadily } from '../known/askSteadily';
import { isHere } from '../known/KnownSlice';
import { readSwitch } from './readConfig';
import { LifestyleAction } from '@/store/lifestyle/LifestyleSlice';
import { initialState as loyalty, LoyaltyAction, type LoyaltyLevel } from '@/store/loyalty/LoyaltySlice';
import { MiniAppActions, type MiniAppRecord } from '@/store/miniApps/MiniAppSlice';
import { PackageAction } from '@/store/packages/PackageSlice';

/** The banks that take money for us. */
export const getBanks = createAppAsyncThunk('app/getBanks', async (_: void, { dispatch }) => {
  const reply = await CommonApi.getBankList();
  if (isSuccess(reply) && reply.data) dispatch(AppActions.updateState({ bankList: rowsOf(reply.data) }));
  return reply;
});

/** Once at every start: the banks and the loyalty levels. */
export const initApp = createAppAsyncThunk('initApp', async (_: void, { dispatch }) => {
  dispatch(AppActions.updateState({ hideFloatButton: false }));
  await dispatch(getBanks());
  const { levels, ...reply } = await LoyaltyApi.getLevels();
  const known = isSuccess(reply) ? rowsOf<LoyaltyLevel>(levels, 'levelId') : [];
  const loyaltyLevels = known.length ? known : loyalty.loyaltyLevels;
  dispatch(LoyaltyAction.updateState({ loyaltyLevels }));
  return null;
});

/** The remote configuration. Whatever takes money or looks for an address waits for it: `useKnown(fetchConfig)`. */
export const fetchConfig = createAppAsyncThunk('app/getConfig', async (_: void, { dispatch, getState }) => {
  const reply = await CommonApi.getConfig();
  const { data } = reply;
  if (!isSuccess(reply) || !data) return reply;
  for (const key of ['rtcCallConfig', 'rtcActiveConfig']) if (data[key]) data[key] = parsed(data[key]);
  const isFirst = !isHere(getState(), 'app/getConfig');
  dispatch(AppActions.updateConfig(data));
  // A reviewer has just installed the app. Whoever had it before keeps what is open as it is.
  if (isFirst && readSwitch('inReview')) i18nConfig.changeLanguage('en');
  return reply;
});

/** Fetches the remote configuration; its caller doesn't wait for the reply. */
export const getConfig = createAppAsyncThunk('thunkGetConfig', () => {
  // A first start without it would keep to the built-in values, which switch a good deal off.
  askSteadily(fetchConfig);
});

const CODE = { code: '' };
/** Packages come one by one or in groups. */
const packagesOf = (data: unknown) =>
  (Array.isArray(data) ? (data as unknown[]) : []).flatMap((one) =>
    Array.isArray(one) ? [rowsOf<Package>(one, undefined, CODE)] : rowsOf<Package>([one], undefined, CODE),
  );

/** Banners by place. */
const bannersOf = (data: object | null | undefined) =>
  Object.fromEntries(
    Object.entries(data ?? {}).map(([place, banners]) => [place, rowsOf<HomeBanner>(banners)]),
  );

/** The partners' apps, with their categories. */
export const getMiniApps = createAppAsyncThunk('app/getMiniApps', async (_: void, { dispatch }) => {
  const reply = await MiniAppApi.getMiniApps();
  if (!isSuccess(reply)) return reply;
  dispatch(
    MiniAppActions.updateState({
      miniApps: rowsOf<MiniAppRecord>(reply.apps, 'appId'),
      categories: rowsOf(reply.categories),
    }),
  );
  return reply;
});

/** The packages on sale. */
export const getPackages = createAppAsyncThunk('app/getPackages', async (_: void, { dispatch }) => {
  const reply = await PackageApi.getPackageList();
  if (!isSuccess(reply)) return reply;
  const { data, hotPackages, packageAddition } = reply;
  const packageList = packagesOf(data);
  dispatch(AppActions.updateState({ packageList, hotPackages: rowsOf(hotPackages) }));
  dispatch(
    PackageAction.updateState({
      initPackage: packageList,
      listAdditionalPackage: packagesOf(packageAddition),
    }),
  );
  return reply;
});

/** Loads what an activation of the app wants fresh. Each reply is applied when it arrives. */
export const activeApp = createAppAsyncThunk('activeApp', (_: unknown, { dispatch }) => {
  // Nothing on the home, the store's shelves or the horoscope's cards asks for these by itself.
  askSteadily(getMiniApps);
  void CommonApi.getBanners().then((reply) => {
    if (isSuccess(reply)) dispatch(AppActions.updateState({ bannerList: bannersOf(reply.data) }));
  });
  askSteadily(getPackages);
  void untilAnswered('horoscope', async () => {
    const reply = await LifestyleApi.getHoroscope();
    if (isSuccess(reply)) dispatch(LifestyleAction.updateState({ listHoroscope: rowsOf(reply.data) }));
    return reply;
  });
  void LoyaltyApi.getGainActions().then((reply) => {
    if (isSuccess(reply) && reply.actions)
      dispatch(AppActions.updateConfig({ loyaltyActions: reply.actions }));
  });
});
