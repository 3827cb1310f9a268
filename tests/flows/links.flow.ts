import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { chatsOf } from '../../standins/chat/conversations';
import {
  arrive,
  askForCode,
  card,
  enter,
  goBack,
  openApp,
  openOther,
  openRoute,
  press,
  see,
  sent,
  typeCode,
  until,
} from '../enter';
import { flow } from '../flow';

const day = { startDate: '01/01/2024', endDate: '31/12/2099', startTime: '00:00:00', endTime: '23:59:59' };
const popup = { type: 'app', status: 1, timeOpen: 60, ...day };

export default [
  flow(
    'a push, a link, a popup and a card lead to the same place, whether the app is open or not',
    async (stage) => {
      const { page, standin, app } = stage;
      const link = 'velkor://?action=topUpScreen&amount=50000';
      /** What the screen was given; what the link left open counts as nothing. */
      const toTopUp = async () => JSON.parse(JSON.stringify(await arrive(page, 'DoveTopUpScreen'))) as object;
      await enter(stage);
      standin.world.config = {
        popupBanner: JSON.stringify([
          {
            id: 1,
            ...popup,
            image: 'cms://pictures/1f382/7A4FD8.svg',
            titleButton: 'Nạp ngay',
            linkClickButton: link,
          },
        ]),
      };
      await page.reload();
      await press(page, 'Nạp ngay');
      assert.deepEqual(await toTopUp(), { amount: 50000 });
      await goBack(page);

      await until(() => standin.phone.isConnected());
      standin.phone.send('push', { title: 'Nạp thẻ nhận Zorbit', deepLink: link });
      await press(page, /^Thông báo: Nạp thẻ/);
      assert.deepEqual(await toTopUp(), { amount: 50000 });
      await goBack(page);

      standin.phone.send('link', link);
      assert.deepEqual(await toTopUp(), { amount: 50000 });
      await goBack(page);

      await press(page, /^Ưu đãi 2 trên/, 'link');
      assert.deepEqual(await toTopUp(), { amount: 50000 });

      await page.goto(`${app}?push=${encodeURIComponent(JSON.stringify({ deepLink: link }))}`);
      assert.deepEqual(await toTopUp(), { amount: 50000 });
      await page.goto(`${app}?link=${encodeURIComponent(link)}`);
      assert.deepEqual(await toTopUp(), { amount: 50000 });
      await page.goto(`${app}app?action=topUpScreen&amount=50000`);
      assert.deepEqual(await toTopUp(), { amount: 50000 });
    },
  ),

  flow(
    'what a push or link names says when it is on its way, when it didn’t come, and when it is gone',
    async (stage) => {
      const { page, standin } = stage;
      const push = () => standin.phone.send('link', 'velkor://?action=detailNotificationScreen&id=883');
      await enter(stage);
      await until(() => standin.phone.isConnected());
      standin.order('/notification/view/883', { drop: true });
      push();
      await see(page, /^Chưa mở được thông báo này/);
      await arrive(page, 'DoveHomeScreen');
      const release = standin.hold(({ path }) => path.endsWith('/notification/view/883'));
      push();
      const busy = page.getByRole('progressbar', { name: 'Đang tải' });
      await busy.waitFor();
      release();
      await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click();
      assert.equal(await busy.count(), 0);

      const letOpen = standin.hold(({ path }) => path.endsWith('/lifestyle/app/open'));
      standin.phone.send('link', 'velkor://?action=MiniApp&appId=201');
      await busy.waitFor();
      letOpen();
      await arrive(page, 'MiniApp');
      await goBack(page);

      standin.phone.send('link', 'velkor://?action=DetailGroup&groupId=9999');
      await see(page, 'Bạn không còn ở trong nhóm này');
    },
    { expectErrors: /ERR_/ },
  ),

  flow(
    'a guest is asked to log in; only the notification that started the app is followed then',
    async (stage) => {
      const { page, standin, app } = stage;
      await openApp(page, app);
      await until(() => standin.phone.isConnected());
      standin.phone.send('link', 'velkor://?action=topUpScreen');
      await see(page, 'Vui lòng Đăng nhập hoặc Mua SIM');

      const payload = JSON.stringify({ deepLink: 'velkor://?action=badgeScreen' });
      const start = `${app}?push=${encodeURIComponent(payload)}`;
      await page.goto(start);
      await askForCode(page);
      await typeCode(page);
      await arrive(page, 'DoveBadgeScreen');
      const reports = () => sent(standin, '/notification/status');
      await until(() => reports().length);
      assert.deepEqual(
        reports().map(({ body }) => body),
        [JSON.parse(payload)],
      );
    },
  ),

  flow(
    'popups come one after the other, and one without a picture goes by itself',
    async (stage) => {
      const { page, standin } = stage;
      const images = [
        'cms://pictures/1f382/7A4FD8.svg',
        'cms://pictures/none.svg',
        'cms://pictures/1f389/D9622B.svg',
      ];
      await enter(stage);
      standin.world.config = {
        popupBanner: JSON.stringify(images.map((image, id) => ({ id, ...popup, image }))),
      };
      await page.reload();
      const picture = page.getByRole('dialog', { name: 'Ưu đãi' }).locator('img').first();
      const close = page.getByRole('button', { name: 'Đóng ưu đãi' });
      await close.click();
      await page.waitForFunction(
        () =>
          document.querySelector('[aria-label="Xem ưu đãi"] img')?.getAttribute('src')?.includes('1f389') ===
          true,
      );
      await close.click();
      await picture.waitFor({ state: 'detached' });
      // Coming back shows nothing that was just seen.
      await page.reload();
      await until(() => standin.phone.isConnected());
      await page.waitForTimeout(1500);
      assert.equal(await close.count(), 0);
    },
    { expectErrors: /404/ },
  ),

  flow('a popup makes room for a call, and the next one waits for its end', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    const image = 'cms://pictures/1f382/7A4FD8.svg';
    standin.world.config = { popupBanner: JSON.stringify([0, 1].map((id) => ({ id, ...popup, image }))) };
    await page.reload();
    const picture = page.getByRole('dialog', { name: 'Ưu đãi' });
    await picture.waitFor();
    await page.context().grantPermissions(['microphone']);
    const friend = await openOther(page);
    await friend.goto(`http://phone.localhost:${standin.port}/friend`);
    await press(friend, 'Gọi điện Minh Anh');
    await press(page, 'Trả lời');
    await arrive(page, 'AnswerCallScreen');
    await picture.waitFor({ state: 'detached' });
    await press(page, 'Kết thúc cuộc gọi');
    await picture.waitFor();
  }),

  flow('a picture and a film open large, are saved, and the film turns', async (stage) => {
    const { page, standin } = stage;
    const content = fs.readFileSync(path.join(__dirname, 'card.png'));
    standin.world.chatFiles = Array(60).fill({ name: 'card.png', type: 'image/png', content });
    const { chats } = chatsOf(standin.world).threads[0];
    const last = chats.at(-1)!;
    for (const i of standin.world.chatFiles.keys())
      chats.push({
        ...last,
        chatId: last.chatId + 1000 + i,
        type: 'image',
        content: `chat://media/${i}/card.png`,
      });
    await enter(stage);
    // A link leads to what two people have sent each other, though their conversation was never open here.
    await openRoute(page, 'DoveSingleChatDetail', { threadId: '301' });
    const fetched = () => standin.requests.filter((one) => one.path.startsWith('/media/')).length;
    await until(() => fetched() > 12);
    await page.waitForTimeout(1000);
    assert.ok(fetched() < 30, `${fetched()} photos were fetched before anybody scrolled`);
    await press(page, 'Xem ảnh');
    await arrive(page, 'FullscreenImageViewer');
    await goBack(page);
    await goBack(page);

    const turns = () => page.evaluate(() => document.documentElement.dataset.orientation);
    /** Draws a picture, or records a second of film, and opens it. */
    const open = (type: string) =>
      page.evaluate(async (kind) => {
        const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 180 });
        const pen = canvas.getContext('2d')!;
        pen.fillRect(0, 0, 320, 180);
        let file = await new Promise<Blob>((done) => canvas.toBlob((blob) => done(blob!)));
        if (kind.startsWith('video')) {
          const recorder = new MediaRecorder(canvas.captureStream(25));
          const recorded = new Promise<Blob>((done) => (recorder.ondataavailable = ({ data }) => done(data)));
          recorder.start();
          const timer = setInterval(() => {
            pen.fillStyle = `hsl(${Date.now() / 5} 80% 60%)`;
            pen.fillRect(0, 0, 320, 180);
          }, 40);
          await new Promise((done) => setTimeout(done, 1000));
          clearInterval(timer);
          recorder.stop();
          file = await recorded;
        }
        velkor.navigate('FullscreenImageViewer', { url: URL.createObjectURL(file), type: kind });
      }, type);

    for (const [type, ending, orientation] of [
      ['image/png', 'png', 'portrait'],
      ['video/mp4', 'mp4', 'free'],
    ]) {
      await open(type);
      const save = page.getByRole('button', { name: 'Lưu về máy' });
      await save.waitFor();
      assert.equal(await turns(), orientation);
      const [file] = await Promise.all([page.waitForEvent('download'), save.click()]);
      assert.match(file.suggestedFilename(), new RegExp(`\\.${ending}$`));
      await see(page, 'Lưu thành công');
      if (type.startsWith('video')) {
        await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0);
        await page.setViewportSize({ width: 844, height: 390 });
        await save.waitFor({ state: 'detached' });
        await page.setViewportSize({ width: 390, height: 844 });
      }
      await page.getByText('Lưu thành công').waitFor({ state: 'detached' });
      await press(page, 'Đóng');
      await save.waitFor({ state: 'detached' });
      assert.equal(await turns(), 'portrait');
    }
  }),

  flow('a notice that is tapped lies under no open list', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await openRoute(page, 'DoveTopUpScreen', { card: 'bank' });
    await page.getByText('Thẻ ATM nội địa').click();
    await see(page, 'VIETINBANK');
    await until(() => standin.phone.isConnected());
    standin.phone.send('link', 'velkor://?action=DoveOrderHistoryScreen');
    await page.getByRole('button', { name: card('Mã đơn hàng: VK26120002') }).click();
    await see(page, 'Chi tiết đơn hàng');
  }),

  flow('an update is offered, brought and started', async (stage) => {
    const { page, standin } = stage;
    standin.world.config = { expoUpdate: 1 };
    standin.world.update = 'next';
    await enter(stage);
    await press(page, 'Cập nhật');
    const restart = page.getByRole('button', { name: 'Khởi động lại' });
    await Promise.all([page.waitForEvent('load'), restart.click()]);
    await until(() => standin.phone.isConnected());
    await page.waitForTimeout(6000);
    assert.equal(await page.getByText('Đã có bản cập nhật').count(), 0, 'it was offered again');
  }),
];
