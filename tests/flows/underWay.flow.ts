import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { answer, enter, enterAlso, inView, openRoute, press, pressInPage, see, until } from '../enter';
import { flow, type Stage } from '../flow';

const HUY = { phone: '0987654321', name: 'Huy Trần' };
const LANS = 302;

const back = (page: Page) => press(page, 'Quay lại');

/** The routes on the stack, from the home up. */
const stack = (page: Page) =>
  page.evaluate(() => {
    const { velkor } = window as unknown as {
      velkor: { navigation: { getRootState: () => { routes: { name: string }[] } } };
    };
    return velkor.navigation.getRootState().routes.map(({ name }) => name);
  });
const arrive = (page: Page, name: string) => until(async () => (await stack(page)).at(-1) === name);

/** A friend writes, the user looks what it is and comes back; a link would lead home, and they stay. */
async function interrupt({ page, standin }: Stage, stay = 'Ở lại') {
  const before = await stack(page);
  const above = await page.getByRole('dialog').count();
  standin.phone.send('push', { title: 'Lan nhắn cho bạn', threadId: LANS });
  await page.getByRole('button', { name: /^Thông báo: Lan nhắn/ }).click();
  await arrive(page, 'DoveThreadDetailScreen');
  await back(page);
  await arrive(page, before.at(-1)!);
  // The identity check's camera comes back a moment after its screen.
  await until(async () => (await page.getByRole('dialog').count()) === above);
  standin.phone.send('link', 'velkor://?action=home');
  await answer(page, stay);
  assert.deepEqual(await stack(page), before);
}

async function start(stage: Stage) {
  await enter(stage);
  await until(() => stage.standin.phone.isConnected());
}

export default [
  flow('what is half written, chosen or typed is still there after notices and links', async (stage) => {
    const { page, standin } = stage;
    const link = (query: string) => standin.phone.send('link', `velkor://?action=${query}`);
    await start(stage);

    await openRoute(page, 'DoveCreateEventScreen');
    const title = inView(page.getByLabel('Tên sự kiện')).last();
    await title.fill('Cắm trại bên hồ');
    await interrupt(stage);
    link('CreateEventScreen&groupId=41');
    await page.waitForFunction(() => document.querySelectorAll('[aria-label="Tên sự kiện"]').length > 1);
    assert.equal(await title.inputValue(), '');
    await back(page);
    assert.equal(await title.inputValue(), 'Cắm trại bên hồ');
    await back(page);

    await openRoute(page, 'DoveCreateNewGroup', { type: 1 });
    const friend = inView(page.getByRole('checkbox', { name: /Kiệt/ })).last();
    await friend.click();
    await interrupt(stage);
    await openRoute(page, 'DoveCreateNewGroup', { type: 0, groupId: 42, exceptionIds: [] });
    await until(async () => !(await friend.isChecked()));
    await press(page, 'Huỷ');
    assert(await friend.isChecked());
    await press(page, 'Huỷ');

    await openRoute(page, 'DoveActivationVerifySimScreen');
    await press(page, 'Nhập tay');
    const number = inView(page.getByLabel('Nhập số thuê bao'));
    await number.fill('0795000119');
    await interrupt(stage);
    link('activeSubscriberScreen');
    await see(page, 'Bạn vẫn đang kích hoạt SIM');
    assert.equal(await number.inputValue(), '0795000119');

    // The camera lies above all screens: it makes way, and keeps the card's front.
    await inView(page.getByLabel('Mã 4 số')).fill('4821');
    for (const name of ['Tiếp tục', 'Chọn ảnh', 'Căn cước rõ nét', 'Dùng ảnh này']) await press(page, name);
    await see(page, 'Ảnh mặt sau');
    await interrupt(stage);
    await see(page, 'Ảnh mặt sau');
  }),

  flow('nobody is asked whether they want to leave what hasn’t begun', async (stage) => {
    const { page, standin } = stage;
    await start(stage);
    const release = standin.hold((request) => request.path.endsWith('/clan/event/31'));
    const idle = [
      ['DoveEditMyEventScreen', 'Đặt lịch hẹn nè', { clanEventId: 31 }],
      ['CommunityQuizScreen', 'Về Bản đồ Mission'],
      ['DoveUpdateAccountScreen', 'Chụp ảnh giấy tờ'],
    ] as const;
    for (const [name, words, params] of idle) {
      await openRoute(page, name, params);
      await see(page, words);
      standin.phone.send('link', 'velkor://?action=home');
      await arrive(page, 'DoveHomeNavigateScreen');
    }
    release();
  }),

  flow('a bank page and a call stay open below what a notice brings', async (stage) => {
    const { page, standin } = stage;
    await start(stage);
    await openRoute(page, 'DoveTopUpScreen', { card: 'bank', amount: '100000' });
    await press(page, /^Thanh toán .*đ$/);
    const bank = page.frameLocator('iframe');
    await bank.getByText('95.000 đ').waitFor();
    await interrupt(stage, 'Huỷ');
    // A reminder leads to an order: it is paid on a page of its own, and the other one goes on.
    const [me] = standin.world.subscribers;
    const before = me.balance;
    standin.phone.send('link', 'velkor://?action=OrderResultScreen&orderCode=VK26120002');
    await inView(page.getByRole('radio', { name: 'Thẻ ATM nội địa' })).click();
    await press(page, 'Thanh toán');
    await pressInPage(page.frameLocator('iframe >> nth=-1').getByText('Thanh toán', { exact: true }));
    await see(page, 'Yay ! Thành công');
    await answer(page, 'Về trang chủ');
    await arrive(page, 'DovePaymentWebviewScreen');
    await bank.getByText('95.000 đ').waitFor();
    await pressInPage(bank.getByText('Thanh toán', { exact: true }));
    await see(page, 'Chúc mừng bạn đã nạp thành công 100K');
    await answer(page, 'Đóng');
    assert.equal(me.balance, before + 100000);
    await arrive(page, 'DoveTopUpScreen');

    const huy = await enterAlso(stage, HUY);
    for (const one of [page, huy]) {
      await one.context().grantPermissions(['camera', 'microphone']);
      await one.evaluate(() => localStorage.setItem('velkor-call-account', '1'));
    }
    await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
    await press(page, 'Gọi điện');
    await press(huy, 'Trả lời');
    await see(page, /^00:\d\d$/);
    await interrupt(stage);
    // Another friend can't be called meanwhile: the button leads back to the call.
    standin.phone.send('push', { title: 'Lan nhắn cho bạn', threadId: LANS });
    await page.getByRole('button', { name: /^Thông báo: Lan nhắn/ }).click();
    await arrive(page, 'DoveThreadDetailScreen');
    await press(page, 'Gọi điện');
    await arrive(page, 'DialCallScreen');
    await see(page, 'Huy Trần');
    await see(page, /^00:\d\d$/);
    assert.equal(standin.line.frames.filter(({ command }) => command === 'hangup').length, 0);
  }),
];
