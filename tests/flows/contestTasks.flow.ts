import assert from 'node:assert/strict';
import { contestantOf } from '../../standins/contest/contestants';
import type { StandinRequest } from '../../standins/http';
import type { Standin } from '../../standins/server';
import { answer, button, card, inView, press, pressInPage, see, sent, until } from '../enter';
import { flow, type Stage } from '../flow';
import { openContestMap } from '../openContestMap';

const ME = '100201';
/** Nobody knows her yet, and Hải has asked already. */
const HAN = { phone: '0795123190', name: 'Hân Lý' };
const HAI = '0795777863';

const lost = { expectErrors: /ERR_|CONTENT_LENGTH/ };

const timesDone = ({ world }: Standin, order: number) =>
  contestantOf(world, ME).done.filter(({ missionId }) => missionId === 500 + order).length;

/** The map congratulates once, and the mission stays done. */
async function celebrate({ page, standin }: Stage, order: number, points: string) {
  await see(page, /^Chúc mừng bạn/);
  await inView(page.getByText(points, { exact: true }))
    .first()
    .waitFor();
  await press(page, 'Okiee');
  await inView(page.getByRole('button', { name: new RegExp(`^${order}\\. .*đã xong`) })).waitFor();
  assert.equal(await inView(page.getByText(/^Chúc mừng bạn/)).count(), 0);
  assert.equal(timesDone(standin, order), 1);
}

export default [
  flow(
    'a package is registered for the contest once, although the reply gets lost',
    async (stage) => {
      const { page, standin } = stage;
      const [person] = standin.world.subscribers;
      await openContestMap(stage);
      person.balance = 5000;
      // The start asks for all packages by itself, maybe only now.
      const asksForMission = ({ path, body }: StandinRequest) =>
        path.endsWith('/package/list') && Boolean(body?.missionCommunityId);
      standin.order(asksForMission, { status: 500 });
      await press(page, /^17\. /);
      await press(page, 'Xem gói');
      await press(page, 'Thử lại');
      await press(page, card('VKT15'));
      await see(page, '30 điểm  |  1 lượt quay');
      await press(page, 'Đăng ký');
      await see(page, /không đủ để đăng ký/);
      await answer(page, 'Đóng');

      person.balance = 15000;
      standin.order('/package/register', { loseReply: true });
      await press(page, 'Đăng ký');
      await answer(page, 'Đăng ký');
      await answer(page, 'Tuyệt vời');
      await celebrate(stage, 17, '30');
      assert.equal(person.balance, 0);
    },
    { expectErrors: /ERR_|CONTENT_LENGTH|500/ },
  ),

  flow('a package that takes the place of another one counts for the contest, too', async (stage) => {
    const { page, standin } = stage;
    const [person] = standin.world.subscribers;
    await openContestMap(stage);
    person.balance = 120000;
    await press(page, /^17\. /);
    await press(page, 'Xem gói');
    await press(page, /VK120/);
    await see(page, '240 điểm  |  2 lượt quay');
    await press(page, 'Đăng ký');
    await press(page, 'Huỷ gói cũ và đăng ký gói mới');
    await press(page, 'Đăng ký gói VK120');
    await see(page, 'Đăng ký gói VK120 thành công');
    await press(page, 'Quay lại');
    await button(page, 'Huỷ đăng ký').waitFor();
    await press(page, 'Quay lại');
    await press(page, 'Quay lại');
    await celebrate(stage, 17, '240');
    assert.equal(person.balance, 0);
  }),

  flow(
    'two top-ups count for the contest: a card after a wrong one, and the bank after a change of mind',
    async (stage) => {
      const { page, standin } = stage;
      const [person] = standin.world.subscribers;
      await openContestMap(stage);
      person.balance = 0;
      await press(page, /^16\. /);
      const code = inView(page.getByLabel('Điền thông tin thẻ cào'));
      await code.fill('582109463370');
      await press(page, 'Nạp thẻ');
      await see(page, 'Mã thẻ cào không đúng hoặc đã được sử dụng');
      await page.getByRole('dialog').getByRole('button').last().click();
      assert.equal(timesDone(standin, 16), 0);
      await code.fill('582109463372');
      standin.order('/user/rechargecard', { loseReply: true });
      await press(page, 'Nạp thẻ');
      await answer(page, 'Kiểm tra lại');
      await see(page, 'Thẻ này có thể đã được nạp ở lần trước');
      await answer(page, 'Đóng');
      await press(page, 'Quay lại');
      await celebrate(stage, 16, '20.000');

      await press(page, /^19\. /);
      await press(page, 'Thẻ ngân hàng', 'tab');
      await press(page, /^50\.000 đ 50\.000 điểm 10 lượt quay/);
      await press(page, 'Thanh toán 50.000 đ');
      const bank = page.frameLocator('iframe');
      await bank.getByText('50.000 đ').waitFor();
      await press(page, 'Quay lại');
      await answer(page, 'Thoát');
      assert.equal(timesDone(standin, 19), 0);
      await press(page, 'Thanh toán 50.000 đ');
      await pressInPage(bank.getByText('Thanh toán', { exact: true }));
      await see(page, /Chúc mừng bạn đã nạp thành công/);
      await answer(page, 'Đóng');
      await press(page, 'Quay lại');
      await celebrate(stage, 19, '50.000');
      assert.equal(person.balance, 70000);
    },
    lost,
  ),

  flow(
    'a friend found by number is invited once, also after lost tries, and the contest counts it',
    async (stage) => {
      const { page, standin } = stage;
      await openContestMap(stage);
      await press(page, /^14\. /);
      const field = inView(page.getByLabel('Tìm kiếm bạn bè qua SĐT'));
      await field.fill(HAI);
      await see(page, />>Chào bạn, mình là Hải/);
      await field.fill(HAN.phone);
      await press(page, `Kết bạn với ${HAN.name}`);
      standin.order('/friend/add', { drop: true }, 2);
      standin.order('/mission/complete', { drop: true });
      const tries = () => [sent(standin, '/friend/add').length, sent(standin, '/mission/complete').length];
      await button(page, 'Gửi lời mời').dblclick();
      await answer(page, 'Thử lại');
      await answer(page, 'Thử lại');
      await see(page, 'Đợi chấp nhận lời mời kết bạn');
      await until(() => tries()[0] === 3);
      assert.deepEqual(tries(), [3, 2]);
      await press(page, 'Quay lại');
      await celebrate(stage, 14, '25');
    },
    lost,
  ),
];
