import assert from 'node:assert/strict';
import sharp from 'sharp';
import { walletOf } from '../../standins/chat/loyalty';
import {
  arrive,
  closeDialog,
  enter,
  enterFirst,
  goBack,
  openRoute,
  press,
  see,
  skipTour,
  until,
} from '../enter';
import { flow } from '../flow';
import { tabTo } from '../keyboard';
import { pass } from '../pass';

export default [
  flow('the tour leads through the home once', async (stage) => {
    const { page, standin } = stage;
    await enterFirst(stage);
    const onwards = page.getByLabel('Tiếp tục hướng dẫn');
    await onwards.waitFor();
    // Back shows the last word again, and never leaves the app.
    const words = page.locator('[aria-label$="Tiếp tục hướng dẫn"] img').first();
    const said = () => words.getAttribute('src');
    const first = await said();
    // The home below it waits for the keys, too.
    await tabTo(page, 'Tiếp tục hướng dẫn', 1);
    const goOn = async () => {
      const before = await said();
      await onwards.click({ position: { x: 100, y: 20 } });
      await until(async () => !(await onwards.count()) || (await said()) !== before);
    };
    await goOn();
    await page.goBack();
    await until(async () => (await said()) === first);
    for (let step = 1; step <= 8; step++) await goOn();
    await onwards.waitFor({ state: 'detached' });
    standin.requests.length = 0;
    await page.reload();
    await page.getByLabel(/^Cho ăn/).waitFor();
    // Who returns sees no vouchers of the last visit.
    await until(() => standin.requests.some(({ path }) => path.includes('gift-box/app-history')));
    await page.waitForTimeout(1000);
    assert.equal(await onwards.count(), 0, 'the tour came again');
  }),

  flow('the tour finds the packages also below a passport that has just come', async (stage) => {
    const { page, standin } = stage;
    const [{ userId }] = standin.world.subscribers;
    walletOf(standin.world, userId).lifetimePoint = 0;
    await enterFirst(stage);
    const onwards = page.getByLabel('Tiếp tục hướng dẫn');
    const goOn = () => onwards.click({ position: { x: 100, y: 20 } });
    await onwards.waitFor();
    await page.evaluate(() => {
      for (const step of [1, 2, 3, 4, 5, 6, 7, 8])
        velkor.store.dispatch({ type: 'slice/DoveSlice/showTooltipTutorial', payload: `Step_${step}` });
    });
    await goOn();
    await openRoute(page, 'DovePassportScreen');
    const isKnown = () => 'Step_10' in velkor.store.getState().dove.tooltipTutorial;
    await until(() => page.evaluate(isKnown));

    walletOf(standin.world, userId).lifetimePoint = 3900;
    // It asks for the Zorbit, which a passport is given for.
    await openRoute(page, 'DoveVoucherScreen');
    const hasEarned = () => Boolean(velkor.store.getState().loyalty.myLoyalty?.lifetimePoint);
    await until(() => page.evaluate(hasEarned));
    await goBack(page);
    await onwards.waitFor();
    await goOn();
    // It shines through the tour, whose words are all that is read then.
    const card = page.getByRole('button', { name: /^VK\w+ .*ngoại mạng/, includeHidden: true }).first();
    const middle = page.viewportSize()!.height / 2;
    await until(async () => Math.abs((await card.boundingBox())!.y - middle) < 4);
  }),

  flow('the mascot looks the same once his film is shown from ready pictures', async (stage) => {
    const { page } = stage;
    // A busy machine has no idle moment for minutes; browsers that can't tell take any.
    await page.addInitScript('delete window.requestIdleCallback');
    await enter(stage);
    // His belly and the ring: they rest while he is hungry.
    const look = async () =>
      sharp(await page.screenshot({ clip: { x: 95, y: 345, width: 190, height: 55 } }))
        .removeAlpha()
        .raw()
        .toBuffer();
    const between = (one: Buffer, other: Buffer) =>
      one.reduce((sum, value, i) => sum + Math.abs(value - other[i]), 0) / one.length;
    // Once nothing around him is still on its way.
    const lookAtRest = async () => {
      let last = await look();
      return until(async () => {
        const next = await look();
        const rests = between(last, next) < 1;
        last = next;
        return rests ? next : null;
      });
    };
    const drawing = page.locator('svg[preserveAspectRatio="xMidYMid meet"]').first();
    await drawing.waitFor();
    const drawn = await lookAtRest();
    // His drawing leaves the page then.
    await drawing.waitFor({ state: 'detached', timeout: 60_000 });
    // He breathes: on a busy machine he may be found between two breaths, and comes back to the same look.
    let apart = Infinity;
    await until(async () => (apart = between(drawn, await look())) < 5).catch(() => undefined);
    assert(apart < 5, `each colour is ${apart.toFixed(1)} away from the drawing`);
  }),

  flow('a hungry mascot eats for its price and is full', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    const before = standin.world.game!['100201'].coin;
    await page.getByLabel(/^Cho ăn/).click();
    await see(page, '(っ˘ڡ˘ς)');
    assert(
      !standin.requests.some(({ path }) => path.endsWith('pako/feed')),
      'the meal was reported before it was eaten',
    );
    await page.getByLabel(`Xu: ${(before - 50).toLocaleString('de-DE')}`).waitFor();
    await see(page, /Chơi thôi|đi đâu|Nạp data|Yêu bạn/);
    assert.equal(standin.world.game!['100201'].coin, before - 50);
    await page.getByLabel(/^Cho ăn/).click();
    await see(page, 'No rùi á 😗');
  }),

  flow(
    'a sleepy mascot goes to bed and counts down',
    async (stage) => {
      const { page } = stage;
      await page.clock.install();
      await enter(stage);
      // The day ends while the page stays open.
      await pass(stage, 2 * 3600_000);
      await see(page, '🥱');
      await page.getByLabel('Kho đồ').click();
      await closeDialog(page);
      await page.getByLabel(/^Đi ngủ/).click();
      await see(page, /😴 07:59:/);
    },
    // The login has run out meanwhile, and is renewed.
    { expectErrors: /401/ },
  ),

  flow('missions that the server refuses are asked for again from their place', async (stage) => {
    const { page, standin } = stage;
    const refusal = { body: { status: 'error', errors: [{ message: 'Bận' }], data: null } };
    standin.order((request) => request.path.endsWith('/app/mission'), refusal, Infinity);
    await enterFirst(stage);
    await skipTour(page);
    await see(page, /^Chưa tải được hành trình/);
    assert.equal(await page.getByRole('button', { name: 'Điểm danh' }).count(), 0);
    // The start may ask once more by itself: what brings them is the press.
    const release = standin.hold((request) => request.path.endsWith('/app/mission'));
    await press(page, 'Thử lại');
    standin.clearOrders();
    release();
    await see(page, 'Hôm nay');
  }),

  flow('the world around the mascot moves, and rests for who asks for less movement', async (stage) => {
    const { page } = stage;
    await enter(stage);
    const places = async () => {
      // It takes its size a moment after it has come.
      const drawn = await page.waitForFunction(() => {
        const sky = document.querySelector('canvas');
        if (!sky?.width || !sky.height) return null;
        const copy = document.createElement('canvas');
        [copy.width, copy.height] = [sky.clientWidth, sky.clientHeight];
        copy.getContext('2d')!.drawImage(sky, 0, 0, copy.width, copy.height);
        return copy.toDataURL();
      });
      return drawn.jsonValue();
    };
    const drifts = async () => {
      const before = await places();
      await page.waitForTimeout(1500);
      return (await places()) !== before;
    };
    await until(drifts);
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await until(async () => !(await drifts()));
  }),

  flow(
    'pictures that were lost on the way come when the line is back',
    async (stage) => {
      const { page } = stage;
      await enter(stage);
      await press(page, 'Menu', 'tab');
      await see(page, 'Cài đặt');
      await press(page, 'Trang chủ', 'tab');
      let held = true;
      await page.route(/ic_dove_(setting|buy_sim)/, (route) => (held ? route.abort() : route.continue()));
      await press(page, 'Cửa hàng', 'tab');
      await see(page, 'Mua SIM');
      const drawn = () =>
        page.evaluate(() =>
          [...document.images].some(
            (one) =>
              one.src.includes('ic_dove_buy_sim') && one.naturalWidth && one.style.visibility !== 'hidden',
          ),
        );
      await page.waitForTimeout(1000);
      assert.equal(await drawn(), false);
      held = false;
      await page.evaluate(() => dispatchEvent(new Event('online')));
      await until(drawn);
    },
    { expectErrors: /ERR_/ },
  ),

  flow('the tabs switch and keep their place', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await press(page, 'Menu', 'tab');
    await see(page, 'Cài đặt');
    await press(page, 'Trang chủ', 'tab');
    await page.getByLabel(/^Cho ăn/).waitFor();
    // What opens while a tab comes in stays above it.
    await page.evaluate(() =>
      addEventListener('mousedown', () => velkor.navigate('DoveNotificationListScreen'), { once: true }),
    );
    await press(page, 'Menu', 'tab');
    await page.getByLabel('Đánh dấu tất cả là đã đọc').waitFor();
    await arrive(page, 'DoveNotificationListScreen');
    await goBack(page);
    await see(page, 'Cài đặt');
    await press(page, 'Trang chủ', 'tab');
    await page.getByLabel(/^Thông báo/).click();
    await page.getByLabel('Đánh dấu tất cả là đã đọc').waitFor();
  }),

  flow('a tab that a button opens takes the taps', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await press(page, 'Cửa hàng', 'tab');
    await see(page, 'Mua SIM');
    await press(page, 'Menu', 'tab');
    await see(page, 'Cài đặt');
    await openRoute(page, 'DoveUtilitiesScreen');
    await press(page, 'Mua gói cước');
    await press(page, /^Nạp 100\.000.*, nhận/);
    await arrive(page, 'DoveTopUpScreen');
    await openRoute(page, 'DoveConfirmToUseChatGPTScreen');
    await press(page, 'Quay về Trang chủ');
    await press(page, /^Thông báo/);
    await arrive(page, 'DoveNotificationListScreen');
  }),
];
