import assert from 'node:assert/strict';
import dayjs from 'dayjs';
import { enter, inView, openRoute, press, scrollUntil, see, sent, typeCode, until } from '../enter';
import { flow } from '../flow';

const lastMonth = () => dayjs().subtract(1, 'month');

/** What the subscriber of a locked number opens, and the request that is refused there. */
const REFUSED: [route: string, path: string, more?: { params?: object; presses?: string[] }][] = [
  ['DoveAccountInfoScreen', '/user/getphoneinfo'],
  ['DoveChargingHistoryScreen', '/transaction/history'],
  ['DoveTopUpHistoryScreen', '/get-payment-history-v2'],
  ['DoveTransactionScreen', '/transaction/detail'],
  ['DoveTransactionScreen', '/loyalty/transactions', { presses: ['Zorbit'] }],
  ['DoveTopUpScreen', '/user/listcardpayment', { params: { card: 'auto_pay' }, presses: ['Tiếp tục'] }],
];

export default [
  flow('each page says why the server refuses it', async (stage) => {
    const { page, standin } = stage;
    const reasonOf = (path: string) => `Thuê bao đang bị khoá hai chiều (${path})`;
    for (const [, path] of REFUSED) {
      const reason = reasonOf(path);
      const body = path.startsWith('/loyalty')
        ? { result: 'failed', reason }
        : { errors: [{ message: reason }] };
      standin.order(path, { body }, 99);
    }
    await enter(stage);
    for (const [route, path, { params, presses = [] } = {}] of REFUSED) {
      await openRoute(page, route, params);
      if (params) await press(page, 'Tôi đồng ý với các điều khoản', 'checkbox');
      for (const one of presses) await press(page, one);
      await see(page, reasonOf(path));
    }
  }),

  flow('a subscriber finds out why a month cost more than the others', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await openRoute(page, 'DoveChargingHistoryScreen');
    const calls = inView(page.getByText('Cước cuộc gọi', { exact: true }));
    const back = () => inView(page.getByLabel('Quay lại')).click();
    await page.getByRole('radio', { name: new RegExp(`^T${lastMonth().month() + 1}:`) }).click();
    await see(page, `Tổng cước T${lastMonth().format('M/YY')}`);

    // Whoever closes the dialog may try again.
    await calls.click();
    await press(page, 'Đóng');
    await page.getByLabel('Mã OTP').waitFor({ state: 'detached' });
    await calls.click();
    await typeCode(page);
    await see(page, 'Bà ngoại');
    await inView(page.getByRole('heading', { name: lastMonth().format('/MM/YYYY') }))
      .first()
      .waitFor();
    const longest = inView(page.getByText('01:02:05'));
    await scrollUntil(page, () => longest.count());
    await back();

    // The same code serves for the messages, and other services need none.
    await inView(page.getByText('Cước dịch vụ', { exact: true })).click();
    await see(page, 'Bảo Ngọc');
    await press(page, 'Cước dịch vụ', 'tab');
    await see(page, 'Gói trò chơi Sao Băng');
    const codes = sent(standin, '/auth/getotpfactor2');
    assert.equal(codes.length, 2);
  }),

  flow(
    'coins and packages are listed by day, for the days that the user picks',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      const asked = () => sent(standin, '/app/transaction');
      await openRoute(page, 'DoveCoinHistoryScreen');
      await see(page, 'Điểm danh mỗi ngày');
      standin.order('/app/transaction', { status: 500 });
      const again = page.getByRole('button', { name: 'Thử lại' });
      await scrollUntil(page, () => again.count());
      await again.click();
      await again.waitFor({ state: 'detached' });
      await until(() => asked().length > 2);
      const pages = asked().map(({ query }) => query.get('page'));
      assert.deepEqual(pages.slice(0, 3), ['0', '1', '1'], 'a failed page was skipped');

      await openRoute(page, 'DoveTransactionScreen');
      await see(page, /^Gia hạn gói/);
      await inView(page.getByLabel('Chọn thời gian')).click();
      const month = dayjs().subtract(2, 'month');
      await press(page, `tháng ${month.format('M/YYYY')}`);
      await press(page, 'Áp dụng');
      await see(page, `20/${month.format('MM/YYYY')}`);
      assert.equal(await inView(page.getByText(`20/${lastMonth().format('MM/YYYY')}`)).count(), 0);

      standin.order('/transaction/detail', { body: { errors: null, data: [] } });
      await press(page, 'Zorbit');
      await inView(page.getByRole('tab', { name: 'Đổi điểm' })).waitFor();
      await press(page, 'Tài khoản');
      await see(page, 'Ở đây hơi trống trải ha');
    },
    { expectErrors: /500/ },
  ),
];
