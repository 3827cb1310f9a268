import assert from 'node:assert/strict';
import { countStep } from '../../standins/game/missions';
import { pairsOf, tirePet } from '../../standins/game/pets';
import { playerOf } from '../../standins/game/players';
import {
  answer,
  button,
  closeDialog,
  enter,
  goBack,
  inView,
  openRoute,
  press,
  scrollUntil,
  see,
  sent,
  takeTime,
  until,
} from '../enter';
import { flow } from '../flow';

const ME = '100201';
/** A reply that gets lost leaves a line in the console. */
const LOST = { expectErrors: /ERR_/ };

export default [
  flow(
    'a costume is bought once though its reply is lost, and dressing up counts',
    async (stage) => {
      const { page, standin } = stage;
      for (let i = 0; i < 4; i++) countStep(standin.world, ME);
      await enter(stage);
      await openRoute(page, 'DoveJourneyMissionScreen');
      await press(page, 'Thực hiện ngay');
      await press(page, 'Shopping ngay');
      await press(page, /^Cầu thủ, 1000 xu/);
      standin.order('item/buy', { loseReply: true });
      await press(page, 'Mua Cầu thủ, 1.000 xu');
      await press(page, 'Đồng ý');
      await press(page, 'Diện ngay');
      await button(page, 'Diện ngay').waitFor({ state: 'detached' });
      assert.equal(sent(standin, 'item/buy').length, 1);
      await goBack(page);
      await page.getByLabel(/^Nhiệm vụ 6: .*đang chờ bạn/).waitFor();
      assert.deepEqual(playerOf(standin.world, ME).equippedItems, ['COSTUME_FOOTBALL']);
    },
    LOST,
  ),

  flow(
    'friends claim a pet, name it, and wake it when it is tired',
    async (stage) => {
      const { page, standin } = stage;
      const { world } = standin;
      await enter(stage);
      await openRoute(page, 'DoveDetailPetScreen', { petUserId: 63 });
      await press(page, 'Nhận PET ngay!');
      const name = inView(page.getByLabel('Tên pet', { exact: true }));
      await name.fill('Bánh Bao Nhỏ');
      await name.press('Enter');
      const pair = pairsOf(world).find(({ petUserId }) => petUserId === 63)!;
      // A name has eight letters at most.
      await until(() => pair.names[1] === 'Bánh Bao');

      tirePet(world, 63);
      await goBack(page);
      await openRoute(page, 'DoveDetailPetScreen', { petUserId: 63 });
      standin.order('pet/resurrect/63', { loseReply: true });
      await press(page, 'Hồi sức PET');
      await see(page, 'Pet của bạn đã hồi sức rồi nèeeeee');
      await press(page, 'Tiếp tục');
      await see(page, 'Pet streak');
      assert.equal(world.petTickets![ME], 1);
      await page.getByLabel('1 ticket hồi sức').first().waitFor();

      // The friend is faster this time.
      tirePet(world, 63);
      await goBack(page);
      await openRoute(page, 'DoveDetailPetScreen', { petUserId: 63 });
      await button(page, 'Hồi sức PET').waitFor();
      pair.state = 'NORMAL';
      await takeTime(page);
      await press(page, 'Hồi sức PET');
      await see(page, 'Pet đang khoẻ, không cần hồi sức');
      await closeDialog(page);
      await see(page, 'Pet streak');
    },
    LOST,
  ),

  flow('a mood ends its step of the journey, and the day has one more, which can change', async (stage) => {
    const { page, standin } = stage;
    for (let i = 0; i < 2; i++) countStep(standin.world, ME);
    await enter(stage);
    await openRoute(page, 'DoveJourneyMissionScreen');
    await press(page, 'Thực hiện ngay');
    await press(page, 'Tiếp tục');
    await press(page, 'Check mood ngay');
    await press(page, 'pùnn');
    await see(page, 'Yay! Bạn đã hoàn thành nhiệm vụ');
    await press(page, 'Nhận');
    await page.getByLabel(/^Nhiệm vụ 4: .*đang chờ bạn/).waitFor();
    assert.equal(sent(standin, 'loyalty/checkin').length, 0);

    const ask = () => openRoute(page, 'DoveGainActionSheet', { type: 'DIEM_DANH', showWeekStatuses: true });
    await ask();
    standin.order('loyalty/checkin', { delay: 600 });
    await press(page, 'vuii');
    await button(page, 'duroz')
      .click({ timeout: 300 })
      .catch(() => {});
    await see(page, 'Yay! Bạn đã hoàn thành nhiệm vụ');
    assert.equal(await page.getByRole('dialog').count(), 0, 'one congratulation at a time');
    await press(page, 'Nhận');
    await answer(page, 'Đóng');
    assert.deepEqual(
      sent(standin, 'loyalty/checkin').map(({ body }) => (body as { status: string }).status),
      ['Happy'],
    );
    await ask();
    await press(page, 'nẫuu');
    await inView(page.getByText('Hôm nay bạn thế nào?')).waitFor({ state: 'detached' });
    const today = playerOf(standin.world, ME).missions.find(({ missionId }) => missionId === 1)!;
    const moods = () => (today.customData as { data: string }[]).map(({ data }) => data);
    await until(() => moods().at(-1) === 'Angry');
    assert.equal(moods().length, 5);
  }),

  flow('a card counts for the feast and pays once; the stars know who fits', async (stage) => {
    const { page, standin } = stage;
    standin.world.season = 'festival';
    for (let i = 0; i < 2; i++) countStep(standin.world, ME);
    await enter(stage);
    await openRoute(page, 'DoveJourneyMissionScreen');
    await page.getByLabel(/^Nhiệm vụ 3: .*đang chờ bạn/).click();
    await press(page, 'Thực hiện ngay!');
    await press(page, 'Tình cảm');
    await closeDialog(page);
    await press(page, 'Sự nghiệp');
    await press(page, 'Xem thêm');
    await see(page, 'Màu may mắn');
    await page.getByLabel('Đóng hộp thoại').last().click();
    assert.equal(sent(standin, 'loyalty/latbai').length, 1);
    assert.equal(sent(standin, 'complete-mission').length, 1);

    await openRoute(page, 'DoveGainActionSheet', { type: 'BOI_TINH_YEU' });
    await press(page, 'Thêm bạn');
    await inView(page.getByPlaceholder('Nhập từ khoá tìm kiếm')).fill('khanh vy');
    await press(page, 'Chọn Lê Khánh Vy');
    await press(page, 'Xem kết quả');
    await press(page, /^(Okayy|Bói lại)$/);
    const [{ body }] = sent(standin, 'get-love-numb');
    assert.deepEqual(body, { name: 'Khánh Vy', birthday: '30/6/2003', phone: '0912 555 012' });
  }),

  flow(
    'a race goes on where its page had failed, and the next race begins anew',
    async (stage) => {
      const { page, standin } = stage;
      await enter(stage);
      await openRoute(page, 'DoveRankRaceScreen');
      await page.getByLabel(/^1\. Lê Thu Lan/).waitFor();
      // However often the list asks while it is being scrolled.
      standin.order('rank-race/detail', { drop: true }, 50);
      const again = button(page, 'Thử lại');
      await scrollUntil(page, () => again.count());
      standin.clearOrders();
      // A list that still glides may ask by itself before the finger does.
      await again.click({ timeout: 3000 }).catch(() => {});
      await page.getByLabel(/^21\. /).waitFor();
      await page.mouse.wheel(0, -9000);
      await press(page, 'Đua xu đón Tết');
      await see(page, /^Còn \d+ ngày/);
      assert.equal(await page.getByLabel(/^21\. /).count(), 0, 'rows of the race before stayed');

      // An impatient finger scrolls while the rows are still to come: the list goes on to its end all the same.
      await openRoute(page, 'DoveRankCoinScreen');
      await scrollUntil(page, () => page.getByLabel(/^60\. /).count());
    },
    LOST,
  ),
];
