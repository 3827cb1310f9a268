import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { chromium, type BrowserContext, type Page } from 'playwright-core';
import { chatsOf, signed, type Message } from '../../standins/chat/conversations';
import { people } from '../../standins/data/people';
import { startStandin } from '../../standins/server';
import type { World } from '../../standins/world';
import { browserOptions } from '../browser';
import { enter, goBack, inView, openRoute } from '../enter';
import type { YearMeasureName } from './measures';
import { FILM_READY, result, timeStart } from './visit';

const ME = '100201';
const SLOWER = 4;
const CONVERSATIONS = 200;
/** Messages of the longest conversation, and of each other one: 20,000 in all. */
const LONG = 2000;
const EACH = 90;
const FIRST = 10_000;
const WORDS = [
  'Ok nha',
  'Tối nay đi trà sữa không?',
  'Mai mình qua đón lúc bảy giờ, nhớ mang theo áo mưa nghe chưa',
];

/** What a subscriber has said in a year. */
function talkForAYear(world: World) {
  const held = chatsOf(world);
  for (let i = 0; i < CONVERSATIONS; i++) {
    const id = String(300_000 + i);
    const threadId = FIRST + i;
    if (!people.some((one) => one.id === id))
      people.push({ ...people[i % 29], id, fullname: `Bạn ${i}`, nickname: `Bạn ${i}` });
    const count = i ? EACH : LONG;
    const chats = Array.from({ length: count }, (_, at): Message => {
      const minutesAgo = i * 10 + (count - at) * 30;
      return {
        chatId: 100_000 + i * 10_000 + at,
        threadId,
        userId: at % 3 ? id : ME,
        type: 'text',
        content: `${WORDS[at % WORDS.length]} ${at}`,
        time: new Date(Date.now() - minutesAgo * 60_000).toISOString(),
      };
    });
    held.threads.push({ threadId, userId1: ME, userId2: id, chats, deleted: {} });
  }
}

/** Lets the app read every conversation once, as its owner has done. */
async function readAll(page: Page, world: World) {
  await openRoute(page, 'DoveChatHomeScreen');
  await inView(page.getByText('Bạn 3', { exact: true })).waitFor();
  const all = chatsOf(world)
    .threads.filter(({ userId1 }) => userId1 === ME)
    .map(({ threadId, chats }) => ({ threadId, chats: chats.map(signed(world)) }));
  await page.evaluate((read) => {
    for (const { threadId, chats } of read)
      velkor.store.dispatch({
        type: 'chat/get-thread-detail/fulfilled',
        payload: { result: 'success', chats, asked: [] },
        meta: { arg: threadId, requestId: '' },
      });
  }, all);
  // An earlier build takes its time.
  await page.waitForTimeout(4000);
}

/** Somebody writes into a conversation that isn't open. */
const hearFromFriend = (page: Page) =>
  page.evaluate(() =>
    velkor.store.dispatch({
      type: 'slice/ChatSlice/appendChat',
      payload: {
        command: 'onChat',
        from: { userId: '300003' },
        chat: { chatId: 9e6, threadId: 10_003, content: 'Alo', type: 'text', time: new Date().toISOString() },
      },
      meta: {},
    }),
  );

/** As text: the page lacks what the compiler adds to functions. */
const WATCH_BLOCKS = `(() => {
  window.blocks = [];
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) window.blocks.push(duration);
  }).observe({ entryTypes: ['longtask'] });
})()`;
const SAID = 'Mình tới rồi nè';
const WATCH_BUBBLE = `(() => {
  const isThere = () =>
    [...document.querySelectorAll('[dir=auto]')].some((one) => one.tagName === 'DIV' && one.textContent === '${SAID}');
  window.took = new Promise((done) => {
    addEventListener('touchend', () => {
      const from = performance.now();
      const look = () => (isThere() ? done(performance.now() - from) : requestAnimationFrame(look));
      requestAnimationFrame(look);
    }, { once: true, capture: true });
  });
})()`;
const COUNT_FRAMES = `(() => {
  const from = performance.now();
  let frames = 0;
  window.took = new Promise((done) => {
    const count = () => {
      frames++;
      const ms = performance.now() - from;
      if (ms < 2000) requestAnimationFrame(count);
      else done((1000 * frames) / ms);
    };
    requestAnimationFrame(count);
  });
})()`;

/** From its second visit on a browser compiles a page's scripts for good, and writes them down a moment later. */
const VISITS = 3;
/** So often the start is measured. */
const STARTS = 5;

/**
 * A phone with a year's talk on it, as its owner takes it out of the pocket: the browser begins anew each time, and has
 * kept what browsers keep of a page that is opened every day.
 */
export async function phoneAfterAYear(folder: string) {
  const standin = await startStandin({ app: folder });
  talkForAYear(standin.world);
  const app = `http://localhost:${standin.port}/`;
  const profile = fs.mkdtempSync(path.join(os.tmpdir(), 'velkor-year-'));
  let context: BrowserContext | undefined;
  const open = async () => {
    await context?.close();
    context = await chromium.launchPersistentContext(profile, {
      ...browserOptions(),
      viewport: { width: 390, height: 844 },
      hasTouch: true,
    });
    return context.pages()[0];
  };
  const start = (page: Page) => timeStart(page, app, 'Cho ăn');
  const close = async () => {
    await context?.close();
    await standin.stop();
    fs.rmSync(profile, { recursive: true, force: true });
  };

  let page = await open();
  await enter({ page, standin, app });
  await readAll(page, standin.world);
  for (let i = 0; i < VISITS; i++) {
    page = await open();
    await start(page);
    await page.waitForTimeout(3000);
  }
  const slowly = async () => {
    page = await open();
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    return devtools;
  };
  const starts: number[] = [];
  let devtools = await slowly();
  while (starts.push(await start(page)) < STARTS) devtools = await slowly();
  return { page, app, devtools, start: starts.toSorted((a, b) => a - b)[STARTS >> 1], close };
}

/** How long a start takes after a year of use, what a message costs, and how long lists open. */
export async function visitAfterAYear(folder: string): Promise<Record<YearMeasureName, number>> {
  const { page, app, devtools, start, close } = await phoneAfterAYear(folder);
  try {
    await devtools.send('Performance.enable');
    const worked = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics');
      return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
    };
    const workOf = async (begin: () => Promise<unknown>, ms = 2500) => {
      const before = await worked();
      await begin();
      await page.waitForTimeout(ms);
      return (await worked()) - before;
    };
    const blocksOf = async (begin: () => Promise<unknown>) => {
      await page.evaluate('window.blocks = []');
      await begin();
      await page.waitForTimeout(2000);
      return page.evaluate<number[]>('window.blocks');
    };

    const afterStart = await workOf(async () => {}, 4000);

    await page.waitForTimeout(FILM_READY);
    await page.evaluate(WATCH_BLOCKS);
    const change = Math.max(0, ...(await blocksOf(() => hearFromFriend(page))));

    const open = (route: string, params?: object) => workOf(() => openRoute(page, route, params));
    const leave = async () => {
      await goBack(page);
      await page.waitForTimeout(1500);
    };
    const list = await open('DoveChatHomeScreen');
    await leave();
    const listAgain = await open('DoveChatHomeScreen');
    await leave();
    const talk = await open('DoveThreadDetailScreen', { threadId: FIRST });
    await leave();
    const talkAgain = await open('DoveThreadDetailScreen', { threadId: FIRST });

    await inView(page.getByLabel('Tin nhắn', { exact: true })).fill(SAID);
    await page.waitForTimeout(1000);
    const { x, y, width, height } = (await inView(
      page.getByRole('button', { name: 'Gửi', exact: true }),
    ).boundingBox())!;
    await page.evaluate(WATCH_BUBBLE);
    const sending = await blocksOf(() => page.touchscreen.tap(x + width / 2, y + height / 2));
    const bubble = await result(page);

    // Drawn-out touches move nothing without a screen.
    await page.mouse.move(200, 400);
    await page.evaluate(COUNT_FRAMES);
    for (let i = 0; i < 30; i++) {
      await page.mouse.wheel(0, -400);
      await page.waitForTimeout(60);
    }
    const frames = await result(page);

    await page.goto(`${app}?show=PlainListScreen`);
    const rows = (count: number) => page.getByText(`${count} rows`, { exact: true });
    // An export made before has no such page.
    const hasPlain = await rows(0)
      .waitFor({ timeout: 15_000 })
      .then(() => true)
      .catch(() => false);
    await page.waitForTimeout(3000);
    const plain = async (count: number) => {
      if (!hasPlain) return NaN;
      await rows(count).click();
      await page.waitForTimeout(1000);
      await rows(0).click();
      await page.waitForTimeout(1000);
      return workOf(() => rows(count).click());
    };
    return {
      'start after a year': start,
      'its next four seconds': afterStart,
      'one change': change,
      '200 conversations': list,
      '200 conversations again': listAgain,
      '200 plain rows again': await plain(200),
      '2,000 messages': talk,
      '2,000 messages again': talkAgain,
      '2,000 plain rows again': await plain(2000),
      'sent bubble': bubble,
      'after sending': sending.reduce((sum, one) => sum + one, 0),
      'scrolling messages': frames,
    };
  } finally {
    await close();
  }
}
