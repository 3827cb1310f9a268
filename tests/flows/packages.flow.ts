import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, inView, openRoute } from '../enter';
import { flow } from '../flow';

const TOPPING = 171;

const press = (page: Page, name: string) => inView(page.getByRole('button', { name, exact: true })).click();
const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
const sent = (standin: { requests: { path: string }[] }, path: string) =>
  standin.requests.filter((one) => one.path.endsWith(path)).length;

export default [
  flow(
    'a package is registered once although the reply gets lost, and cancelled',
    async (stage) => {
      const { page, standin } = stage;
      const [person] = standin.world.subscribers;
      await enter(stage);
      person.balance = 15000;
      await openRoute(page, 'DovePackageDetailScreen', { id: TOPPING, register: true });
      standin.order('/package/register', { loseReply: true });
      await press(page, 'Đăng ký');
      await page.getByText('Bạn có chắc chắn muốn đăng ký gói cước VKT15 cho thuê bao 0912345678').waitFor();
      await answer(page, 'Đăng ký');
      await page.getByText('Đăng ký gói cước Topping học bài thành công').waitFor();
      await answer(page, 'Trở về');
      await page.getByText('Chi tiết gói cước').waitFor({ state: 'detached' });
      assert.equal(sent(standin, '/package/register'), 1);
      assert.equal(person.balance, 0);

      await openRoute(page, 'DovePackageDetailScreen', { code: 'vkt15' });
      await press(page, 'Huỷ đăng ký');
      await answer(page, 'Đồng ý');
      await page.getByText('Bạn đã huỷ gói VKT15').waitFor();
      await answer(page, 'Trở về');
      await page.getByText('Chi tiết gói cước').waitFor({ state: 'detached' });

      await openRoute(page, 'DovePackageDetailScreen', { code: 'VKT15', register: true });
      await press(page, 'Đăng ký');
      await page.getByText('Số tiền trong tài khoản của bạn không đủ').waitFor();
      await answer(page, 'Đóng');
    },
    { expectErrors: /CONTENT_LENGTH_MISMATCH/ },
  ),

  flow('another package takes the place of the one in use, in two steps', async (stage) => {
    const { page, standin } = stage;
    const [person] = standin.world.subscribers;
    await enter(stage);
    person.balance = 200000;
    await openRoute(page, 'DovePackageDetailScreen', { id: 1, register: true });
    await inView(page.getByRole('button', { name: 'Velkor Max VK120' })).click();
    await page.getByText('7GB/Ngày').waitFor();
    await press(page, 'Đăng ký');
    await page.getByText('Huỷ gói cước đang sử dụng').waitFor();

    standin.order('/package/cancel', {
      body: { errors: [{ code: 1, message: 'Hệ thống bận' }], data: null },
    });
    await press(page, 'Huỷ gói cũ và đăng ký gói mới');
    await page.getByText('Hệ thống bận').waitFor();
    await page.getByRole('dialog').getByRole('button').last().click();
    await page.getByText('Huỷ gói cước thất bại').waitFor();
    await press(page, 'Thử lại');
    await press(page, 'Đăng ký gói VK120');
    await page.getByText('Đăng ký gói VK120 thành công').waitFor();
    assert.deepEqual(
      standin.world.registered[person.userId].map((one: { packageCode: string }) => one.packageCode),
      ['VK120'],
    );
    await inView(page.getByRole('button', { name: 'Quay lại' }))
      .last()
      .click();
    await inView(page.getByRole('button', { name: 'Huỷ đăng ký' })).waitFor();
    assert.equal(person.balance, 80000);
  }),
];
