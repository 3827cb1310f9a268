import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { chatsOf } from '../../standins/chat/conversations';
import { orderFriends } from '../../standins/chat/friendOrders';
import { enter, enterAlso, inView, openRoute } from '../enter';
import { flow } from '../flow';

const HUY = { phone: '0987654321', name: 'Huy Trần' };

const press = (page: Page, name: string | RegExp) =>
  inView(page.getByRole('button', { name, exact: true })).click();
const sees = (page: Page, text: string | RegExp) =>
  inView(page.getByText(text, { exact: true }))
    .first()
    .waitFor();
const search = (page: Page, text: string) =>
  inView(page.getByLabel('Tìm kiếm tin nhắn/người dùng')).fill(text);

export default [
  flow('two strangers become friends, each on a phone of their own', async (stage) => {
    const { page, standin } = stage;
    orderFriends(standin.world, 'estrange');
    await enter(stage);
    const huy = await enterAlso(stage, HUY);

    await openRoute(page, 'DoveChatHomeScreen', { tabIndex: 1 });
    await press(page, 'Thêm bạn bè');
    await inView(page.getByLabel('Tìm kiếm bạn bè qua SĐT')).fill(HUY.phone);
    await press(page, 'Kết bạn với Huy Trần');
    await inView(page.getByLabel('Gửi lời chào')).fill('Minh Anh nè, kết bạn nha');
    // The second tap neither asks twice nor leaves the search.
    await inView(page.getByRole('button', { name: 'Gửi lời mời' })).dblclick();
    await sees(page, 'Đợi chấp nhận lời mời kết bạn');
    const asked = standin.requests.filter(({ path }) => path.endsWith('/friend/add'));
    assert.equal(asked.length, 1);

    await openRoute(huy, 'DoveChatHomeScreen', { tabIndex: 1 });
    await press(huy, 'Lời mời kết bạn (1)');
    await sees(huy, 'Minh Anh nè, kết bạn nha');
    await press(huy, 'Đồng ý: Minh Anh');
    await sees(huy, 'Hiện chưa có lời mời kết bạn nào');
    await press(huy, 'Quay lại');
    await press(page, 'Quay lại');
    for (const [one, friend] of [
      [huy, 'Minh Anh'],
      [page, 'Huy Trần'],
    ] as const)
      await inView(one.getByRole('button', { name: `${friend} Online` })).waitFor();
  }),

  flow('a request is refused, and "viet" leads to the very message', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await openRoute(page, 'DoveFriendRequestScreen');
    await press(page, 'Từ chối: Hải Ngô');
    await inView(page.getByText('Hải Ngô')).waitFor({ state: 'detached' });
    await sees(page, 'Nam Trịnh');

    await openRoute(page, 'DoveChatHomeScreen');
    await search(page, 'viet');
    await inView(page.getByText('Cứu tinh của đời mình! Cảm ơn Việt nhiều ạ')).click();
    await sees(page, 'Kết quả 1/1');
    await press(page, 'Quay lại');
    await press(page, 'Quay lại');
    await search(page, '');
    await sees(page, 'Trợ lý Pako AI');
  }),

  flow('a conversation becomes a group, gets one more and is left by a swipe', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await openRoute(page, 'DoveChatHomeScreen');
    await inView(page.getByText('Lan Lê')).click();
    await press(page, 'Tạo nhóm');
    await press(page, 'Tạo');
    await sees(page, 'Bạn vui lòng thêm ít nhất 1 người để tạo nhóm chat nhé');
    await inView(page.getByRole('checkbox', { name: /Việt Phạm/ })).click();
    await press(page, 'Tạo');
    await sees(page, '3 thành viên');

    await press(page, 'Thêm thành viên');
    await inView(page.getByRole('checkbox', { name: /Ngọc Ú/ })).click();
    await press(page, 'Thêm');
    await sees(page, '4 thành viên');
    const { members } = chatsOf(standin.world).groups.at(-1)!;
    assert.deepEqual(
      members.map(({ userId }) => userId),
      ['100201', '100302', '100301', '100303'],
    );

    await press(page, 'Quay lại');
    await press(page, 'Quay lại');
    const box = (await inView(page.getByText('Group: Nhóm mới')).boundingBox())!;
    await page.mouse.move(box.x + 160, box.y + 9);
    await page.mouse.down();
    await page.mouse.move(box.x + 20, box.y + 9, { steps: 8 });
    await page.mouse.up();
    await press(page, 'Xoá nhóm');
    await page.getByRole('dialog').getByRole('button', { name: 'Xoá nhóm' }).click();
    await inView(page.getByText('Group: Nhóm mới')).waitFor({ state: 'detached' });
    assert.equal(chatsOf(standin.world).groups.length, 2);
  }),
];
