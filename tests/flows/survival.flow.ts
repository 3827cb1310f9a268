import { askForCode, enter, openApp, seeHome, skipTour, typeCode } from '../enter';
import type { AppState } from '@/store/app/AppSlice';
import { flow } from '../flow';
import type { Page } from 'playwright-core';

/** Changes the app's state from outside, as replies and older builds may have left it. */
const setApp = (page: Page, state: object) =>
  page.evaluate((payload) => {
    const { velkor } = window as unknown as { velkor: { store: { dispatch: (action: object) => void } } };
    velkor.store.dispatch({ type: 'slice/AppSlice/updateState', payload });
  }, state);

const WRITTEN = 1000;

export default [
  flow('a state of any size comes back at the next start', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await setApp(page, { serviceList: Array.from({ length: 40_000 }, (_, id) => ({ id, name: 'Dịch vụ' })) });
    await page.waitForTimeout(WRITTEN);
    await page.reload();
    await seeHome(page);
  }),

  flow(
    'what breaks the home costs one start, never the login',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await skipTour(page);
      await setApp(page, { bannerList: { home_gallery: [null] } });
      await page.getByRole('button', { name: 'Thử lại' }).waitFor();
      await page.waitForTimeout(WRITTEN);
      await page.reload();
      await seeHome(page);
    },
    { expectErrors: /./ },
  ),

  flow('who is sent to the classic presentation can still log in', async (stage) => {
    const { page, standin, app } = stage;
    await openApp(page, app);
    standin.order('/getconfig', { body: { errors: null, data: { forceOriginVersion: 'true' } } });
    await page.reload();
    await page.waitForFunction(() => {
      const { velkor } = window as unknown as { velkor: { store: { getState: () => { app: AppState } } } };
      return !velkor.store.getState().app.isDoveVersion;
    });
    await askForCode(page);
    await typeCode(page);
    await seeHome(page);
    await page.reload();
    await seeHome(page);
  }),
];
