import assert from 'node:assert/strict';
import path from 'node:path';
import type { Page } from 'playwright-core';
import { chatsOf, threadBetween } from '../../standins/chat/conversations';
import {
  answer,
  askForCode,
  enter,
  enterAlso,
  inView,
  openRoute,
  press,
  see,
  typeCode,
  until,
} from '../enter';
import { flow, type Stage } from '../flow';

const HUY = { phone: '0987654321', name: 'Huy Trần' };
const [ANH_ID, HUY_ID] = ['100201', '100202'];
const GROUP = 41;
const STEP = 5;
const LONGEST = 120;

/** What can become of one person's line, until it is good again. */
const troubles = {
  cut: ({ standin }: Stage, userId: string) => standin.line.turn('cut', userId),
  frozen: ({ standin }: Stage, userId: string) => standin.line.turn('frozen', userId),
  slow: ({ standin }: Stage, userId: string) => standin.line.turn('slow', userId),
  repeating: ({ standin }: Stage, userId: string) => standin.line.turn('repeating', userId),
  dead: ({ standin }: Stage, userId: string) => standin.line.fade(userId),
  /** The server hears what is said next, and nobody hears its answer. */
  unanswered: ({ standin }: Stage) => standin.line.loseEchoes(1),
  /** The server has restarted, and is too busy for the first logins. */
  refused({ standin }: Stage, userId: string) {
    standin.line.refuseLogins(2);
    standin.line.turn('cut', userId);
    standin.line.turn('good', userId);
  },
};
type Trouble = keyof typeof troubles;

/** Two friends in one conversation, with time that can be moved on: what takes a minute there takes none here. */
async function twoFriends(stage: Stage, params: object = { threadId: 301 }) {
  await enter(stage);
  const pages = [stage.page, await enterAlso(stage, HUY)];
  for (const page of pages) {
    await page.context().grantPermissions(['camera', 'microphone']);
    await page.evaluate(async () => {
      // The phone asks once whether the app may show its calls.
      localStorage.setItem('velkor-call-account', '1');
      await velkor.stored();
    });
    await page.clock.install();
    await page.goto(`${stage.app}?open=DoveThreadDetailScreen:${encodeURIComponent(JSON.stringify(params))}`);
  }
  return pages;
}

/**
 * Time passes for both until it is so: within two minutes. Voices connect in the browser's own time, which doesn't move
 * on with the page's: a call takes smaller steps, or it would be given up while a busy machine still connects it.
 */
async function soon(pages: Page[], what: string, isSo: () => boolean | Promise<boolean>, step = STEP) {
  for (let seconds = 0; !(await isSo()); seconds += step) {
    if (seconds > LONGEST) throw new Error(`${what}: not within two minutes`);
    for (const page of pages) await page.clock.fastForward(step * 1000);
    await pages[0].waitForTimeout(400);
  }
}

const say = async (page: Page, text: string) => {
  await inView(page.getByLabel('Tin nhắn', { exact: true })).fill(text);
  await press(page, 'Gửi');
};
async function sendPhoto(page: Page) {
  // The field may take the focus back, and the tools stand beside it while nobody writes.
  await page.waitForTimeout(500);
  await press(page, 'Ẩn bàn phím');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Gửi ảnh hoặc video');
  await (await chooser).setFiles(path.join(__dirname, 'card.png'));
  // A busy machine uploads it slowly, and later words wait for ten seconds only.
  await until(async () => (await threadOf(page))?.chats.at(-1)?.content?.startsWith('http'));
}

const PHOTO = 'Ảnh';
/** What the open conversation shows from those words on, from the top down. */
const readFrom = (page: Page, first: string) =>
  page.evaluate(
    ([begin, photo]) => {
      const rows = [...document.querySelectorAll<HTMLElement>('div, button')]
        .filter((one) => one.offsetParent && (one.ariaLabel?.includes(`: ${photo},`) || !one.children.length))
        .map((one) => ({
          top: one.getBoundingClientRect().top,
          text: one.ariaLabel?.includes(`: ${photo},`) ? photo : one.textContent,
        }))
        .filter(({ text }) => text === photo || /^[a-z]+ \d$/.test(text))
        .sort((a, b) => a.top - b.top)
        .map(({ text }) => text);
      return rows.slice(rows.lastIndexOf(begin));
    },
    [first, PHOTO],
  );

/** Whatever happens to her line meanwhile, both have in the end what the server has: all of it, once, in one order. */
async function writeOver(stage: Stage, pages: Page[], trouble: Trouble, hasPhoto = false) {
  const [anh, huy] = pages;
  const { world, line } = stage.standin;
  const first = `${trouble} 0`;
  await say(huy, first);
  await see(anh, first);

  troubles[trouble](stage, ANH_ID);
  await say(anh, `${trouble} 1`);
  if (hasPhoto) await sendPhoto(anh);
  await say(anh, `${trouble} 2`);
  await say(huy, `${trouble} 3`);
  for (const page of pages) await page.clock.fastForward(12_000);
  await anh.waitForTimeout(300);
  line.turn('good');

  const { chats } = hasPhoto ? threadBetween(world, ANH_ID, HUY_ID) : chatsOf(world).groups[0];
  const books = () => {
    const rows = chats.map(({ type, content }) => (type === 'image' ? PHOTO : content));
    return rows.slice(rows.lastIndexOf(first));
  };
  const shown = () => Promise.all(pages.map((page) => readFrom(page, first)));
  const count = hasPhoto ? 5 : 4;
  await soon(pages, `${trouble}: both read the same`, async () => {
    const server = books();
    return server.length >= count && (await shown()).every((one) => String(one) === String(server));
  });
  assert.equal(books().length, count);
  const own = books().filter((one) => ![first, `${trouble} 3`].includes(one));
  assert.deepEqual(own, [`${trouble} 1`, ...(hasPhoto ? [PHOTO] : []), `${trouble} 2`]);
}

/** The conversation of the two, as a phone has it. */
const threadOf = (page: Page) =>
  page.evaluate(() => velkor.store.getState().chat.threads.find(({ threadId }) => Number(threadId) === 301));

const END = 'Kết thúc cuộc gọi';
const has = async (page: Page, name: string) => (await page.getByRole('button', { name }).count()) > 0;
const isTalking = async (page: Page) =>
  (await has(page, END)) && (await inView(page.getByText(/^0\d:\d\d$/)).count()) > 0;
const all = async (pages: Page[], is: (page: Page) => Promise<boolean>) =>
  (await Promise.all(pages.map(is))).every(Boolean);

const expectErrors = /WebSocket|ERR_/;

export default [
  flow(
    'two friends write over lines of every kind, and in the end both read the same',
    async (stage) => {
      const pages = await twoFriends(stage);
      for (const trouble of ['cut', 'frozen', 'slow', 'repeating', 'dead', 'refused'] as const)
        await writeOver(stage, pages, trouble, true);
      for (const page of pages) assert.ok(!(await threadOf(page))?.isUnread);
    },
    { expectErrors },
  ),

  flow(
    'a group reads the same over a bad line',
    async (stage) => {
      stage.standin.world.friendsAreSilent = true;
      const pages = await twoFriends(stage, { groupId: GROUP });
      for (const trouble of ['frozen', 'repeating', 'dead'] as const) await writeOver(stage, pages, trouble);
    },
    { expectErrors },
  ),

  flow(
    'servers in trouble hear little of two phones, and then both have every message once',
    async (stage) => {
      const { line, order, clearOrders, requests } = stage.standin;
      const pages = await twoFriends(stage);
      const [anh, huy] = pages;
      const text = 'Mẹ gửi 500k rồi nha';
      await until(() => [ANH_ID, HUY_ID].every(line.isOnline));
      await openRoute(huy, 'DoveHomeNavigateScreen');
      order(() => true, { status: 503 }, Infinity);
      line.turn('cut', HUY_ID);
      line.loseEchoes(1);
      await say(anh, text);
      await until(() => line.frames.some(({ chat }) => chat?.content === text));
      let from = 0;
      for (let minute = 0; minute < 10; minute++) {
        if (minute === 8) from = requests.length;
        if ([1, 3, 5].includes(minute)) line.turn('cut');
        for (let step = 0; step < 6; step++) {
          for (const page of pages) await page.clock.fastForward(10_000);
          await anh.waitForTimeout(150);
        }
        line.turn('good');
      }
      const asked = (id: string) => requests.slice(from).filter(({ userId }) => userId === id).length;
      // Two minutes: on his home he waits for nothing, and she waits for the server's word on what she has said.
      // That makes eight requests, and some more when chance shortens several pauses at once.
      assert.ok(asked(HUY_ID) <= 15, `${asked(HUY_ID)} requests of who rests on his home`);
      assert.ok(asked(ANH_ID) <= 60, `${asked(ANH_ID)} requests of who writes`);

      clearOrders();
      const isThere = async (page: Page) =>
        (await threadOf(page))?.chats.filter(
          ({ content, sendStatus }) => content === text && sendStatus !== 'sending',
        ).length === 1;
      await soon(pages, 'she knows that it has arrived', () => isThere(anh));
      await openRoute(huy, 'DoveThreadDetailScreen', { threadId: 301 });
      await soon(pages, 'he reads it', () => isThere(huy));
      for (const page of pages) await page.clock.fastForward(60_000);
      await anh.waitForTimeout(500);
      assert.equal(line.frames.filter(({ chat }) => chat?.content === text).length, 1);
    },
    { expectErrors: /WebSocket|ERR_|503/ },
  ),

  flow(
    'what was read stays read, and what wasn’t is marked, though the line is late or dead',
    async (stage) => {
      stage.standin.world.friendsAreSilent = true;
      const pages = await twoFriends(stage);
      const [anh, huy] = pages;
      const row = (text: string) => inView(huy.getByRole('button', { name: new RegExp(text) }));
      const isMarked = async (text: string) => (await row(text).getByLabel('Chưa đọc').count()) > 0;
      const heard: string[] = [];
      huy.on('websocket', (socket) =>
        socket.on('framereceived', ({ payload }) => void heard.push(String(payload))),
      );
      await huy.goto(`${stage.app}?open=DoveChatHomeScreen`);
      await row('Minh Anh').waitFor();
      await until(() => stage.standin.line.isOnline(HUY_ID));
      for (const trouble of ['frozen', 'slow', 'dead'] as const) {
        const [first, second] = [`${trouble} 1`, `${trouble} 2`];
        if (trouble === 'dead') troubles.dead(stage, HUY_ID);
        await say(anh, first);
        // Nothing brings it over a dead line: the list is asked for when it comes into view.
        if (trouble === 'dead') {
          await openRoute(huy, 'DoveUtilitiesScreen');
          await press(huy, 'Quay lại');
        }
        await soon(pages, `${first} is marked`, () => isMarked(first));
        if (trouble !== 'dead') troubles[trouble](stage, HUY_ID);
        // The history shows the next one before the line brings it.
        await say(anh, second);
        await press(huy, /^Minh Anh/);
        await soon(pages, `${second} is read`, async () => {
          const { isUnread, chats } = (await threadOf(huy))!;
          return !isUnread && chats.some(({ content }) => content === second);
        });
        await press(huy, 'Quay lại');
        stage.standin.line.turn('good');
        if (trouble !== 'dead')
          await soon(pages, `${second} comes late`, () => heard.some((text) => text.includes(second)));
        await row(second).waitFor();
        assert(!(await isMarked(second)), `${second} is marked again`);
        assert.equal(
          await huy
            .getByRole('button', { name: /^Thông báo/ })
            .getByText(second)
            .count(),
          0,
        );
      }
    },
    { expectErrors },
  ),

  flow(
    'words that wait for the line outlast the wish to log out and the end of the session, for their writer',
    async (stage) => {
      const { page, standin } = stage;
      const { line, world } = standin;
      world.friendsAreSilent = true;
      const count = (text: string) => line.frames.filter(({ chat }) => chat?.content === text).length;
      await enter(stage);
      await page.clock.install();
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      line.cut();
      await say(page, 'Nhớ khoá cửa nha');
      await openRoute(page, 'DoveHomeNavigateScreen');
      await press(page, 'Menu', 'tab');
      await press(page, 'Đăng xuất');
      await see(page, 'Huy Trần: Nhớ khoá cửa nha');
      await answer(page, 'Ở lại chờ gửi');
      line.mend();
      await soon([page], 'it is sent', () => count('Nhớ khoá cửa nha') === 1);

      line.cut();
      await openRoute(page, 'DoveThreadDetailScreen', { threadId: 301 });
      await say(page, 'Chờ mình xíu');
      world.sessions.splice(0);
      line.mend();
      const login = page.getByRole('dialog').getByRole('button', { name: 'Đăng nhập' });
      await soon([page], 'the session has ended', async () => (await login.count()) > 0);
      await answer(page, 'Đăng nhập');
      await askForCode(page);
      await typeCode(page);
      await soon([page], 'it is sent', () => count('Chờ mình xíu') === 1);
    },
    { expectErrors: /WebSocket|ERR_|40[12]/ },
  ),

  flow(
    'two friends call each other over bad lines, and each call begins and ends for both',
    async (stage) => {
      const { line, world } = stage.standin;
      const pages = await twoFriends(stage);
      const [anh, huy] = pages;
      const rings = () => huy.getByRole('region', { name: 'Cuộc gọi đến' }).count();
      const isOver = async () =>
        (await all(pages, async (page) => !(await has(page, END)))) &&
        (world.liveCalls ?? []).every(({ state }) => state === 'over');
      const pressOver = async (page: Page, name: string, trouble: Trouble) => {
        troubles[trouble](stage, page === anh ? ANH_ID : HUY_ID);
        await press(page, name);
        await page.waitForTimeout(700);
        line.turn('good');
      };
      for (const trouble of ['cut', 'frozen', 'repeating', 'dead', 'unanswered'] as const) {
        // Some servers take a call that is asked for again for another one, until they have forgotten the first.
        world.callsAreStrict = trouble === 'unanswered';
        world.callPatience = world.callsAreStrict ? 2000 : undefined;
        const known = world.liveCalls?.length ?? 0;
        await pressOver(anh, 'Gọi điện', trouble);
        if (world.callsAreStrict) await until(() => world.liveCalls!.length > known);
        world.callPatience = undefined;
        await soon(pages, `${trouble}: it rings`, async () => (await rings()) > 0);
        assert.equal(world.liveCalls!.length - known, world.callsAreStrict ? 2 : 1);
        await pressOver(huy, 'Trả lời', trouble);
        await soon(pages, `${trouble}: they talk`, () => all(pages, isTalking), 1);
        await pressOver(anh, END, trouble);
        await soon(pages, `${trouble}: it ends`, isOver);
      }

      // Both call at once: one of the two calls goes on. The end that nobody hears is an end all the same.
      line.turn('slow');
      await Promise.all(pages.map((page) => press(page, 'Gọi điện')));
      await anh.waitForTimeout(3500);
      line.turn('good');
      await soon(pages, 'they talk', () => all(pages, isTalking), 1);
      line.turn('cut', HUY_ID);
      await press(anh, END);
      await anh.waitForTimeout(300);
      line.turn('good');
      await see(huy, 'Kết nối yếu, đang thử lại...');
      await soon(pages, 'it ends', isOver);
      await see(huy, 'Mất kết nối với người kia, cuộc gọi đã kết thúc');

      // Given up while the friend's phone couldn't hear of it, and tried once more.
      await press(anh, 'Gọi điện');
      await soon(pages, 'it rings', async () => (await rings()) > 0);
      line.turn('cut', HUY_ID);
      await press(anh, END);
      await anh.waitForTimeout(300);
      line.turn('good');
      await soon(pages, 'it rings no more', async () => !(await rings()));
    },
    { expectErrors, isLong: true },
  ),
];
