import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import {
  answer,
  button,
  closeDialog,
  enter,
  enterAlso,
  escape,
  inView,
  openOther,
  openRoute,
  press,
  see,
  seeHome,
  startAgain,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';
import { tabTo } from '../keyboard';
import { drawName } from '../identity';

const HUY = { phone: '0987654321', name: 'Huy Trần' };
const [ANH_ID, HUY_ID] = ['100201', '100202'];

const gone = (locator: Locator) => locator.waitFor({ state: 'detached' });

const allow = (page: Page) => page.context().grantPermissions(['camera', 'microphone']);

const picture = (page: Page, whose: string) => inView(page.locator(`video[aria-label="${whose}"]`)).last();
/** A picture that moves on, not only an element. */
const seesPicture = async (page: Page, whose: string) => {
  await picture(page, whose).waitFor();
  await page.waitForFunction((name) => {
    const all = Array.from(document.querySelectorAll<HTMLVideoElement>(`video[aria-label="${name}"]`));
    return all.some((one) => one.videoWidth > 0 && one.currentTime > 0.3);
  }, whose);
};
const hearsSound = (page: Page) =>
  page.waitForFunction(() => {
    const [far] = document.querySelectorAll<HTMLVideoElement>('video[aria-label="Hình của người kia"]');
    const [track] = (far?.srcObject as MediaStream | null)?.getAudioTracks() ?? [];
    return Boolean(track && !track.muted && !far.muted && !far.paused);
  });

async function twoFriends(stage: Stage) {
  await enter(stage);
  const huy = await enterAlso(stage, HUY);
  for (const one of [stage.page, huy]) await allow(one);
  await openRoute(stage.page, 'DoveThreadDetailScreen', { partnerId: HUY_ID });
  return huy;
}
const sentBy = ({ standin }: Stage, from: string) =>
  standin.line.frames.filter((frame) => frame.from === from).map(({ command }) => command);

export default [
  flow(
    'two friends see and hear each other, again after one app was closed, a third one rings, and one hangs up',
    async (stage) => {
      const { page, standin } = stage;
      const huy = await twoFriends(stage);
      await press(page, 'Gọi video');
      await see(page, 'Đang đổ chuông');
      await huy.getByRole('region', { name: 'Cuộc gọi đến' }).getByText('Minh Anh').waitFor();
      await press(huy, 'Trả lời');
      for (const one of [page, huy]) {
        await seesPicture(one, 'Hình của người kia');
        await seesPicture(one, 'Hình của bạn');
        await hearsSound(one);
      }

      standin.line.push(HUY_ID, {
        command: 'onCall',
        callId: 99,
        uuid: 'other',
        type: 'VIDEO',
        hasVideo: true,
      });
      await until(() =>
        standin.line.frames.some(({ command, callId }) => command === 'reject' && callId === 99),
      );

      // Her app is closed in the middle of the talk, and opened again. The server has given that call up.
      standin.world.liveCalls!.at(-1)!.state = 'over';
      await startAgain(page);
      await seeHome(page);
      await openRoute(page, 'DoveThreadDetailScreen', { partnerId: HUY_ID });
      await see(huy, 'Kết nối yếu, đang thử lại...');
      await press(page, 'Gọi video');
      await see(page, 'Đang đổ chuông');
      await press(huy, 'Trả lời');
      for (const one of [page, huy]) await seesPicture(one, 'Hình của người kia');

      await press(huy, 'Tắt micro');
      await press(huy, 'Tắt camera');
      // Without the other one's picture the own one fills the screen; with neither, name and time are back.
      await press(page, 'Tắt camera');
      await see(page, 'Huy Trần');
      await see(page, /^00:\d\d$/);
      await see(huy, /^00:\d\d$/);
      await press(huy, 'Kết thúc cuộc gọi');
      await gone(page.getByRole('button', { name: 'Kết thúc cuộc gọi' }));
      await gone(huy.getByRole('button', { name: 'Kết thúc cuộc gọi' }));
      // The call's record has come into the conversation.
      await see(page, /^00:\d\d$/);
      assert.equal(sentBy(stage, HUY_ID).filter((command) => command === 'hangup').length, 2);
      assert.equal(standin.world.liveCalls!.at(-1)!.state, 'over');
    },
  ),

  flow(
    'a call is declined, given up, missed and refused, and each time both are free again',
    async (stage) => {
      const { page, standin } = stage;
      const huy = await twoFriends(stage);
      const rings = huy.getByRole('region', { name: 'Cuộc gọi đến' });
      const ends = button(page, 'Kết thúc cuộc gọi');
      const call = async () => {
        await press(page, 'Gọi điện');
        await see(page, 'Đang đổ chuông');
        await rings.waitFor();
      };
      // He goes by the keys, and was about to answer a question.
      await openRoute(huy, 'DoveMenuScreen');
      await press(huy, 'Đăng xuất');
      await see(huy, 'Bạn có muốn đăng xuất không?');
      await call();
      await tabTo(huy, 'Từ chối');
      await huy.keyboard.press('Enter');
      await gone(ends);
      assert.equal(sentBy(stage, HUY_ID).filter((command) => command === 'reject').length, 1);
      await escape(huy);
      await call();
      await ends.click();
      await gone(rings);
      // Without a line the call waits for it, and leaves once.
      standin.line.cut();
      await press(page, 'Gọi điện');
      await see(page, 'Đang kết nối');
      standin.line.mend();
      await see(page, 'Đang đổ chuông');
      await ends.click();
      await gone(rings);
      standin.world.callPatience = 1500;
      await call();
      await gone(rings);
      await gone(ends);
      await inView(page.getByText('Cuộc gọi nhỡ')).nth(3).waitFor();

      // The camera is refused: it is told, and the way out works.
      await page.evaluate(() => {
        globalThis.permissionStates = { microphone: 'blocked' };
      });
      await press(page, 'Gọi video');
      await see(page, 'Mở cài đặt và cho phép Velkor truy cập micro và máy ảnh');
      await closeDialog(page);
      await ends.click();
      await gone(ends);
      assert.equal(sentBy(stage, ANH_ID).filter((command) => command === 'call').length, 4);
    },
    { expectErrors: /WebSocket|ERR_/ },
  ),

  flow(
    'an agent sees the owner of a SIM, and only their word leads to the signature',
    async (stage) => {
      const { page, standin } = stage;
      standin.world.identities = {
        '0795000333': {
          infoOCR: { fullName: 'TRẦN GIA HUY', idNumber: '001203004005', birthday: '05/08/2003' },
          infoEKyc: { verifyResult: { faceSim: 91 } },
        },
      };
      await enter(stage);
      await allow(page);
      const agent = await openOther(page);
      await allow(agent);
      await agent.goto(`http://phone.localhost:${standin.port}/agent`);
      await until(() => standin.phone.isConnected());
      standin.phone.send('link', 'velkor://?action=Roam&phone=0795000333&serial=8984012345674821');
      await press(page, 'Xác minh Videocall');

      for (const verdict of ['Không phải chủ SIM', 'Đúng chủ SIM']) {
        // The line stands still while the call goes out.
        const moveOn = standin.hold(({ path }) => /rooms|request-call/.test(path));
        await press(page, 'Gọi Video');
        await see(page, 'Ring ringgg...');
        moveOn();
        await press(agent, 'Nhận cuộc gọi');
        await see(page, 'Cuộc gọi video đang diễn ra');
        await seesPicture(page, 'Tổng đài viên');
        await seesPicture(agent, 'Người kia');
        const tracks = await page.evaluateHandle(() =>
          (velkor.store.getState().webRTC.localStream as unknown as MediaStream).getTracks(),
        );
        // A question for the verdict that gets lost is no yes: it is asked again.
        if (verdict === 'Đúng chủ SIM') standin.order('/check-status-call', { drop: true });
        await press(agent, verdict);
        if (verdict === 'Đúng chủ SIM') break;
        await see(page, 'Khuôn mặt chưa khớp với giấy tờ');
        // Nobody is seen or heard while they read that.
        assert(await tracks.evaluate((all) => all.every(({ readyState }) => readyState === 'ended')));
        await answer(page, 'Quay lại');
      }
      // Who hangs up hears the verdict at once; else the line has to break off first.
      await press(page, 'Kết thúc cuộc gọi');
      await see(page, 'Bạn đã xác minh cuộc gọi thành công.');
      await press(page, 'Tiếp tục');
      await drawName(page);
      await see(page, 'Xác nhận chữ ký');
    },
    { expectErrors: /ERR_/ },
  ),
];
