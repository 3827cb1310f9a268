import assert from 'node:assert/strict';
import { LOGIN } from '../../standins/world';
import { show } from '../away';
import {
  askForCode,
  closeDialog,
  enter,
  escape,
  inView,
  openApp,
  openRoute,
  press,
  see,
  seeHome,
  sent,
  startAgain,
  typeCode,
  typeNumber,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';
import { pass } from '../pass';

/** The key pair of a phone whose user has switched the login by finger on, and its half on the server. */
async function enrol({ page, standin }: Stage) {
  const publicKey = await page.evaluate(async () => {
    const keys = await crypto.subtle.generateKey(
      {
        name: 'RSASSA-PKCS1-v1_5',
        hash: 'SHA-256',
        modulusLength: 2048,
        publicExponent: new Uint8Array([1, 0, 1]),
      },
      false,
      ['sign', 'verify'],
    );
    await new Promise((done) => {
      const request = indexedDB.open('velkor', 1);
      request.onsuccess = () => {
        const work = request.result.transaction('entries', 'readwrite');
        work.objectStore('entries').put(keys.privateKey, 'biometric-key');
        work.oncomplete = done;
      };
    });
    velkor.store.dispatch({
      type: 'slice/AccountSlice/updateState',
      payload: { biometricId: 77, biometricPhone: '0912345678' },
    });
    const spki = await crypto.subtle.exportKey('spki', keys.publicKey);
    return btoa(String.fromCharCode(...new Uint8Array(spki)));
  });
  standin.world.biometricKeys = [{ id: 77, userId: '100201', publicKey, challenge: '' }];
}

export default [
  flow('a code lets a newcomer in, and a reload keeps them in', async (stage) => {
    const { page, app, standin } = stage;
    await openApp(page, app);
    await askForCode(page, '0912');
    await see(page, 'Số điện thoại không hợp lệ');
    assert(!standin.requests.some(({ path }) => path.endsWith('getloginotp')), 'an invalid number was sent');

    // Contacts and shops write it with signs between the digits.
    await askForCode(page, '0912.345 - 678');
    await typeCode(page, '9999');
    await see(page, 'Mã OTP không đúng hoặc đã hết hạn');
    await typeCode(page);
    await seeHome(page);

    await startAgain(page);
    await seeHome(page);
  }),

  flow(
    'the first start is covered until its picture has come, and then brings the home ahead',
    async (stage) => {
      const { page, app, standin } = stage;
      let letGo = () => {};
      const held = new Promise<void>((done) => (letGo = done));
      await page.route(/onboarding_1/, async (route) => {
        await held;
        await route.continue();
      });
      // The page isn't loaded before that picture is here.
      await page.goto(app, { waitUntil: 'commit' });
      await page.getByLabel('Trang 4').waitFor({ state: 'attached' });
      await page.waitForTimeout(1500);
      assert.equal(await page.locator('#start:not(.gone)').count(), 1, 'the app showed an empty page');
      letGo();
      await page.locator('#start').waitFor({ state: 'detached' });
      // Else the home would come in pieces.
      await until(() => standin.requests.some(({ path }) => path.includes('scrollableBg')));
    },
  ),

  flow('an expired code is refused, a new one works', async ({ page, app, standin }) => {
    await openApp(page, app);
    await askForCode(page);
    await page.getByLabel('Mã OTP').waitFor();
    for (const code of Object.values(standin.world.codes)) code.expiresAt = 0;
    await typeCode(page);
    await see(page, 'Mã OTP không đúng hoặc đã hết hạn');
    // No other dialog comes up over this one: it says itself that no code will come.
    const refusal = 'Bạn đã yêu cầu mã quá nhiều lần. Thử lại sau ít phút';
    standin.order('/auth/getloginotp', { body: { errors: [{ message: refusal }], data: null } });
    await page.getByLabel('Gửi lại mã').click();
    await see(page, refusal);
    await page.getByLabel('Gửi lại mã').click();
    await typeCode(page);
    await seeHome(page);
  }),

  flow('who has mistyped their number gets the code of the right one', async ({ page, app, standin }) => {
    const WRONG = '0912345679';
    standin.world.subscribers[1].phone = WRONG;
    await openApp(page, app);
    const release = standin.hold(({ path, body }) => path.endsWith('/getloginotp') && body?.phone === WRONG);
    await askForCode(page, WRONG);
    await press(page, 'Quay lại');
    // The answer for the wrong number comes first: whoever is asked for its code waits for it in vain.
    const first = page.waitForResponse((reply) => Boolean(reply.request().postData()?.includes(WRONG)));
    standin.order(({ path, body }) => path.endsWith('/getloginotp') && body?.phone !== WRONG, {
      after: first.then((reply) => reply.finished()),
    });
    await askForCode(page);
    release();
    await see(page, /^Mã xác nhận đã được gửi về số thuê bao 0912345678/);
    await typeCode(page);
    await seeHome(page);
  }),

  flow(
    'without a connection the user is told, and can try again',
    async ({ page, app, standin }) => {
      await openApp(page, app);
      // The last part of the page has come when the phone tells what it can recognise.
      await page.getByLabel('Đăng nhập bằng vân tay').waitFor();
      await page.context().setOffline(true);
      await askForCode(page);
      await page.getByRole('dialog').last().waitFor();
      await page.context().setOffline(false);
      await closeDialog(page);
      await askForCode(page);
      await page.getByLabel('Mã OTP').waitFor();
      // The check of a code fails inside the dialog, which must not close as if it had passed.
      standin.order('/auth/otplogin', { status: 500, body: '' });
      await typeCode(page);
      await see(page, 'Chưa kiểm tra được mã');
      await typeCode(page);
      await seeHome(page);
    },
    { expectErrors: /ERR_|500/ },
  ),

  flow('a password lets in; a new phone also needs a code', async ({ page, app, standin }) => {
    await openApp(page, app);
    await openRoute(page, 'DovePhoneLoginScreen');
    await page.getByRole('button', { name: 'Đăng nhập bằng mật khẩu' }).waitFor();
    await typeNumber(page, '0987654321');
    await press(page, 'Đăng nhập bằng mật khẩu');
    await page.getByLabel('Mật khẩu', { exact: true }).fill('wrong');
    await press(page, 'Đăng nhập');
    await see(page, 'Số điện thoại hoặc mật khẩu không đúng');
    await closeDialog(page);
    await page.getByLabel('Mật khẩu', { exact: true }).fill(LOGIN.password);
    await press(page, 'Đăng nhập');
    await typeCode(page);
    await seeHome(page, 'Huy Trần');
    const asked = sent(standin, 'passwordlogin');
    assert(
      !JSON.stringify(asked.map(({ body }) => body)).includes(LOGIN.password),
      'the password left as it was typed',
    );
  }),

  flow(
    'a forgotten password is set anew, also when the answer gets lost',
    async ({ page, app, standin }) => {
      await openApp(page, app);
      await typeNumber(page);
      await openRoute(page, 'DovePasswordLoginScreen');
      await page.getByText('Quên mật khẩu').click();
      await page.getByLabel('Đặt mật khẩu', { exact: true }).fill('mới tinh');
      await page.getByLabel('Nhập lại mật khẩu', { exact: true }).fill('mới tinh');
      await press(page, 'Tiếp tục');
      standin.order('/auth/recoverpass', { loseReply: true });
      await typeCode(page);
      await see(page, 'Chưa kiểm tra được mã');
      await press(page, 'Xác nhận');
      await see(page, 'Có thể mật khẩu mới đã được đặt rồi');
      await page.getByLabel('Gửi lại mã').click();
      await typeCode(page);
      await see(page, 'Đặt mật khẩu thành công');
      await press(page, 'Ok');
      await inView(page.getByLabel('Mật khẩu', { exact: true })).fill('mới tinh');
      await press(page, 'Đăng nhập');
      await seeHome(page);
    },
    { expectErrors: /ERR_/ },
  ),

  flow('the mobile network names the subscriber', async ({ page, app }) => {
    await openApp(page, app);
    await openRoute(page, 'DovePhoneLoginScreen');
    await page.getByRole('button', { name: 'Đăng nhập bằng 3G/4G/5G' }).waitFor();
    await typeNumber(page);
    await press(page, 'Đăng nhập bằng 3G/4G/5G');
    await see(page, 'Bạn đang bật wifi');
    await closeDialog(page);
    await page.evaluate(() =>
      (window as unknown as { velkorNetwork: (type: string) => void }).velkorNetwork('cellular'),
    );
    await press(page, 'Đăng nhập bằng 3G/4G/5G');
    await seeHome(page);
  }),

  flow('a finger unlocks the login', async (stage) => {
    const { page, app } = stage;
    await openApp(page, app);
    await enrol(stage);
    // The app reads the number of its key when it starts.
    await page.reload();
    await page.getByLabel('Số điện thoại').fill(LOGIN.phone);
    await page.getByLabel('Đăng nhập bằng vân tay').click();
    await press(page, 'Xác nhận');
    await seeHome(page);
  }),

  flow('a social account lets in and becomes a subscriber with a number', async ({ page, app }) => {
    await openApp(page, app);
    await page.getByLabel('Đăng nhập bằng Google').click();
    await press(page, /Lê Khánh Linh/);
    await seeHome(page, 'Lê Khánh Linh');
    await openRoute(page, 'DoveLinkPhoneGAFScreen');
    await typeNumber(page);
    await press(page, 'Liên kết với OTP');
    await typeCode(page);
    await press(page, 'Okayyy');
    await page.waitForFunction(() => {
      return velkor.store.getState().account.gafType === 'VELKOR';
    });
  }),

  flow('a guest looks around and is asked to log in where it matters', async ({ page, app }) => {
    await openApp(page, app);
    await press(page, 'Trải nghiệm vũ trụ Velkor');
    const asked = page.getByRole('dialog').last().getByRole('button', { name: 'Đăng nhập' });
    await page.getByLabel(/^Xu/).click();
    await asked.waitFor();
    await escape(page);
    await asked.waitFor({ state: 'detached' });
    // Nobody photographs their card only to hear that they should have logged in.
    await openRoute(page, 'DoveEkycScreen');
    await press(page, /^Căn cước công dân/);
    await asked.waitFor();
  }),

  flow('who reviews the app reads English, and stays where they were', async ({ page, app, standin }) => {
    await openApp(page, app);
    await press(page, 'Trải nghiệm vũ trụ Velkor');
    await page.getByLabel(/^Xu/).waitFor();
    await openRoute(page, 'DoveFAQ');
    await press(page, /^1\. Velkor là gì/);
    const answer = page.getByText(/^Velkor là mạng di động/);
    await answer.waitFor();
    const config = { inReview: 'true' };
    standin.order('/getconfig', { body: { errors: null, data: config } }, 9);
    await page.evaluate((payload) => {
      velkor.store.dispatch({ type: 'slice/AppSlice/updateConfig', payload });
    }, config);
    await page.waitForFunction(() => velkor.store.getState().app.language === 'en');
    // Drawn anew, the question would be closed again.
    assert(await answer.isVisible());
    await openRoute(page, 'DoveHomeLoginScreen');
    await page.getByRole('button', { name: 'Login by OTP' }).waitFor();
  }),

  flow(
    'who returns finds fresh data, and stays where they were',
    async (stage) => {
      const { page, standin } = stage;
      await page.clock.install();
      await enter(stage);
      await openRoute(page, 'DoveFAQ');
      await page.getByText('Góp ý', { exact: true }).waitFor();
      // Until the start has asked for the game, nobody notices a return.
      await page.waitForFunction(
        () => velkor.store.getState().known.everybody.now['dove/thunkGetDoveConfig'],
      );
      // The secret runs out while the user is in another app: it is renewed without taking them away.
      for (const session of standin.world.sessions) session.expiresAt = 0;
      standin.requests.length = 0;
      await page.evaluate(show, 'hidden');
      // What was heard a moment ago wouldn't be asked for anew.
      await pass(stage, 10 * 60_000);
      await page.evaluate(show, 'visible');
      await until(() => sent(standin, '/dove/app/season').length);
      await page.getByText('Góp ý', { exact: true }).waitFor();
    },
    { expectErrors: /40[12]/ },
  ),
  flow('a guest who came by a link is asked to log in, and sees then what they came for', async (stage) => {
    const { page, app } = stage;
    await page.goto(`${app}?open=DoveTopUpHistoryScreen`);
    await page.getByText('Đăng nhập', { exact: true }).last().click();
    await page.getByLabel('Trang 4').click();
    await page.getByRole('button', { name: 'Bắt đầu thuiii' }).click();
    await askForCode(page);
    await typeCode(page);
    await inView(page.getByText('Lịch sử nạp tiền')).waitFor();
    await inView(page.getByText(/\+?\d+\.000 đ/).first()).waitFor();
  }),
];
