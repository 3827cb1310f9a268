import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { AppActions } from './AppSlice';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { store } from '../store';
import { activeApp, fetchConfig, getConfig, initApp } from './operations';
import { i18nConfig } from '@/i18n/i18n';
import { KnownSlice } from '../known/KnownSlice';

const standin = withStandin();
const state = () => store.getState();

// The operations end before their replies arrive.

it('brings the catalogues that an activation wants fresh', async () => {
  await store.dispatch(activeApp(true));
  await until(() => state().lifestyle.listHoroscope.length === 12 && Boolean(state().miniApps.categories));
  await until(() => Boolean(state().app.packageList && state().app.bannerList));
  const { app, packageReducer, miniApps } = state();
  expect(app.hotPackages).toHaveLength(3);
  expect(app.bannerList?.home_gallery).not.toHaveLength(0);
  expect(app.packageList).not.toHaveLength(0);
  expect(packageReducer.initPackage).toBe(app.packageList);
  expect(packageReducer.listAdditionalPackage.length).toBeGreaterThan(0);
  expect(miniApps.miniApps).not.toHaveLength(0);
});

it('lays the fetched configuration over the built-in one', async () => {
  await store.dispatch(getConfig());
  await until(() => state().app.config.disableVoucher === 'false');
  expect(state().app.config.maximum_sim_per_order).toBe(5);
});

it('speaks English at once to whoever has just installed it, and draws nothing anew for anybody else', async () => {
  const languageIn = async (inReview: string) => {
    standin().world.config = { inReview };
    i18nConfig.changeLanguage('vi');
    await store.dispatch(fetchConfig());
    return i18nConfig.language;
  };
  expect(await languageIn('true')).toBe('vi');
  store.dispatch(KnownSlice.actions.forget('app/getConfig'));
  expect(await languageIn('true')).toBe('en');
  expect(await languageIn('false')).toBe('vi');
});

it('starts with banks and levels, and shows the floating button again', async () => {
  store.dispatch(AppActions.updateState({ hideFloatButton: true }));
  await store.dispatch(initApp());
  expect(state().app).toMatchObject({ hideFloatButton: false, bankList: { length: 13 } });
  expect(state().loyalty.loyaltyLevels[0].name).toBe('Qoz Baby');
});

it('loses no list when the start is offline; the levels fall back to the built-in ones', async () => {
  store.dispatch(LoyaltyAction.updateState({ loyaltyLevels: [] }));
  const { bankList, bannerList, packageList } = state().app;
  for (const path of ['/getbankslist', '/levels', '/banner/get-list', '/package/list', '/getconfig']) {
    standin().order(path, { drop: true });
  }
  await store.dispatch(initApp());
  await store.dispatch(activeApp(true));
  await store.dispatch(getConfig());
  await new Promise((done) => setTimeout(done, 300));
  expect(state().app).toMatchObject({ bankList, bannerList, packageList });
  expect(state().loyalty.loyaltyLevels).toHaveLength(6);
});
