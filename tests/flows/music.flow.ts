import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { button, enter, openRoute, press, seeHome, stored } from '../enter';
import { flow } from '../flow';

interface Nct {
  currentAudio?: { name: string };
  currentTime?: number;
}
const nct = (page: Page) =>
  page.evaluate(
    () =>
      (window as unknown as { velkor: { store: { getState(): { nct: Nct } } } }).velkor.store.getState().nct,
  );

/** Presses a key of the keyboard or the headphones. */
const mediaKey = (page: Page, key: string) =>
  page.evaluate((name) => (window as unknown as { keys: Record<string, () => void> }).keys[name](), key);

export default [
  flow('on an iPhone the sheet of the music comes up with the finger', async (stage) => {
    const { page } = stage;
    await enter({ ...stage, app: `${stage.app}?os=ios` });
    await openRoute(page, 'DoveListMiniAppScreen');
    await press(page, 'Mở Velkor xập xình');
    await press(page, 'Phát nhạc');
    await button(page, 'Thu nhỏ trình phát nhạc').click({ position: { x: 60, y: 60 } });
    const bar = (await button(page, 'Mở trình phát nhạc').boundingBox())!;
    await page.mouse.move(bar.x + 60, bar.y + 20);
    await page.mouse.down();
    await page.mouse.move(bar.x + 60, bar.y - 200, { steps: 8 });
    const sheet = button(page, 'Tạm dừng');
    const height = async () => (await sheet.boundingBox())!.y;
    const half = await height();
    await page.mouse.move(bar.x + 60, bar.y - 300, { steps: 4 });
    assert.ok((await height()) < half - 60, 'the sheet stayed behind the finger');
    await page.mouse.up();
    await button(page, 'Mở trình phát nhạc').waitFor({ state: 'detached' });
  }),

  flow(
    'music starts at the first press, obeys the keys, goes by a swipe, and stands where it stood after a restart',
    async (stage) => {
      const { page, app } = stage;
      await page.addInitScript(() => {
        const keys: Record<string, unknown> = {};
        Object.assign(window, { keys });
        navigator.mediaSession.setActionHandler = (name, handler) => void (keys[name] = handler);
      });
      await enter(stage);
      await openRoute(page, 'DoveListMiniAppScreen');
      await press(page, 'Mở Velkor xập xình');
      await press(page, 'Phát nhạc');
      await button(page, 'Tạm dừng').waitFor();
      await button(page, 'Thu nhỏ trình phát nhạc').click({
        position: { x: 60, y: 60 },
      });
      await press(page, 'Cửa hàng', 'tab');
      await button(page, 'Mở trình phát nhạc').waitFor();
      await mediaKey(page, 'pause');
      await button(page, 'Phát nhạc').waitFor();
      await mediaKey(page, 'play');
      await button(page, 'Tạm dừng').waitFor();
      const before = (await nct(page)).currentAudio?.name;
      await mediaKey(page, 'nexttrack');
      await page.waitForFunction((name) => {
        const { nct: now } = (
          window as unknown as { velkor: { store: { getState(): { nct: Nct } } } }
        ).velkor.store.getState();
        return now.currentAudio?.name !== name && (now.currentTime ?? 0) >= 1;
      }, before);
      const { currentAudio } = await nct(page);
      const bar = (await button(page, 'Mở trình phát nhạc').boundingBox())!;
      await page.mouse.move(bar.x + 200, bar.y + 20);
      await page.mouse.down();
      await page.mouse.move(bar.x + 60, bar.y + 20, { steps: 8 });
      await page.mouse.up();
      await press(page, 'Thoát');
      await button(page, 'Mở trình phát nhạc').waitFor({ state: 'detached' });

      await stored(page);
      await page.goto(app);
      await seeHome(page);
      const after = await nct(page);
      assert.equal(after.currentAudio?.name, currentAudio?.name);
      assert.ok((after.currentTime ?? 0) >= 1);
    },
  ),
];
