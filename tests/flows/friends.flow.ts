import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { chatsOf } from '../../standins/chat/conversations';
import { orderFriends } from '../../standins/chat/friendOrders';
import { makeFriendship } from '../../standins/chat/friends';
import { answer, button, enter, enterAlso, inView, openRoute, press, see, sent, until } from '../enter';
import { flow } from '../flow';

const HUY = { phone: '0987654321', name: 'Huy Trần' };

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
    await button(page, 'Gửi lời mời').dblclick();
    await see(page, 'Đợi chấp nhận lời mời kết bạn');
    const asked = () => sent(standin, '/friend/add').length;
    await until(asked);
    assert.equal(asked(), 1);

    await openRoute(huy, 'DoveChatHomeScreen', { tabIndex: 1 });
    await press(huy, 'Lời mời kết bạn (1)');
    await see(huy, 'Minh Anh nè, kết bạn nha');
    await press(huy, 'Đồng ý: Minh Anh');
    await see(huy, 'Hiện chưa có lời mời kết bạn nào');
    await press(huy, 'Quay lại');
    await press(page, 'Quay lại');
    for (const [one, friend] of [
      [huy, 'Minh Anh'],
      [page, 'Huy Trần'],
    ] as const)
      await inView(one.getByRole('button', { name: `${friend} Online` })).waitFor();
  }),

  flow(
    'an invitation that got lost is told on the screen below, and two who ask each other are friends',
    async (stage) => {
      const { page, standin } = stage;
      orderFriends(standin.world, 'estrange');
      await enter(stage);
      await openRoute(page, 'DoveSearchFriendScreen');
      await inView(page.getByLabel('Tìm kiếm bạn bè qua SĐT')).fill(HUY.phone);
      await press(page, 'Kết bạn với Huy Trần');
      // He has asked since.
      makeFriendship(standin.world, '100202', '100201', 0);
      standin.order('/friend/add', { drop: true });
      await press(page, 'Gửi lời mời');
      await answer(page, 'Thử lại');
      await see(page, 'Bạn bè');
    },
    { expectErrors: /ERR_/ },
  ),

  flow('a request is refused, and "viet" leads to the very message', async (stage) => {
    const { page } = stage;
    await enter(stage);
    await openRoute(page, 'DoveFriendRequestScreen');
    await press(page, 'Từ chối: Hải Ngô');
    await inView(page.getByText('Hải Ngô')).waitFor({ state: 'detached' });
    await see(page, 'Nam Trịnh');

    await openRoute(page, 'DoveChatHomeScreen');
    await search(page, 'viet');
    await inView(page.getByText('Cứu tinh của đời mình! Cảm ơn Việt nhiều ạ')).click();
    await see(page, 'Kết quả 1/1');
    await press(page, 'Quay lại');
    await press(page, 'Quay lại');
    await search(page, '');
    await see(page, 'Trợ lý Pako AI');
  }),

  flow('a conversation becomes a group, gets one more and is left by a swipe', async (stage) => {
    const { page, standin } = stage;
    await enter(stage);
    await openRoute(page, 'DoveChatHomeScreen');
    await inView(page.getByText('Lan Lê')).click();
    await press(page, 'Tạo nhóm');
    await press(page, 'Tạo');
    await see(page, 'Bạn vui lòng thêm ít nhất 1 người để tạo nhóm chat nhé');
    await press(page, /Việt Phạm/, 'checkbox');
    await press(page, 'Tạo');
    await see(page, '3 thành viên');

    await press(page, 'Thêm thành viên');
    await press(page, /Ngọc Ú/, 'checkbox');
    await press(page, 'Thêm');
    await see(page, '4 thành viên');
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
    await answer(page, 'Xoá nhóm');
    await inView(page.getByText('Group: Nhóm mới')).waitFor({ state: 'detached' });
    await until(() => chatsOf(standin.world).groups.length === 2);
  }),
];
