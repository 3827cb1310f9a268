import assert from 'node:assert/strict';
import sharp from 'sharp';
import { closeDialog, enter, skipTour } from '../enter';
import { flow } from '../flow';

const tired = (time: number) => new Date(time).toISOString();

export default [
  flow('the tour leads through the home once', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    const onwards = page.getByLabel('Tiếp tục hướng dẫn');
    await onwards.waitFor();
    // Back shows the last word again, and never leaves the app.
    const words = page.locator('[aria-label="Tiếp tục hướng dẫn"] img').first();
    const first = await words.getAttribute('src');
    await onwards.click({ position: { x: 100, y: 20 } });
    await page.waitForTimeout(500);
    assert.notEqual(await words.getAttribute('src'), first);
    await page.goBack();
    await page.waitForTimeout(500);
    assert.equal(await words.getAttribute('src'), first, 'the tour went elsewhere');
    for (let step = 1; step <= 8; step++) {
      await onwards.click({ position: { x: 100, y: 20 } });
      await page.waitForTimeout(500);
    }
    await onwards.waitFor({ state: 'detached' });
    standin.requests.length = 0;
    await page.reload();
    await page.getByLabel(/^Cho ăn/).waitFor();
    await page.waitForTimeout(2000);
    assert(
      standin.requests.some(({ path }) => path.includes('gift-box/app-history')),
      'who returns sees the vouchers of the last visit',
    );
    assert.equal(await onwards.count(), 0, 'the tour came again');
  }),

  flow('the mascot looks the same once his film is shown from ready pictures', async (stage) => {
    const { page } = stage;
    // A busy machine has no idle moment for minutes; browsers that can't tell take any.
    await page.addInitScript('delete window.requestIdleCallback');
    await enter(stage);
    await skipTour(page);
    await page.waitForTimeout(1000);
    // His belly and the ring: they rest while he is hungry.
    const look = async () =>
      sharp(await page.screenshot({ clip: { x: 95, y: 345, width: 190, height: 55 } }))
        .removeAlpha()
        .raw()
        .toBuffer();
    const drawn = await look();
    // His drawing leaves the page then.
    const drawing = page.locator('svg[preserveAspectRatio="xMidYMid meet"]').first();
    await drawing.waitFor({ state: 'detached', timeout: 60_000 });
    await page.waitForTimeout(500);
    const shown = await look();
    const apart = drawn.reduce((sum, value, i) => sum + Math.abs(value - shown[i]), 0) / drawn.length;
    assert(apart < 5, `each colour is ${apart.toFixed(1)} away from the drawing`);
  }),

  flow('a hungry mascot eats for its price and is full', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await skipTour(page);
    const before = standin.world.game['100201'].coin;
    await page.getByLabel(/^Cho ăn/).click();
    await page.getByText('(っ˘ڡ˘ς)').waitFor();
    assert(
      !standin.requests.some(({ path }) => path.endsWith('pako/feed')),
      'the meal was reported before it was eaten',
    );
    await page.getByLabel(`Xu: ${(before - 50).toLocaleString('de-DE')}`).waitFor();
    await page.getByText(/Chơi thôi|đi đâu|Nạp data|Yêu bạn/).waitFor();
    assert.equal(standin.world.game['100201'].coin, before - 50);
    await page.getByLabel(/^Cho ăn/).click();
    await page.getByText('No rùi á 😗').waitFor();
  }),

  flow('a sleepy mascot goes to bed and counts down', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await skipTour(page);
    // The day ends while the page stays open.
    await page.evaluate(
      (requireSleepAt) => {
        const { velkor } = window as unknown as {
          velkor: { store: { dispatch: (a: object) => void; getState: () => { dove: { pako: object } } } };
        };
        const { pako } = velkor.store.getState().dove;
        velkor.store.dispatch({
          type: 'dove/thunkGetDoveUser/fulfilled',
          payload: { status: 0, data: { ...pako, requireSleepAt } },
          meta: { requestId: '', requestStatus: 'fulfilled' },
        });
      },
      tired(Date.now() + 1500),
    );
    standin.world.game['100201'].requireSleepAt = tired(Date.now() + 1500);
    await page.getByText('🥱').waitFor();
    await page.getByLabel('Kho đồ').click();
    await closeDialog(page);
    await page.getByLabel(/^Đi ngủ/).click();
    await page.getByText(/😴 07:59:/).waitFor();
  }),

  flow('the world around the mascot moves, and rests for who asks for less movement', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await skipTour(page);
    const places = () =>
      page.evaluate(() => {
        const sky = document.querySelector('canvas')!;
        const copy = document.createElement('canvas');
        [copy.width, copy.height] = [sky.clientWidth, sky.clientHeight];
        copy.getContext('2d')!.drawImage(sky, 0, 0, copy.width, copy.height);
        return copy.toDataURL();
      });
    await page.waitForTimeout(1500);
    const before = await places();
    await page.waitForTimeout(1500);
    assert.notEqual(await places(), before, 'nothing drifts');
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.waitForTimeout(500);
    const rest = await places();
    await page.waitForTimeout(1500);
    assert.equal(await places(), rest, 'it drifts on');
  }),

  flow(
    'pictures that were lost on the way come when the line is back',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await skipTour(page);
      await page.getByRole('tab', { name: 'Menu' }).click();
      await page.getByText('Cài đặt').waitFor();
      await page.getByRole('tab', { name: 'Trang chủ' }).click();
      let held = true;
      await page.route(/ic_dove_(setting|buy_sim)/, (route) => (held ? route.abort() : route.continue()));
      await page.getByRole('tab', { name: 'Cửa hàng' }).click();
      await page.getByText('Mua SIM').first().waitFor();
      const drawn = () =>
        page.evaluate(() =>
          [...document.querySelectorAll<HTMLElement>('[style*="background-image"]')].some((one) =>
            one.style.backgroundImage.includes('ic_dove_buy_sim'),
          ),
        );
      await page.waitForTimeout(1000);
      assert.equal(await drawn(), false);
      held = false;
      await page.evaluate(() => dispatchEvent(new Event('online')));
      await page.waitForTimeout(1500);
      assert(await drawn(), 'its place stays empty');
    },
    { expectErrors: /ERR_/ },
  ),

  flow('the tabs switch and keep their place', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await skipTour(page);
    await page.getByRole('tab', { name: 'Menu' }).click();
    await page.getByText('Cài đặt').waitFor();
    await page.getByRole('tab', { name: 'Trang chủ' }).click();
    await page.getByLabel(/^Cho ăn/).waitFor();
    await page.getByLabel(/^Thông báo/).click();
    await page.getByLabel('Đánh dấu tất cả là đã đọc').waitFor();
  }),
];
